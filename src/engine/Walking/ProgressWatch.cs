namespace Toybox;

/// <summary>Detects when a walker keeps moving but gets no closer to its destination.</summary>
struct ProgressWatch
{
    // Time in which the walker must come nearer, in seconds.
    const float MaxSecondsWithoutProgress = 2;

    // Minimum decrease of the distance to the destination that counts as progress, in units.
    const float MinProgress = .1f;

    float shortestRemainingDistance;
    float secondsWithoutProgress;

    public readonly bool HasStalled => secondsWithoutProgress > MaxSecondsWithoutProgress;

    /// <summary>Restarts the progress tracking for a new destination.</summary>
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
