namespace Mobbi.UI;

/// <summary>How fast a finger moves sideways at the end of its touch.</summary>
sealed class FingerSpeed
{
    const float Window = .05f;

    readonly RunToken tracker = new();
    double began;
    float first, latest, inWindow;

    public void Begin(Component on, float x)
    {
        (began, first, latest, inWindow) = (Time.Now, x, x, 0);
        on.Run(Track());
    }

    public void Follow(float x) => latest = x;

    /// <summary>In units a second. To the right it is above zero.</summary>
    public float End(float x)
    {
        tracker.Cancel();
        float elapsed = (float)(Time.Now - began);
        // A touch may begin and end within a frame.
        return elapsed > Window ? inWindow / Window : (x - first) / MathF.Max(elapsed, Time.Step);
    }

    IEnumerator<Wait> Track()
    {
        var run = tracker.Next();
        float last = latest;
        while (run.IsNewest)
        {
            (inWindow, last) = (latest - last, latest);
            yield return Wait.Seconds(Window);
        }
    }
}
