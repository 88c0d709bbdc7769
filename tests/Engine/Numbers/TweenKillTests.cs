/*
 * Ends tweens early and checks that the logged ones report "killed" without "done". Each test gets
 * a new world and target from the constructor.
 */
namespace Toybox.Engine.Tests;

public sealed class TweenKillTests
{
    readonly Transform target;
    readonly List<string> events = [];

    public TweenKillTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    [Fact]
    public void Killed_tween_stops_without_completing()
    {
        target.MoveTo(Vector3.UnitX, seconds: 1).LogTo(events);
        target.ScaleTo(2, seconds: 1).WithTag("size");

        World.Simulate(.5f);
        Tweening.Kill("size");
        World.Simulate(.1f);
        // Without WithEase, the progress at half time is 1 - .5² = .75, so the scale from 1 to 2
        // stops at 1.75.
        Assert.Equal(1.75f, target.LocalScale.X, .01f);

        Tweening.Kill(target);
        World.Simulate(1);
        // The move ran for .6 seconds, and 1 - .4² = .84. It would be at 1 if killing completed
        // it.
        Assert.Equal(.84f, target.Position.X, .01f);
        Assert.Equal(["started", "killed"], events);
    }

    [Fact]
    public void Tween_is_killed_when_its_target_is_destroyed()
    {
        target.MoveTo(Vector3.UnitX, seconds: 1).LogTo(events);
        World.Simulate(.5f);
        target.Object.Destroy();
        World.Simulate(1);

        Assert.Equal(["started", "killed"], events);
        Assert.Equal(0, Tweens.Count);
    }

    [Fact]
    public void Tween_is_killed_when_one_of_its_conditions_is_false()
    {
        bool isReady = true;
        // The second condition must not replace the first, and one false result is enough to kill
        // the tween.
        var tween = target.MoveTo(Vector3.UnitX, seconds: 1).LogTo(events).While(() => true).While(() => isReady);
        World.Simulate(.1f);

        isReady = false;
        World.Step();

        Assert.False(tween.IsAlive);
        Assert.Equal(["started", "killed"], events);
    }
}
