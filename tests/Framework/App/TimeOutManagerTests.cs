using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the idle timer, which calls one of its registered handlers after each timeout.</summary>
public sealed class TimeOutManagerTests : IDisposable
{
    const int Period = 8;

    readonly TimeOutManager timeouts;
    readonly Prompter first = new();
    readonly Prompter second = new();

    public TimeOutManagerTests()
    {
        World.Start();
        timeouts = new(Period);
        timeouts.Register(first);
        timeouts.Register(second);
        timeouts.ResetTimer();
    }

    public void Dispose() => timeouts.Stop();

    [Fact]
    public void Reset_delays_the_timeout()
    {
        for (int i = 0; i < 10; i++)
        {
            World.Simulate(Period - 3);
            timeouts.ResetTimer();
        }

        Assert.Equal(0, first.prompts + second.prompts);
    }

    [Fact]
    public void After_each_timeout_one_random_handler_is_called()
    {
        // Registering a handler twice has no further effect.
        timeouts.Register(first);

        World.Simulate(40 * Period + 1);

        Assert.Equal(40, first.prompts + second.prompts);
        Assert.InRange(first.prompts, 8, 32);
    }

    [Fact]
    public void Unregistered_handler_is_no_longer_called()
    {
        timeouts.Unregister(second);
        timeouts.Unregister(second);

        World.Simulate(10 * Period + 1);

        Assert.Equal(10, first.prompts);
        Assert.Equal(0, second.prompts);
    }

    [Fact]
    public void Stopped_timer_calls_no_handler()
    {
        timeouts.Stop();

        World.Simulate(10 * Period);

        Assert.Equal(0, first.prompts + second.prompts);
    }

    [Fact]
    public void Cleared_timer_calls_no_handler_after_a_reset()
    {
        timeouts.Clear();
        timeouts.ResetTimer();

        World.Simulate(Period + 1);

        Assert.Equal(0, first.prompts + second.prompts);
    }

    sealed class Prompter : ITimeOutHandler
    {
        public int prompts;

        public void HandleTimeOut() => prompts++;
    }
}
