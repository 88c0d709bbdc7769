namespace Toybox;

/// <summary>Detects walkers that keep moving but get no closer to their destination.</summary>
struct ProgressWatch
{
    // Time in which the walker must come nearer, in seconds.
    const float MaxSecondsWithoutProgress = 2;

    // Minimum distance by which it must come nearer, in units.
    const float MinProgress = .1f;

    float shortestRemainingDistance;
    float secondsWithoutProgress;

    public readonly bool HasStalled => secondsWithoutProgress > MaxSecondsWithoutProgress;

    /// <summary>Restarts the tracking for a new destination.</summary>
    public void Reset()
    {
        shortestRemainingDistance = float.PositiveInfinity;
        secondsWithoutProgress = 0;
    }

    public void Update(float remainingDistance, float deltaTime)
    {
        if (remainingDistance < shortestRemainingDistance - MinProgress)
        {
            shortestRemainingDistance = remainingDistance;
            secondsWithoutProgress = 0;
        }
        else secondsWithoutProgress += deltaTime;
    }
}
