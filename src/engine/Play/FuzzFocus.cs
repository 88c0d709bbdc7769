namespace Toybox;

/// <summary>Simulates interruptions, such as a phone call: about once a minute, the app loses focus for up to a second.</summary>
sealed class FuzzFocus(Random random)
{
    const int FramesPerLoss = 60 * 60;
    const int MaxLostFrames = 60;

    int lostFrames;

    public bool IsLost => lostFrames > 0;

    /// <summary>Randomly takes the focus away from the app. Returns whether the app has lost it. Called once per frame.</summary>
    public bool TryLose()
    {
        if (!random.HappensOnceIn(FramesPerLoss)) return false;
        lostFrames = random.Next(1, MaxLostFrames);
        World.SetFocus(false);
        return true;
    }

    /// <summary>Advances the interruption by one frame, and gives the focus back to the app at the end.</summary>
    public void Wait()
    {
        lostFrames--;
        if (!IsLost) World.SetFocus(true);
    }

    /// <summary>Ends the interruption immediately and gives the focus back to the app.</summary>
    public void Restore()
    {
        lostFrames = 0;
        World.SetFocus(true);
    }
}
