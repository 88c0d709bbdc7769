using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class DraggedFigureTests : DraggedFigureFixture
{
    // Asserts that the figure is at a position. The tolerance is needed because the finger moves a little before the drag begins.
    void AssertPosition(float x, float y) => Assert.Equal(0, Vector3.Distance(new(x, y, 0), leo.Transform.Position), .15f);

    [Fact]
    public void Dragged_figure_walks_along_the_floor()
    {
        var finger = play.Touch("Leo").MoveTo(PixelAt(-2, .3f), seconds: 1);
        AssertPosition(-2, 0);
        Assert.Equal((WalkSpeed: 2, IsInAir: false, IsIdle: false, IsSitting: false), AnimatorValues);
        Assert.True(leo.animator.IsDragged);

        finger.Wait(.2f);
        Assert.Equal((WalkSpeed: 0, IsInAir: false, IsIdle: true, IsSitting: false), AnimatorValues);

        finger.Lift();
        Assert.False(leo.animator.IsDragged);
    }

    [Fact]
    public void Dragged_figure_turns_only_if_the_finger_moves_fast_enough()
    {
        var finger = play.Touch("Leo").MoveTo(PixelAt(-2, .3f), seconds: 1);
        Assert.True(leo.Transform.Forward.X > .9f);

        finger.MoveTo(PixelAt(-2.3f, .3f), seconds: 1);
        Assert.True(leo.Transform.Forward.X > .9f);

        finger.MoveTo(PixelAt(-4, .3f), seconds: 1);
        Assert.True(leo.Transform.Forward.X < -.9f);
    }

    [Fact]
    public void Figure_hangs_from_a_finger_above_the_floor()
    {
        play.Touch("Leo").MoveTo(PixelAt(-4, 2), seconds: .5f).Wait(.2f);

        AssertPosition(-4, 2);
        Assert.Equal((WalkSpeed: 0, IsInAir: true, IsIdle: false, IsSitting: false), AnimatorValues);
    }

    [Fact]
    public void Figure_that_is_released_on_the_floor_stands()
    {
        DragTo(height: .3f).Lift();

        AssertStands(afterStates: "TurnToObject, Idle");
    }

    [Fact]
    public void Figure_that_is_released_above_the_floor_falls()
    {
        DragTo(height: 2).Lift();
        // The fall is too short for a whole turn, so the figure starts with its back to the camera.
        leo.Transform.Rotation = Quaternion.Identity;

        AssertStands(afterStates: "Falling, Landing, StandUp, TurnToObject, Idle");
    }

    TestFinger DragTo(float height) =>
        play.Touch("Leo").MoveTo(PixelAt(-1, .1f), seconds: .5f).MoveTo(PixelAt(0, height), seconds: .2f);

    void AssertStands(string afterStates)
    {
        Assert.Equal(afterStates, play.StatesUntilIdle(leo));
        Assert.Equal((WalkSpeed: 0, IsInAir: false, IsIdle: true, IsSitting: false), AnimatorValues);
        Assert.Equal(0, leo.Transform.Position.Y);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Figure_also_follows_a_finger_that_moves_and_lifts_within_two_frames(float height)
    {
        leo.DraggingPlane = DragPlane.CreateThrough(new(0, 0, -1));
        var finger = play.Touch("Leo");
        Pointers.Move(finger.PointerId, PixelAt(-2, height));
        play.Wait(Time.FrameSeconds);
        Pointers.Release(finger.PointerId);
        play.StatesUntilIdle(leo);

        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.Equal(-1, leo.Transform.Position.Z);
        Assert.Equal(-2, leo.Transform.Position.X, .3f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    public void Sitting_figure_waves_after_a_short_drag(int frames)
    {
        leo.AddAttachPoint(TestFigures.CreateSeat("Chair", -4));
        leo.AttachToPoint(leo.attachPoints[0]);
        play.Wait(.1f);
        play.Touch("Leo").MoveTo(Pointers.Fingers[0].Position + new Vector2(20, 0), frames * Time.FrameSeconds).Lift().Wait(.1f);

        Assert.Equal("SittingWaving", leo.StateName());
        Assert.True(leo.IsAttached);
    }

    [Fact]
    public void Figure_that_is_dropped_at_the_edge_of_the_screen_can_be_touched_again()
    {
        play.Touch(PixelAt(-4.4f, 0)).MoveTo(PixelAt(6.3f, 2), seconds: 1).Lift();
        play.StatesUntilIdle(leo);
        const float RightEdge = 6.4f;
        const float Margin = .4f;
        Assert.InRange(leo.Transform.Position.X, 5, RightEdge - Margin);
    }

    // In the corner, the pointer is below the ground, where a camera that looks down sees a wider area.
    [Theory]
    [InlineData("Leo", .5f)]
    [InlineData("Ball", .3f)]
    public void Dragged_object_keeps_its_usual_margin_in_the_corner_of_the_view(string name, float margin)
    {
        var target = name == "Ball" ? TestFigures.CreateProp<RotatingTouchable>(name).Transform : leo.Transform;
        var camera = Camera.Main!;
        camera.OrthographicSize = null;

        camera.Transform.SetPose(new(0, 4, -10), Angle.Euler(15, 0, 0));
        play.Wait(Time.FrameSeconds);
        play.Touch(name).MoveTo(new Vector2(Screen.Width - 1, 1), seconds: 1).Wait(.2f);

        Assert.Equal(0, target.Position.Y);
        Assert.Equal(camera.GetRightEdge(target.Position).X - margin, target.Position.X, .01f);
    }

    [Fact]
    public void Figure_that_no_finger_holds_leaves_the_dragging_state()
    {
        leo.animator.IsSitting = true;
        leo.TrySetState(new DraggingState());

        Assert.Equal("Dragging, TurnToObject, Idle", play.StatesUntilIdle(leo));
    }

    [Fact]
    public void Figure_that_becomes_undraggable_during_a_drag_falls_when_it_is_released()
    {
        var finger = play.Touch("Leo").MoveTo(PixelAt(0, 2), seconds: .3f);

        leo.Object.Get<MobbiTouchInput>()!.isDraggable = false;
        finger.Lift().Wait(.1f);

        Assert.Equal("Falling", leo.StateName());
        Assert.Equal("Falling, Landing, StandUp, TurnToObject, Idle", play.StatesUntilIdle(leo));
    }
}
