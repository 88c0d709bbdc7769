using static Mobbi.Tottle.States.SwimmingAnimationStates;

namespace Toybox.Framework.Tests;

public sealed class SwimmingFigureTests : FigureFixture
{
    public SwimmingFigureTests()
    {
        leo.Transform.Rotation = Quaternion.Identity;
        leo.TrySetState(new SwimmingIdleState());
    }

    [Fact]
    public void Swimming_figure_counts_as_idle()
    {
        Assert.True(leo.IsIdle);
        Assert.True(leo.animator.GetBool(IsSwimming));
    }

    [Fact]
    public void Swimming_figure_turns_to_the_camera()
    {
        play.Wait(3);
        Assert.Equal(0, Angle.Between(leo.Transform.Forward, -Vector3.UnitZ), 1f);
    }

    [Fact]
    public void Gestures_in_the_water_follow_each_other()
    {
        leo.TrySetState(new SwimmingSplashState(new SwimmingWavingState(new SwimmingLaughngState(new SwimmingIdleState()))));
        Assert.Equal("SwimmingSplash, SwimmingWaving, SwimmingLaughng, SwimmingIdle", play.StatesUntilIdle(leo));
    }

    [Fact]
    public void Figure_that_is_lifted_out_of_the_water_stops_swimming()
    {
        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(2, 2));
        Assert.Equal("Dragging", leo.StateName());
        Assert.False(leo.animator.GetBool(IsSwimming));
    }
}
