namespace Mobbi;

/// <summary>
/// Shows sub-scenes that are worlds of their own as the pages of a book. Each has its own camera; the activity's rig runs on unseen, and
/// tells how far the pages have slid.
/// </summary>
sealed class PagedView : Component
{
    public TransitionSystem transitions = null!;

    /// <summary>The activity's own camera, for sub-scenes that share land.</summary>
    public Camera activityCamera = null!;

    // When the rig has moved.
    protected override int Order => 1000;

    protected override void OnLateUpdate()
    {
        int count = transitions.SceneCount;
        int current = transitions.currentTransitionIndex;
        if (current < 0 || transitions.transitions[current].OrNull()?.Object.Scene is not { IsIsolated: true } shown) return;
        Scenes.Shown = shown;
        activityCamera.IsEnabled = false;
        // The page stays under the finger.
        transitions.transitionDragSensitivity = (float)Screen.Height / Screen.Width;

        // Whole pixels: a view that has arrived may be a hair's breadth off.
        float value = transitions.floatTransitionValue;
        float pixels = MathF.Round((value - value.Rounded()) * Screen.Width);
        if (MathF.Abs(pixels) <= 1 && !transitions.transitionInProgress) pixels = 0;
        int nearest = (value.Rounded() % count + count) % count;
        int beside = (nearest + MathF.Sign(pixels) + count) % count;
        float slide = -pixels / Screen.Width;
        for (int i = 0; i < count; i++)
            transitions.transitions[i].OrNull()?.Object.Scene.SlideOffset = i == nearest ? slide
                : i == beside ? slide + MathF.Sign(pixels) : 1;
    }
}
