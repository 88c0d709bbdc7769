namespace Mobbi;

/// <summary>
/// Slides sub-scenes that do not share a landscape across the screen like pages. Each sub-scene is rendered by its own camera. The
/// activity's camera rig only determines how far the pages have moved.
/// </summary>
sealed class PagedView : Component
{
    public TransitionSystem transitionSystem = null!;

    /// <summary>The activity's own camera, which only renders sub-scenes that share a landscape.</summary>
    public Camera activityCamera = null!;

    // This component must be updated after the camera rig has moved.
    protected override int Order => 1000;

    protected override void OnLateUpdate()
    {
        if (transitionSystem.ViewedSubScene?.Object.Scene is not { IsIsolated: true } viewedScene) return;
        Scenes.ShownIsolatedScene = viewedScene;
        activityCamera.IsEnabled = false;
        SlideSubScenes();
    }

    // Positions the pages: the nearest sub-scene and its neighbour are on the screen, all others are off the screen.
    void SlideSubScenes()
    {
        int count = transitionSystem.SceneCount;
        float page = transitionSystem.floatTransitionValue;
        int nearestPage = page.Rounded();
        float nearestOffset = RoundToPixels(nearestPage - page);
        for (int i = 0; i < count; i++)
        {
            float offset = WrapAround(i - nearestPage + nearestOffset, count);
            bool isOnScreen = MathF.Abs(offset) < 1;
            transitionSystem.transitions[i].AliveOrNull()?.Object.Scene.SlideOffset = isOnScreen ? offset : 1;
        }
    }

    // Rounds an offset, as a fraction of the screen width, to whole pixels. After a transition, an offset of one pixel is rounded to 0,
    // because the camera rig may stop slightly too early or too late.
    float RoundToPixels(float offset)
    {
        float pixels = MathF.Round(offset * Screen.Width);
        bool hasArrived = MathF.Abs(pixels) <= 1 && !transitionSystem.transitionInProgress;
        return hasArrived ? 0 : pixels / Screen.Width;
    }

    // Returns the shortest way between two sub-scenes, which form a ring: the first one follows the last one. The result is a number of
    // sub-scenes, and negative to the left.
    static float WrapAround(float distance, int count) => (distance + count / 2f).Wrapped(count) - count / 2f;
}
