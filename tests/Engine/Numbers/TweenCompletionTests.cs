/*
 * Runs tweens on one object to their end and checks its position and the order of the callbacks.
 * xUnit creates an instance per test, so the constructor gives each test a new world and target,
 * and LogTo fills the event list.
 */
namespace Toybox.Engine.Tests;

public sealed class TweenCompletionTests
{
    readonly Transform target;
    readonly List<string> events = [];

    public TweenCompletionTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    [Fact]
    public void Tween_starts_in_the_next_frame_and_ends_exactly_on_time()
    {
        var to = new Vector3(.1f, .7f, -3.3f);
        var tween = target.MoveTo(to, seconds: .5f).LogTo(events);

        // Stops one frame before the end, so that the next step must land exactly on the target
        // value.
        World.Simulate(.5f - Time.FrameSeconds);
        Assert.NotEqual(to, target.Position);
        Assert.True(tween.IsAlive);

        World.Step();
        Assert.Equal(to, target.Position);
        Assert.Equal(["started", "done", "killed"], events);
        Assert.False(tween.IsAlive);
        Assert.Equal(0, Tweens.Count);
    }

    [Fact]
    public void Second_completion_callback_replaces_the_first()
    {
        target.MoveTo(Vector3.UnitY, seconds: 1).LogTo(events).WhenDone(() => events.Add("new"));

        // No frame has passed yet, so completing must also run the start callback first.
        Tweening.CompleteNow(target);

        Assert.Equal(Vector3.UnitY, target.Position);
        Assert.Equal(["started", "new", "killed"], events);
    }

    [Fact]
    public void Exception_in_a_callback_is_logged_and_one_in_a_setter_also_kills_the_tween()
    {
        var log = new LogRecorder();
        target.MoveTo(Vector3.UnitX, seconds: .1f).LogTo(events).WhenDone(() => throw new InvalidOperationException());
        Tweening.FromTo(target, 0f, 1, seconds: .1f, _ => throw new InvalidOperationException());

        World.Simulate(.2f);

        // One error per tween: the setter's tween is killed by its first exception instead of
        // throwing again in the next frame.
        Assert.Equal(2, log.Errors.Count);
        Assert.Equal(["started", "killed"], events);
    }
}
