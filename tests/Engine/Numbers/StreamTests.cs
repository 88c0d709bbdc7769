using R3;

namespace Toybox.Engine.Tests;

public sealed class StreamTests
{
    readonly List<string> events = [];

    public StreamTests() => World.Start();

    [Fact]
    public void Timers_use_scaled_game_time_and_the_main_thread()
    {
        int mainThread = Environment.CurrentManagedThreadId;
        int ticks = 0;
        Observable.Interval(TimeSpan.FromSeconds(.5)).Subscribe(_ =>
        {
            Assert.Equal(mainThread, Environment.CurrentManagedThreadId);
            ticks++;
        });
        Observable.Timer(TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(.25)).Take(3)
            .Subscribe(_ => events.Add("tick"), _ => events.Add("end"));
        World.Simulate(.5f);
        Assert.Equal(1, ticks);
        Time.Scale = 0;
        World.Simulate(3);
        Assert.Equal(1, ticks);
        Time.Scale = 2;
        World.Simulate(1);
        Assert.Equal(5, ticks);
        Assert.Equal(["tick", "tick", "tick", "end"], events);
    }

    [Fact]
    public void Streams_end_with_their_owner_or_the_world()
    {
        int ownedFrames = 0;
        int allFrames = 0;
        var owner = new SceneObject();
        Observable.EveryUpdate().TakeUntil(owner.DestroyToken()).Subscribe(_ => ownedFrames++, _ => events.Add("end"));
        Observable.EveryUpdate().Subscribe(_ => allFrames++);
        World.Simulate(.5f);
        owner.Destroy();
        World.Step();
        Assert.Equal("end", Assert.Single(events));
        World.Simulate(.5f);
        Assert.Equal(31, ownedFrames);
        Assert.Equal(61, allFrames);
        Assert.True(owner.DestroyToken().IsCancellationRequested);
        World.Start();
        World.Simulate(.5f);
        Assert.Equal(61, allFrames);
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
