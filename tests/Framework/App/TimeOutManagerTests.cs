using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TimeOutManagerTests
{
    [Fact]
    public void After_each_timeout_one_random_handler_is_called()
    {
        const int Period = 8;
        World.Start();
        var timeouts = new TimeOutManager(Period);
        Prompter first = new();
        Prompter second = new();
        timeouts.Register(first);
        timeouts.Register(first);
        timeouts.Register(second);
        timeouts.ResetTimer();
        for (int i = 0; i < 10; i++)
        {
            World.Simulate(5);
            timeouts.ResetTimer();
        }
        Assert.Equal(0, first.prompts + second.prompts);

        World.Simulate(40 * Period + 1);
        Assert.Equal(40, first.prompts + second.prompts);
        Assert.InRange(first.prompts, 8, 32);

        timeouts.Stop();
    }

    [Fact]
    public void Unregistered_timeout_handlers_are_no_longer_called()
    {
        World.Start();
        var timeouts = new TimeOutManager(timeOutPeriod: 8);
        Prompter first = new();
        Prompter second = new();
        timeouts.Register(first);
        timeouts.Register(second);
        timeouts.ResetTimer();

        timeouts.Unregister(second);
        timeouts.Unregister(second);
        World.Simulate(81);
        Assert.Equal(10, first.prompts);
        Assert.Equal(0, second.prompts);

        timeouts.Clear();
        timeouts.Stop();
        World.Simulate(80);
        timeouts.ResetTimer();
        World.Simulate(9);
        Assert.Equal(10, first.prompts);

        timeouts.Stop();
    }

    sealed class Prompter : ITimeOutHandler
    {
        public int prompts;

        public void HandleTimeOut() => prompts++;
    }
}
