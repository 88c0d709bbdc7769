namespace Mobbi;

/// <summary>
/// Slides isolated sub-scenes across the screen like pages. Each is drawn by its own camera; the position of the activity's camera rig only
/// determines the slide offset.
/// </summary>
sealed class PagedView : Component
{
    public TransitionSystem transitions = null!;

    /// <summary>The activity's own camera, which is only used by sub-scenes that share a landscape.</summary>
    public Camera activityCamera = null!;

    // Updated after the rig has moved.
    protected override int Order => 1000;

    protected override void OnLateUpdate()
    {
        int count = transitions.SceneCount;
        int current = transitions.currentTransitionIndex;
        if (current < 0 || transitions.transitions[current].AliveOrNull()?.Object.Scene is not { IsIsolated: true } currentScene) return;
        Scenes.ShownScene = currentScene;
        activityCamera.IsEnabled = false;
        // With this sensitivity, the sub-scene moves exactly with the pointer.
        transitions.transitionDragSensitivity = (float)Screen.Height / Screen.Width;

        // Rounded to whole pixels, because the rig may stop slightly beside its goal.
        float value = transitions.floatTransitionValue;
        float pixels = MathF.Round((value - value.Rounded()) * Screen.Width);
        if (MathF.Abs(pixels) <= 1 && !transitions.transitionInProgress) pixels = 0;
        int nearest = (value.Rounded() % count + count) % count;
        int neighbour = (nearest + MathF.Sign(pixels) + count) % count;
        float slideOffset = -pixels / Screen.Width;
        for (int i = 0; i < count; i++)
        {
            float offset = 1;
            if (i == nearest) offset = slideOffset;
            else if (i == neighbour) offset = slideOffset + MathF.Sign(pixels);
            transitions.transitions[i].AliveOrNull()?.Object.Scene.SlideOffset = offset;
        }
    }
}
