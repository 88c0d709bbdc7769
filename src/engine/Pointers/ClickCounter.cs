namespace Toybox;

/// <summary>Detects double clicks by counting consecutive clicks on the same object.</summary>
static class ClickCounter
{
    // Maximum time between the clicks of a double click, in seconds.
    const float MaxInterval = .45f;

    static SceneObject? lastClicked;
    static double lastClickTime;
    static int count;

    /// <summary>Registers a click and returns the number of consecutive clicks: 1 for a single click, 2 for a double click.</summary>
    public static int CountClick(SceneObject clicked)
    {
        count = clicked == lastClicked ? count + 1 : 1;
        lastClicked = clicked;
        lastClickTime = Time.UnscaledNow;
        return count;
    }

    public static void Step()
    {
        if (Time.UnscaledNow - lastClickTime > MaxInterval) Reset();
    }

    public static void Reset() => lastClicked = null;
}
