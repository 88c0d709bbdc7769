namespace Toybox.Engine.Tests;

public sealed class CoroutineStopTests
{
    readonly Actor actor = Actor.AddToNewWorld();

    [Fact]
    public void Stopped_coroutine_stops_the_progress_that_it_waits_for()
    {
        StopWhileWaitingFor(actor.Over(1, LogProgress));

        Assert.Empty(actor.events);
    }

    [Fact]
    public void Stopped_coroutine_stops_the_replaceable_progress_that_it_waits_for()
    {
        Coroutine? animation = null;

        StopWhileWaitingFor(actor.Over(ref animation, seconds: 1, LogProgress));

        Assert.Empty(actor.events);
    }

    [Fact]
    public void Stopped_coroutine_kills_the_tween_that_it_waits_for()
    {
        var tween = actor.Transform.MoveTo(new(9, 0, 0), seconds: 1);

        StopWhileWaitingFor(Wait.For(tween));

        Assert.False(tween.IsAlive);
        Assert.Empty(actor.events);
    }

    [Fact]
    public void Stopped_coroutine_ends_the_inner_coroutine_and_runs_its_finally_block()
    {
        StopWhileWaitingFor(Wait.For(WaitAndCleanUp()));

        Assert.Equal(["finally"], actor.events);

        IEnumerator<Wait> WaitAndCleanUp()
        {
            try { yield return Wait.Seconds(1); }
            finally { actor.events.Add("finally"); }
        }
    }

    [Fact]
    public void Disabling_an_object_stops_its_coroutines()
    {
        actor.RunCoroutine(actor.LogAfter(Wait.Seconds(.1f), "routine"));

        actor.Object.IsActive = false;
        Assert.False(actor.RunCoroutine(actor.LogAfter(Wait.NextFrame, "refused")).IsRunning);
        World.Simulate(.2f);

        Assert.Empty(actor.events);
    }

    [Fact]
    public void Delayed_calls_continue_until_their_object_is_destroyed()
    {
        actor.CallAfter(.1f, () => actor.events.Add("call"));
        var repeatedCall = actor.CallEvery(.1f, () => actor.events.Add("again"));
        actor.Object.IsActive = false;
        World.Simulate(.2f);
        Assert.Equal(["call", "again", "again"], actor.events);

        actor.events.Clear();
        actor.Object.Destroy();
        World.Simulate(.5f);
        Assert.Empty(actor.events);
        Assert.False(actor.IsAlive());
        Assert.False(repeatedCall.IsWaiting);
    }

    void LogProgress(float progress) => actor.events.Add("progress");

    /// <summary>Stops a coroutine during the given wait. Clears the actor's recorded events just before the stop.</summary>
    void StopWhileWaitingFor(Wait wait)
    {
        var waitingCoroutine = actor.RunCoroutine(actor.LogAfter(wait, "continued"));
        World.Step();
        actor.events.Clear();

        waitingCoroutine.Stop();
        World.Simulate(.1f);

        Assert.Equal(0, Coroutine.Count);
    }
}
