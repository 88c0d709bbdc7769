namespace Toybox.Engine.Tests;

public sealed class CoroutineStopTests
{
    readonly Actor actor = Actor.AddToNewWorld();

    [Fact]
    public void Stopping_a_coroutine_also_stops_what_it_waits_for()
    {
        Coroutine? animation = null;
        var tween = actor.Transform.MoveTo(new(9, 0, 0), seconds: 1);

        AssertStopsWith(actor.Over(1, _ => actor.events.Add("over")));
        AssertStopsWith(actor.Over(ref animation, seconds: 1, _ => actor.events.Add("over")));
        AssertStopsWith(Wait.For(RunSteps()));
        AssertStopsWith(Wait.For(tween));

        Assert.False(tween.IsAlive);
        Assert.Equal(0, Coroutine.Count);

        void AssertStopsWith(Wait wait)
        {
            var outer = actor.RunCoroutine(actor.LogAfter(wait, "never"));
            World.Step();
            actor.events.Clear();
            outer.Stop();
            World.Simulate(.1f);
            Assert.True(actor.events is [] or ["left"], string.Join(' ', actor.events));
        }

        IEnumerator<Wait> RunSteps()
        {
            try { yield return Wait.Seconds(1); }
            finally { actor.events.Add("left"); }
        }
    }

    [Fact]
    public void Disabling_an_object_stops_its_coroutines_but_not_its_delayed_calls()
    {
        actor.RunCoroutine(actor.LogAfter(Wait.Seconds(.1f), "routine"));
        actor.CallAfter(.1f, () => actor.events.Add("call"));
        var repeated = actor.CallEvery(.1f, () => actor.events.Add("again"));
        actor.Object.IsActive = false;
        Assert.False(actor.RunCoroutine(actor.LogAfter(Wait.NextFrame, "refused")).IsRunning);

        World.Simulate(.2f);
        Assert.Equal(["call", "again", "again"], actor.events);

        actor.Object.Destroy();
        World.Simulate(.5f);
        Assert.Equal(3, actor.events.Count);
        Assert.False(actor.IsAlive());
        Assert.False(repeated.IsWaiting);
    }
}
