using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class SubSceneSwipeViewTests : BookTestBase
{
    // Distance between the start and the end of a swipe, in pixels.
    const float SwipeDistance = 300;

    static readonly Vector2 screenCentre = new(640, 360);

    [Theory]
    [InlineData(-SwipeDistance)]
    [InlineData(SwipeDistance)]
    public void Sub_scene_follows_the_finger(float distance)
    {
        // Movement after which the swipe is recognised. The sub-scene follows only the rest of the movement.
        float recognisedDistance = distance / 10;
        var finger = TouchAndMove(recognisedDistance);
        float oldX = first.MainCamera!.PixelViewport.X;

        finger.MoveTo(screenCentre + new Vector2(distance, 0)).Wait(.2f);

        Assert.Equal(distance - recognisedDistance, first.MainCamera.PixelViewport.X - oldX, 1.5f);
    }

    [Theory]
    [InlineData(-SwipeDistance)]
    [InlineData(SwipeDistance)]
    public void Sub_scenes_fill_the_screen_until_the_end_of_the_transition(float distance)
    {
        Page[] pages = [first, second, third];

        TouchAndMove(distance).Lift();

        do
        {
            AssertFillScreen(pages.Where(static page => page.IsOnScreen));
            play.Wait(Time.FrameSeconds);
        }
        while (TransitionSystem.Instance!.transitionInProgress);
    }

    [Fact]
    public void Swipe_to_the_left_shows_only_the_next_sub_scene()
    {
        Swipe(-SwipeDistance);

        Assert.Equal((false, true, false), (first.IsOnScreen, second.IsOnScreen, third.IsOnScreen));
        Assert.Equal(0, second.SlideOffset);
    }

    [Fact]
    public void Swipe_to_the_right_shows_only_the_previous_sub_scene()
    {
        Swipe(SwipeDistance);

        Assert.Equal((false, false, true), (first.IsOnScreen, second.IsOnScreen, third.IsOnScreen));
        Assert.Equal(0, third.SlideOffset);
    }

    [Fact]
    public void Camera_position_does_not_affect_the_position_of_the_view_in_the_activity()
    {
        Vector3 offset = new(120, -90, 0);
        first.View.cameraRef.Position += offset;
        first.View.gyroPivotRef.Position += offset;

        play.Wait(.1f);
        Assert.True(Vector3.Distance(AbstractSubScene.DefaultCameraPosition + offset, Camera.Main!.Transform.Position) < .5f);

        TapArrow("Right arrow");
        Assert.Same(second, Scenes.ShownIsolatedScene);
        Assert.True(Vector3.Distance(AbstractSubScene.DefaultCameraPosition / 2, Camera.Main!.Transform.Position) < .5f);
    }

    TestFinger TouchAndMove(float distance) => play.Touch(screenCentre).MoveTo(screenCentre + new Vector2(distance, 0));

    void Swipe(float distance)
    {
        TouchAndMove(distance).Lift();
        WaitForTransition();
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
