using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TimedActionTests : TimedActionTestBase
{
    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    public void Actions_without_a_delay_or_duration_run_immediately(float time)
    {
        actor.RunCoroutine(Utils.DoAfter(time, LogDone));
        actor.RunCoroutine(Utils.DoAfter(time, action: null));
        actor.RunCoroutine(Utils.DoActionForDuration(time, LogProgress, LogDone));
        actor.RunCoroutine(Utils.DoActionForDurationWhileTrue(time, LogProgress, () => true));
        Assert.Equal(["done", "1", "done"], events);
    }

    [Fact]
    public void Action_is_delayed_by_play_time_or_by_one_frame()
    {
        actor.RunCoroutine(Utils.DoAfter(.5f, () => events.Add($"{Time.FrameCount}")));
        actor.RunCoroutine(Utils.DoNextFrame(() => events.Add($"{Time.FrameCount}")));
        Assert.Empty(events);

        World.Simulate(1);
        Assert.Equal(["1", "30"], events);

        Time.Scale = 0;
        actor.RunCoroutine(Utils.DoAfter(.5f, LogDone));
        World.Simulate(10);
        Assert.Equal(2, events.Count);
    }
}
