namespace Mobbi.RescueAdventure;

/// <summary>Movement of the police bike from side to side within its lane. It changes its direction at random intervals.</summary>
sealed class Weaving
{
    /// <summary>Speed at which the police bike weaves across its lane, in units per second.</summary>
    const float Speed = .5f;

    /// <summary>Maximum distance of the weaving police bike from the middle of its lane, in units.</summary>
    const float MaxOffset = .4f;

    /// <summary>Interval between the last and the next change of direction, in seconds.</summary>
    float turnInterval = 2;

    float timeSinceTurn;

    /// <summary>Direction in which the police bike weaves across its lane: 1 or -1.</summary>
    float direction = 1;

    /// <summary>Advances the movement by one frame, and returns the new distance from the middle of the lane, in units.</summary>
    /// <param name="offset">Previous distance.</param>
    public float Advance(float offset)
    {
        if (timeSinceTurn >= turnInterval)
        {
            direction = -direction;
            timeSinceTurn = 0;
            turnInterval = GameRandom.Range(2, 3f);
        }
        timeSinceTurn += Time.Delta;
        return Math.Clamp(offset + direction * Speed * Time.Delta, -MaxOffset, MaxOffset);
    }
}
