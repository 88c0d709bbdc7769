using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ViewSwipeTests
{
    [Theory]
    // Slow swipes must have a minimum length. The view moves in the opposite direction.
    [InlineData(-.25f, 2, 1)]
    [InlineData(-.15f, 2, 0)]
    [InlineData(.25f, 2, 2)]
    // After half the distance, the sub-scene changes although the finger is still down.
    [InlineData(-.6f, 4, 1)]
    // A quick swipe may be shorter.
    [InlineData(-.15f, .15f, 1)]
    public void Swipe_changes_the_sub_scene_if_it_is_long_or_fast(float distance, float seconds, int expectedIndex)
    {
        var activity = new TestActivity(3);
        var play = activity.Open();
        float pixels = distance * Screen.Height / activity.System.transitionDragSensitivity;
        float start = 640 - pixels / 2;
        float threshold = MathF.Sign(distance) * Pointers.DragThreshold;

        var finger = play.Touch(new Vector2(start, 400)).MoveTo(new Vector2(start + threshold, 400), Time.FrameSeconds)
            .MoveTo(new Vector2(start + threshold + pixels, 400), seconds);
        if (MathF.Abs(distance) > .5f) Assert.Equal(expectedIndex, activity.System.currentTransitionIndex);

        if (seconds > 1) play.Wait(.2f);
        finger.Lift().WaitUntil(() => activity.IsIdle);
        Assert.Equal(expectedIndex, activity.System.currentTransitionIndex);
        Assert.Equal(expectedIndex, activity.System.floatTransitionValue, .001f);
    }

    [Theory]
    // Each drag starts in the sky, in the lower half where the figures stand, or at the edges of the screen.
    [InlineData(.5f, .9f, 1)]
    [InlineData(.5f, .1f, 0)]
    [InlineData(.15f, .45f, 0)]
    [InlineData(.05f, .1f, 2)]
    [InlineData(.95f, .1f, 1)]
    public void Drag_in_the_lower_half_does_not_change_the_sub_scene_except_at_the_edges(float x, float y, int expectedIndex)
    {
        var activity = new TestActivity(3);
        var play = activity.Open();
        var position = new Vector2(x, y) * Screen.Size;
        var finger = play.Touch(position);
        var offset = new Vector2(x < .1f ? 1 : -1, 0) * Screen.Width / 3;
        finger.MoveTo(position + offset, seconds: .5f).Lift().WaitUntil(() => activity.IsIdle);

        Assert.Equal(expectedIndex, activity.System.currentTransitionIndex);
    }

    [Theory]
    // Distances are between the finger and the centre of the object, as a fraction of the screen height.
    [InlineData(.17f, 0)]
    [InlineData(.25f, 1)]
    public void Only_drags_well_beside_an_object_change_the_sub_scene(float distance, int expectedIndex)
    {
        var activity = new TestActivity(3);
        var play = activity.Open();
        var kite = new SceneObject(name: "Kite");
        kite.Add<SphereCollider>().Radius = .35f;
        kite.Add<DraggableItem>();
        kite.Transform.Position = Camera.Main!.FromViewport(new(.5f, .8f, 15));
        play.Wait(.1f);
        var position = Camera.Main!.ToScreen(kite.Transform.Position).AsVector2() + new Vector2(distance * Screen.Height, 0);
        play.Touch(position).MoveTo(position - new Vector2(Screen.Width / 3, 0), seconds: .5f).Lift().WaitUntil(() => activity.IsIdle);

        Assert.Equal(expectedIndex, activity.System.currentTransitionIndex);
    }
}
