using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ViewSwipeTests
{
    readonly TestActivity activity = new(count: 3);
    readonly PlaySession play;

    public ViewSwipeTests() => play = activity.Open();

    [Theory]
    // A swipe to the left leads to the next sub-scene, and a swipe to the right to the previous one.
    [InlineData(-.25f, 1)]
    [InlineData(-.15f, 0)]
    [InlineData(.25f, 2)]
    public void Slow_swipe_changes_the_sub_scene_only_if_it_is_long(float distance, int expectedIndex)
    {
        Swipe(distance, seconds: 2).Wait(.2f).Lift().WaitUntil(() => activity.IsIdle);

        AssertShows(expectedIndex);
    }

    [Fact]
    public void Quick_swipe_may_be_shorter()
    {
        Swipe(-.15f, seconds: .15f).Lift().WaitUntil(() => activity.IsIdle);

        AssertShows(1);
    }

    [Fact]
    public void Second_finger_does_not_end_a_swipe()
    {
        var finger = Swipe(-.15f, seconds: .3f);

        play.Tap(new Vector2(200, 650));

        finger.MoveTo(finger.Position - new Vector2(200, 0), seconds: 1).Wait(.2f).Lift().WaitUntil(() => activity.IsIdle);
        AssertShows(1);
    }

    [Fact]
    public void Sub_scene_changes_after_half_the_distance_although_the_finger_is_still_down()
    {
        var finger = Swipe(-.6f, seconds: 4);
        Assert.Equal(1, activity.System.currentTransitionIndex);

        finger.Wait(.2f).Lift().WaitUntil(() => activity.IsIdle);
        AssertShows(1);
    }

    [Theory]
    // Start positions of the drags: in the sky, in the lower half of the screen where the figures stand, and at the edges.
    [InlineData(.5f, .9f, 1)]
    [InlineData(.5f, .1f, 0)]
    [InlineData(.15f, .45f, 0)]
    [InlineData(.05f, .1f, 2)]
    [InlineData(.95f, .1f, 1)]
    public void Drag_in_the_lower_half_does_not_change_the_sub_scene_except_at_the_edges(float x, float y, int expectedIndex)
    {
        var position = new Vector2(x, y) * Screen.Size;
        bool isAtLeftEdge = x < .1f;
        var offset = new Vector2(isAtLeftEdge ? 1 : -1, 0) * Screen.Width / 3;

        play.Touch(position).MoveTo(position + offset, seconds: .5f).Lift().WaitUntil(() => activity.IsIdle);

        Assert.Equal(expectedIndex, activity.System.currentTransitionIndex);
    }

    [Theory]
    // Distance between the finger and the centre of the object, as a fraction of the screen height.
    [InlineData(.17f, 0)]
    [InlineData(.25f, 1)]
    public void Only_drags_well_beside_an_object_change_the_sub_scene(float distance, int expectedIndex)
    {
        var kite = new SceneObject(name: "Kite");
        kite.Add<SphereCollider>().Radius = .35f;
        kite.Add<DraggableItem>();
        kite.Transform.Position = Camera.Main!.FromViewport(new(.5f, .8f, 15));
        play.Wait(.1f);
        var position = Camera.Main!.ToScreen(kite.Transform.Position).AsVector2() + new Vector2(distance * Screen.Height, 0);
        play.Touch(position).MoveTo(position - new Vector2(Screen.Width / 3, 0), seconds: .5f).Lift().WaitUntil(() => activity.IsIdle);

        Assert.Equal(expectedIndex, activity.System.currentTransitionIndex);
    }

    /// <summary>Drags horizontally across the sky, and returns the finger, which is still on the screen.</summary>
    /// <param name="distance">Movement of the view, as a fraction of the distance to the next sub-scene.</param>
    TestFinger Swipe(float distance, float seconds)
    {
        float pixels = distance * Screen.Height / activity.System.transitionDragSensitivity;
        float threshold = MathF.Sign(distance) * Pointers.DragThreshold;
        var start = new Vector2(640 - pixels / 2, 400);
        var dragStart = start + new Vector2(threshold, 0);
        return play.Touch(start).MoveTo(dragStart, Time.FrameSeconds).MoveTo(dragStart + new Vector2(pixels, 0), seconds);
    }

    void AssertShows(int index)
    {
        Assert.Equal(index, activity.System.currentTransitionIndex);
        Assert.Equal(index, activity.System.floatTransitionValue, .001f);
    }
}
