using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class StoppedActionTests : TimedActionTestBase
{
    [Fact]
    public void Stopped_actions_make_no_further_calls()
    {
        var running = actor.RunCoroutine(Utils.DoActionForDuration(.1f, LogProgress, LogDone));
        var waiting = actor.RunCoroutine(Utils.DoAfter(.1f, LogDone));
        running.Stop(actor);
        waiting.Stop(actor);
        World.Simulate(1);

        Assert.Equal(["0"], events);
    }

    [Fact]
    public void Stopping_no_action_does_not_affect_others()
    {
        Coroutine? none = null;
        actor.RunCoroutine(Utils.DoAfter(.1f, LogDone));

        none.Stop(actor);
        World.Simulate(1);

        Assert.Equal(["done"], events);
    }
}
