using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SubScenePhysicsTests : FarmTestBase
{
    const float NormalGravityY = -20;

    static readonly Vector3 moonGravity = new(0, -2, 0);

    [Fact]
    public void Gravity_and_time_scale_apply_to_the_current_sub_scene()
    {
        CurrentSession.Gravity = moonGravity;
        CurrentSession.TimeScale = .2f;

        Assert.Equal(moonGravity.Y, Physics.Gravity.Y);
        Assert.Equal(.2f, Time.Scale);
    }

    [Fact]
    public void Gravity_and_time_scale_of_a_sub_scene_that_was_left_do_not_apply()
    {
        var moon = CurrentSession;
        moon.Gravity = moonGravity;
        moon.TimeScale = .2f;

        SwipeLeft();
        moon.Gravity = 2 * moonGravity;
        moon.TimeScale = 0;

        Assert.Equal(NormalGravityY, Physics.Gravity.Y);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Gravity_applies_again_after_the_return_but_the_time_scale_does_not()
    {
        var moon = CurrentSession;
        moon.TimeScale = .2f;
        SwipeLeft();
        moon.Gravity = moonGravity;
        moon.TimeScale = 0;

        CurrentSession.GoToNeighbour(direction: -1);
        WaitForTransition();

        Assert.Equal(moonGravity.Y, Physics.Gravity.Y);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Gravity_and_time_scale_are_reset_after_the_activity()
    {
        CurrentSession.Gravity = moonGravity;
        Time.Scale = .5f;

        Scenes.Register("Home", () => new FlatTestScene());
        Scenes.Load("Home");
        play.Wait(1);

        Assert.Equal(NormalGravityY, Physics.Gravity.Y);
        Assert.Equal(1, Time.Scale);
        Assert.Null(SubSceneSession.Current);
    }
}
