namespace Toybox.Engine.Tests;

public sealed class WaitTests
{
    readonly Actor actor = Actor.AddToNewWorld();

    [Fact]
    public void Waiting_uses_scaled_time_unless_requested_otherwise()
    {
        var second = Wait.Seconds(1);
        actor.RunCoroutine(actor.LogAfter(second, "play"));
        actor.RunCoroutine(actor.LogAfter(second, "play too"));
        actor.RunCoroutine(actor.LogAfter(Wait.UnscaledSeconds(1), "clock"));
        Time.Scale = .5f;

        World.Simulate(1);
        Assert.Equal(["clock"], actor.events);

        World.Simulate(1);
        Assert.Equal(["clock", "play", "play too"], actor.events);
    }

    [Fact]
    public void Waiting_for_a_condition_can_have_a_timeout()
    {
        bool isReady = false;
        actor.RunCoroutine(actor.LogAfter(Wait.Until(() => isReady), "ready"));
        actor.RunCoroutine(actor.LogAfter(Wait.Until(() => isReady, timeout: .5f), "timeout"));
        actor.RunCoroutine(actor.LogAfter(Wait.While(() => !isReady, timeout: 2), "in time"));

        World.Simulate(1);
        Assert.Equal(["timeout"], actor.events);

        isReady = true;
        World.Step();
        Assert.Equal(["timeout", "ready", "in time"], actor.events);
    }

    [Fact]
    public void Coroutine_continues_in_the_frame_in_which_the_awaited_one_ends()
    {
        var inner = actor.RunCoroutine(actor.LogAfter(Wait.Seconds(.1f), "inner"));
        actor.RunCoroutine(actor.LogAfter(Wait.For(inner), "outer"));
        World.Simulate(.1f);
        Assert.Equal(["inner", "outer"], actor.events);
    }

    [Fact]
    public void Coroutine_stops_with_the_awaited_one()
    {
        var stopped = actor.RunCoroutine(actor.LogAfter(Wait.NextFrame, "never"));
        var waiting = actor.RunCoroutine(actor.LogAfter(Wait.For(stopped), "never"));
        stopped.Stop();
        Assert.False(waiting.IsRunning);

        World.Simulate(.1f);
        Assert.Empty(actor.events);
    }
}
