using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TimedProgressTests : TimedActionTestBase
{
    [Fact]
    public void Progress_runs_from_0_to_exactly_1_and_the_end_follows_in_the_same_frame()
    {
        actor.RunCoroutine(Utils.DoActionForDuration(4.5f * Time.FrameSeconds, LogProgress, LogDone));
        Assert.Equal(["0"], events);

        World.Simulate(4 * Time.FrameSeconds);
        Assert.Equal(["0", "0.22", "0.44", "0.67", "0.89"], events);

        World.Step();
        World.Step();
        Assert.Equal(["1", "done"], events[5..]);
    }

    [Fact]
    public void Progress_reaches_1_while_the_condition_holds()
    {
        actor.RunCoroutine(Utils.DoActionForDurationWhileTrue(1.5f * Time.FrameSeconds, LogProgress, () => true));
        World.Simulate(1);
        Assert.Equal(["0", "0.67", "1"], events);
    }

    [Fact]
    public void Progress_does_not_reach_1_if_the_condition_fails()
    {
        bool condition = true;
        actor.RunCoroutine(Utils.DoActionForDurationWhileTrue(1, LogProgress, () => condition));
        condition = false;
        World.Simulate(2);
        Assert.Equal(["0"], events);

        events.Clear();
        actor.RunCoroutine(Utils.DoActionForDurationWhileTrue(1, LogProgress, () => condition));
        World.Simulate(2);
        Assert.Empty(events);
    }
}
