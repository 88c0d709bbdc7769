namespace Mobbi.UI;

/// <summary>Measures the horizontal velocity of a pointer when it is released.</summary>
sealed class SwipeVelocity
{
    /// <summary>Time window over which the velocity of the pointer is measured, in seconds.</summary>
    const float Window = .05f;

    Coroutine? tracker;
    double startTime;
    float startX;
    float currentX;
    float distanceInWindow;

    public void Begin(Component owner, float x)
    {
        startTime = Time.Now;
        startX = x;
        currentX = x;
        owner.Restart(ref tracker, Track());
    }

    public void Follow(float x) => currentX = x;

    /// <summary>
    /// Ends the measurement and returns the horizontal velocity of the pointer, in units of <paramref name="x"/> per second. Negative if
    /// the pointer moves to the left.
    /// </summary>
    public float End(float x)
    {
        tracker?.Stop();
        float duration = (float)(Time.Now - startTime);
        if (duration > Window) return distanceInWindow / Window;
        // A touch can begin and end within one frame.
        return (x - startX) / MathF.Max(duration, Time.FrameSeconds);
    }

    IEnumerator<Wait> Track()
    {
        float previousX = currentX;
        while (true)
        {
            distanceInWindow = currentX - previousX;
            previousX = currentX;
            yield return Wait.Seconds(Window);
        }
    }
}
