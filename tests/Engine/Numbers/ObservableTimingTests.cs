using R3;

namespace Toybox.Engine.Tests;

public sealed class ObservableTimingTests
{
    public ObservableTimingTests() => World.Start();

    [Fact]
    public void Interval_uses_scaled_game_time_and_the_main_thread()
    {
        int mainThread = Environment.CurrentManagedThreadId;
        int ticks = 0;
        Observable.Interval(TimeSpan.FromSeconds(.5)).Subscribe(_ =>
        {
            Assert.Equal(mainThread, Environment.CurrentManagedThreadId);
            ticks++;
        });

        World.Simulate(.5f);
        Assert.Equal(1, ticks);

        Time.Scale = 0;
        World.Simulate(3);
        Assert.Equal(1, ticks);

        Time.Scale = 2;
        World.Simulate(1);
        Assert.Equal(5, ticks);
    }

    [Fact]
    public void Timer_has_a_delay_and_an_interval()
    {
        var events = new List<string>();
        Observable.Timer(TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(.25)).Take(3)
            .Subscribe(_ => events.Add($"{Time.Now:0.00}"), _ => events.Add("end"));

        World.Simulate(3);

        Assert.Equal(["1.00", "1.25", "1.50", "end"], events);
    }
}
