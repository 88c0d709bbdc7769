using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class SubSceneSwipeViewTests : BookTestBase
{
    [Theory]
    [InlineData(-300, 1)]
    [InlineData(300, 2)]
    public void Two_sub_scenes_fill_the_screen_during_a_swipe_and_follow_the_finger(float dragDistance, int expectedPage)
    {
        var (first, second, third) = Open();
        Page[] pages = [first, second, third];
        var finger = play.Touch(new Vector2(640, 600)).MoveTo(new Vector2(640 + dragDistance / 10, 600));
        float oldX = first.MainCamera!.PixelViewport.X;
        finger.MoveTo(new Vector2(640 + dragDistance, 600)).Wait(.2f);
        Assert.Equal(.9f * dragDistance, first.MainCamera.PixelViewport.X - oldX, 1.5f);

        finger.Lift();
        do
        {
            AssertFillScreen(pages.Where(static page => page.IsOnScreen));
            play.Wait(Time.FrameSeconds);
        }
        while (TransitionSystem.Instance!.transitionInProgress);
        Assert.Equal([pages[expectedPage]], pages.Where(scene => scene.IsOnScreen));
        Assert.Equal(0, pages[expectedPage].SlideOffset);
    }

    [Fact]
    public void Camera_position_does_not_affect_the_position_of_the_view_in_the_activity()
    {
        var (current, next, _) = Open();
        Vector3 offset = new(120, -90, 0);
        current.View.cameraRef.Position += offset;
        current.View.gyroPivotRef.Position += offset;

        play.Wait(.1f);
        Assert.True(Vector3.Distance(AbstractSubScene.DefaultCameraPosition + offset, Camera.Main!.Transform.Position) < .5f);

        TapArrow("Right arrow");
        Assert.Same(next, Scenes.ShownIsolatedScene);
        Assert.True(Vector3.Distance(AbstractSubScene.DefaultCameraPosition / 2, Camera.Main!.Transform.Position) < .5f);
    }

    // Asserts that a single page or two pages side by side fill the screen.
    static void AssertFillScreen(IEnumerable<Page> visiblePages)
    {
        float[] leftEdges = [.. visiblePages.Select(static page => page.MainCamera!.PixelViewport.X).Order()];
        if (leftEdges is [0]) return;
        Assert.Equal(2, leftEdges.Length);
        Assert.True(leftEdges[0] < 0);
        Assert.Equal(Screen.Width, leftEdges[1] - leftEdges[0]);
    }
}
