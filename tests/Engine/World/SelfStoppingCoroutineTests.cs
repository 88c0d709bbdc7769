namespace Toybox.Engine.Tests;

public sealed class SelfStoppingCoroutineTests
{
    readonly Actor actor = Actor.AddToNewWorld();

    [Fact]
    public void Coroutine_can_stop_itself()
    {
        Coroutine? self = null;

        self = actor.RunCoroutine(StopSelf());
        World.Simulate(.1f);

        Assert.Equal(["cleaned"], actor.events);

        IEnumerator<Wait> StopSelf()
        {
            try
            {
                yield return Wait.NextFrame;
                self!.Stop();
                yield return Wait.NextFrame;
                actor.events.Add("never");
            }
            finally { actor.events.Add("cleaned"); }
        }
    }

    [Fact]
    public void Exception_in_a_coroutine_is_logged_and_does_not_affect_others()
    {
        var log = new LogRecorder();

        actor.RunCoroutine(Throw());
        actor.RunCoroutine(actor.LogAfter(Wait.NextFrame, "fine"));
        World.Simulate(.1f);

        Assert.Equal(["fine"], actor.events);
        Assert.Contains("InvalidOperationException: as planned", Assert.Single(log.Lines));

        static IEnumerator<Wait> Throw()
        {
            yield return Wait.NextFrame;
            throw new InvalidOperationException("as planned");
        }
    }

    [Fact]
    public void Coroutine_can_stop_itself_while_it_starts_the_awaited_one()
    {
        Coroutine? self = null;

        self = actor.RunCoroutine(WaitInNextFrame(() => actor.Over(1, _ => self?.Stop())));
        World.Simulate(.1f);
        self = actor.RunCoroutine(WaitInNextFrame(() => Wait.For(StopOuter())));
        World.Simulate(.1f);

        Assert.Empty(actor.events);
        Assert.Equal(0, Coroutine.Count);

        IEnumerator<Wait> WaitInNextFrame(Func<Wait> startWait)
        {
            yield return Wait.NextFrame;
            yield return startWait();
            actor.events.Add("never");
        }

        IEnumerator<Wait> StopOuter()
        {
            self!.Stop();
            yield return Wait.Seconds(1);
        }
    }
}
