using Mobbi.Interactions;
using Mobbi.Paths;
using Mobbi.Tottle;
using static Mobbi.Tottle.States.SwimmingAnimationStates;

namespace Toybox.Framework.Tests;

public sealed class SlidingAndSwimmingTests : FigureFixture
{
    [Fact]
    public void Figure_slides_down_a_path_with_raised_arms()
    {
        var slide = new SceneObject(name: "Slide");
        slide.Add<WayPath>(path => path.points = [new(0, 3, 0), new(1, 2, 0), new(2, 1, 0), new(3, 0, 0)]);
        slide.Add<SlidePath>(slidePath => slidePath.path = slide.Require<WayPath>())
            .SlideAlongPath(leo, duration: 1, () => events.Add("down"), () => events.Add("ended"));

        play.Wait(.5f);
        Assert.Equal(0, Vector3.Distance(new(1.5f, 1.5f, 0), leo.Transform.Position), .1f);
        Assert.True(leo.Transform.Forward.X > .99f);
        Assert.True(leo.IsSitting);
        Assert.Equal(.8f, leo.animator.GetFloat(AnimationId.LeftArmLiftAmountId), .01f);

        play.Wait(.55f);
        Assert.Equal("down, ended", TakeEvents());
        Assert.Equal("Idle", leo.StateName());
        Assert.Null(leo.Get<PathFollowerController>());
        Assert.Equal(0, Vector3.Distance(new(3, 0, 0), leo.Transform.Position), .1f);
    }

    [Fact]
    public void Figure_swims_until_it_is_carried_out_of_the_water()
    {
        leo.Transform.Rotation = Quaternion.Identity;
        leo.TrySetState(new SwimmingIdleState());
        Assert.True(leo.IsIdle);
        Assert.True(leo.animator.GetBool(IsSwimming));

        play.Wait(3);
        Assert.Equal(0, Angle.Between(leo.Transform.Forward, -Vector3.UnitZ), 1f);

        leo.TrySetState(new SwimmingSplashState(new SwimmingWavingState(new SwimmingLaughngState(new SwimmingIdleState()))));
        Assert.Equal("SwimmingSplash, SwimmingWaving, SwimmingLaughng, SwimmingIdle", play.StatesUntilIdle(leo));

        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(2, 2));
        Assert.Equal("Dragging", leo.StateName());
        Assert.False(leo.animator.GetBool(IsSwimming));
    }
}
