namespace Mobbi.WorldAnimals;

/// <summary>Counts consecutive taps on the toucan, which drive it away from a brick.</summary>
sealed class TapStreak(CameoBird bird)
{
    int count;
    float timeSinceTap;

    /// <summary>Whether the player has tapped the bird often enough to drive it away. Stays true until <see cref="Reset"/>.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Counts a tap on the bird.</summary>
    public void Add()
    {
        timeSinceTap = 0;
        count++;
        if (count >= bird.flyAwayTollerance) IsComplete = true;
    }

    /// <summary>Ends the streak if the last tap was too long ago. Called once per frame while the bird hovers.</summary>
    public void Advance()
    {
        timeSinceTap += Time.Delta;
        if (timeSinceTap >= bird.flyAwayWaitReset) ResetCount();
    }

    /// <summary>Resets the tap count, but not <see cref="IsComplete"/>.</summary>
    public void ResetCount() => count = 0;

    /// <summary>Resets the tap count and <see cref="IsComplete"/>. Called when the bird is back on its perch.</summary>
    public void Reset()
    {
        timeSinceTap = 0;
        count = 0;
        IsComplete = false;
    }
}
