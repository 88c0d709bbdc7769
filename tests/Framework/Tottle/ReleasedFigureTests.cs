using Mobbi;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class ReleasedFigureTests : DraggedFigureFixture
{
    const string StatesOfFall = "Falling, Landing, StandUp, TurnToObject, Idle";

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

        AssertStands(afterStates: StatesOfFall);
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
        Assert.Equal(StatesOfFall, play.StatesUntilIdle(leo));
    }

    TestFinger DragTo(float height) =>
        play.Touch("Leo").MoveTo(PixelAt(-1, .1f), seconds: .5f).MoveTo(PixelAt(0, height), seconds: .2f);

    void AssertStands(string afterStates)
    {
        Assert.Equal(afterStates, play.StatesUntilIdle(leo));
        Assert.Equal((WalkSpeed: 0, IsInAir: false, IsIdle: true, IsSitting: false), AnimatorValues);
        Assert.Equal(0, leo.Transform.Position.Y);
    }
}
