namespace Mobbi.UI;

/// <summary>How fast a finger moves sideways at the end of its touch.</summary>
sealed class SwipeVelocity
{
    const float Window = .05f;

    Coroutine? tracker;
    double began;
    float first, latest, inWindow;

    public void Begin(Component on, float x)
    {
        began = Time.Now;
        first = latest = x;
        on.Restart(ref tracker, Track());
    }

    public void Follow(float x) => latest = x;

    /// <summary>In units a second. To the right it is above zero.</summary>
    public float End(float x)
    {
        tracker?.Stop();
        float elapsed = (float)(Time.Now - began);
        // A touch may begin and end within a frame.
        return elapsed > Window ? inWindow / Window : (x - first) / MathF.Max(elapsed, Time.Step);
    }

    IEnumerator<Wait> Track()
    {
        float last = latest;
        while (true)
        {
            inWindow = latest - last;
            last = latest;
            yield return Wait.Seconds(Window);
        }
    }
}
