namespace Toybox;

/// <summary>Counts clicks that follow each other quickly on one object, whichever finger makes them.</summary>
static class ClickCounter
{
    // Seconds from one click to the next. Small hands are slow.
    const float LongestGap = .45f;

    static SceneObject? last;
    static double lastTime;
    static int count;

    /// <summary>Which in a row this click is, from 1.</summary>
    public static int Count(SceneObject clicked)
    {
        count = clicked == last ? count + 1 : 1;
        last = clicked;
        lastTime = Time.UnscaledNow;
        return count;
    }

    public static void Step()
    {
        if (Time.UnscaledNow - lastTime > LongestGap) Reset();
    }

    public static void Reset() => last = null;
}
