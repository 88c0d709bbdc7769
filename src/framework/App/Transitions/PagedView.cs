namespace Mobbi;

/// <summary>
/// Slides sub-scenes that do not share a landscape across the screen like pages. Each sub-scene is rendered by its own camera. The position
/// of the activity's camera rig only determines the slide offset.
/// </summary>
sealed class PagedView : Component
{
    public TransitionSystem transitionSystem = null!;

    /// <summary>The activity's own camera, which only renders sub-scenes with a common landscape.</summary>
    public Camera activityCamera = null!;

    // This component must be updated after the camera rig has moved.
    protected override int Order => 1000;

    protected override void OnLateUpdate()
    {
        int current = transitionSystem.currentTransitionIndex;
        if (current < 0 || transitionSystem.transitions[current].AliveOrNull()?.Object.Scene is not { IsIsolated: true } currentScene)
            return;
        Scenes.ShownIsolatedScene = currentScene;
        activityCamera.IsEnabled = false;
        // With this sensitivity, the sub-scene moves by the same distance as the pointer.
        transitionSystem.transitionDragSensitivity = (float)Screen.Height / Screen.Width;
        SlideSubScenes();
    }

    // Places the nearest sub-scene and its neighbour on the screen, and all others beside it.
    void SlideSubScenes()
    {
        int count = transitionSystem.SceneCount;
        float page = transitionSystem.floatTransitionValue;
        int nearestPage = page.Rounded();
        // The offset is rounded to whole pixels, because the rig may stop slightly beside its destination.
        float pixelOffset = MathF.Round((page - nearestPage) * Screen.Width);
        if (MathF.Abs(pixelOffset) <= 1 && !transitionSystem.transitionInProgress) pixelOffset = 0;
        int direction = MathF.Sign(pixelOffset);
        int shownIndex = Wrap(nearestPage, count);
        int neighbourIndex = Wrap(shownIndex + direction, count);
        float nearestOffset = -pixelOffset / Screen.Width;
        for (int i = 0; i < count; i++)
            transitionSystem.transitions[i].AliveOrNull()?.Object.Scene.SlideOffset = GetSlideOffset(i);

        float GetSlideOffset(int index)
        {
            if (index == shownIndex) return nearestOffset;
            return index == neighbourIndex ? nearestOffset + direction : 1;
        }
    }

    static int Wrap(int index, int count) => (index % count + count) % count;
}
