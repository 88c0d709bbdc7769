using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class DraggedFigureTests : DraggedFigureFixture
{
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

    // Asserts that the figure is at a position. The tolerance is needed because the finger moves a little before the drag begins.
    void AssertPosition(float x, float y) => Assert.Equal(0, Vector3.Distance(new(x, y, 0), leo.Transform.Position), .15f);
}
