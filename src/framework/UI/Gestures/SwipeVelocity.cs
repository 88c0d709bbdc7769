namespace Mobbi.UI;

/// <summary>Measures the horizontal velocity with which a pointer is released, by sampling its position at regular intervals.</summary>
sealed class SwipeVelocity
{
    // Interval between two samples, in seconds.
    const float SampleInterval = .05f;

    Coroutine? sampling;
    double startTime;
    float startX;
    float currentX;

    // Velocity between the last two samples.
    float sampledVelocity;

    public void Begin(Component owner, float x)
    {
        startTime = Time.Now;
        startX = x;
        currentX = x;
        sampledVelocity = 0;
        owner.Restart(ref sampling, SampleVelocity());
    }

    public void Follow(float x) => currentX = x;

    /// <summary>
    /// Ends the measurement and returns the horizontal velocity, in units of <paramref name="x"/> per second. Negative for a movement to
    /// the left.
    /// </summary>
    public float End(float x)
    {
        sampling?.Stop();
        float duration = (float)(Time.Now - startTime);
        if (duration > SampleInterval) return sampledVelocity;
        // A touch can begin and end within one frame.
        return (x - startX) / MathF.Max(duration, Time.FrameSeconds);
    }

    IEnumerator<Wait> SampleVelocity()
    {
        while (true)
        {
            float previousX = currentX;
            yield return Wait.Seconds(SampleInterval);
            sampledVelocity = (currentX - previousX) / SampleInterval;
        }
    }
}
