using R3;

namespace Toybox.Engine.Tests;

public sealed class ObservableTests
{
    readonly List<string> events = [];

    public ObservableTests() => World.Start();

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
        Observable.Timer(TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(.25)).Take(3)
            .Subscribe(_ => events.Add($"{Time.Now:0.00}"), _ => events.Add("end"));

        World.Simulate(3);

        Assert.Equal(["1.00", "1.25", "1.50", "end"], events);
    }

    [Fact]
    public void Stream_can_end_with_its_owner()
    {
        int frames = 0;
        var owner = new SceneObject();
        Observable.EveryUpdate().TakeUntil(owner.GetDestroyToken()).Subscribe(_ => frames++, _ => events.Add("end"));
        World.Simulate(.5f);

        owner.Destroy();
        World.Step();
        Assert.Equal("end", Assert.Single(events));
        Assert.True(owner.GetDestroyToken().IsCancellationRequested);

        World.Simulate(.5f);
        Assert.Equal(31, frames);
    }

    [Fact]
    public void Streams_end_with_their_world()
    {
        int frames = 0;
        Observable.EveryUpdate().Subscribe(_ => frames++);
        World.Simulate(1);
        Assert.Equal(60, frames);

        World.Start();
        World.Simulate(.5f);
        Assert.Equal(60, frames);
    }

    [Fact]
    public void Reactive_list_reports_its_changes()
    {
        var list = new ReactiveList<string> { "a" };
        list.Added.Subscribe(item => events.Add("+" + item));
        list.Removed.Subscribe(item => events.Add("-" + item));
        list.CountChanged.Subscribe(count => events.Add($"{count}"));
        list.Add("b");
        list[0] = "c";
        list.Remove("b");
        list.Clear();
        list.Clear();

        Assert.Equal(["+b", "2", "-a", "+c", "-b", "1", "-c", "0"], events);
    }

    [Fact]
    public void Exception_in_a_subscriber_is_logged_and_does_not_affect_others()
    {
        int errors = 0;
        int ticks = 0;
        void CountExceptions(Log.Line line) => errors += line.Level == Log.Level.Exception ? 1 : 0;
        Log.LineWritten += CountExceptions;
        Observable.Interval(TimeSpan.FromSeconds(.1)).Take(1).Subscribe(_ => throw new InvalidOperationException());
        Observable.Interval(TimeSpan.FromSeconds(.1)).Subscribe(_ => ticks++);

        World.Simulate(1);
        Log.LineWritten -= CountExceptions;

        Assert.Equal(1, errors);
        Assert.Equal(10, ticks);
    }
}
