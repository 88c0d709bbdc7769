using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class CaughtFigureTests : DraggedFigureFixture
{
    const float FallHeight = 3;

    [Fact]
    public void Figure_falls_at_the_usual_speed_and_stays_on_its_feet_with_a_prop_in_its_hand()
    {
        const float Gravity = 30;
        leo.Hand(LeftHand).Attach(TestFigures.CreateProp<RotatingTouchable>("Wheel"));
        leo.animator.IsInAir = true;
        StartFall();
        double start = Time.Now;
        play.WaitUntil(() => leo.Transform.Position.Y == 0);

        Assert.Equal(MathF.Sqrt(2 * FallHeight / Gravity), (float)(Time.Now - start), .03f);
        Assert.Equal("TurnToObjectWhileHolding", leo.StateName());
        Assert.False(leo.animator.IsInAir);
    }

    [Fact]
    public void Falling_figure_is_on_the_floor_after_it_was_told_to_rest()
    {
        StartFall();
        play.Wait(.1f);
        AssertRestEndsOnTheFloor();
    }

    [Fact]
    public void Jumping_figure_is_on_the_floor_after_it_was_told_to_rest()
    {
        leo.JumpTo(new SceneObject(name: "There").Transform, duration: 1, Utils.JumpCurve, curveMultiplier: 2);
        play.Wait(.8f);
        AssertRestEndsOnTheFloor();
    }

    [Fact]
    public void Dragged_figure_is_on_the_floor_after_it_was_told_to_rest()
    {
        play.Touch("Leo").MoveTo(PixelAt(0, 2.5f), seconds: .3f).Wait(.1f);
        AssertRestEndsOnTheFloor();
    }

    // At the second height, the figure is about to touch the floor.
    [Theory]
    [InlineData(2)]
    [InlineData(.2f)]
    public void Figure_that_is_caught_in_a_jump_lands_on_its_dragging_plane(float height)
    {
        leo.DraggingPlane = DragPlane.CreateThrough(new(0, 0, -1));
        leo.Transform.Position = new(0, height, 3);
        leo.TrySetState(new DraggingState());

        play.StatesUntilIdle(leo);

        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.Equal(-1, leo.Transform.Position.Z);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    public void Figure_that_is_caught_in_a_jump_from_its_seat_and_released_at_once_lands_on_the_floor(int frames)
    {
        var seat = TestFigures.CreateSeat("Seat", -4);
        var targetSeat = TestFigures.CreateSeat("There", 4);

        leo.AttachToPoint(seat);
        play.Wait(.1f);
        Assert.True(leo.JumpToAttachPoint(targetSeat, duration: 1, Utils.JumpCurve, curveMultiplier: 2));

        play.Wait(.8f);
        var position = leo.Transform.Position;
        play.Touch("Leo").MoveTo(PixelAt(position.X + .5f, position.Y + .5f), frames * Time.FrameSeconds).Lift();
        play.StatesUntilIdle(leo);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.True(seat.IsAvailable);
        Assert.True(targetSeat.IsAvailable);
    }

    void StartFall()
    {
        leo.Transform.Position = new(0, FallHeight, 0);
        leo.TrySetState(new FallingState(Angle.LookRotation(-Vector3.UnitZ)));
    }

    void AssertRestEndsOnTheFloor()
    {
        Assert.True(leo.IsInAir);
        leo.ResetToIdle();
        play.Wait(.1f);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.True(leo.IsIdle);
        Assert.False(leo.animator.IsInAir);
    }
}
