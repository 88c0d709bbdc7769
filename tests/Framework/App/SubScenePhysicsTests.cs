using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SubScenePhysicsTests : FarmTestBase
{
    [Fact]
    public void Gravity_and_time_scale_apply_only_to_their_sub_scene()
    {
        var moon = CurrentSession;
        moon.Gravity = new(0, -2, 0);
        moon.TimeScale = .2f;
        Assert.Equal(-2, Physics.Gravity.Y);
        Assert.Equal(.2f, Time.Scale);

        SwipeLeft();
        moon.TimeScale = 0;
        moon.Gravity = new(0, -3, 0);
        Assert.Equal(-20, Physics.Gravity.Y);
        Assert.Equal(1, Time.Scale);

        CurrentSession.GoToNeighbour(direction: -1);
        WaitForTransition();
        Assert.Equal(-3, Physics.Gravity.Y);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Gravity_and_time_scale_are_reset_after_the_activity()
    {
        CurrentSession.Gravity = new(0, -3, 0);
        Time.Scale = .5f;

        Scenes.Register("Home", () => new FlatTestScene());
        Scenes.Load("Home");
        play.Wait(1);

        Assert.Equal(-20, Physics.Gravity.Y);
        Assert.Equal(1, Time.Scale);
        Assert.Null(SubSceneSession.Current);
    }
}
