using R3;

namespace Toybox.Engine.Tests;

public sealed class StreamTests
{
    readonly List<string> events = [];

    public StreamTests() => World.Start();

    [Fact]
    public void Timers_ring_in_play_time_on_the_main_thread()
    {
        int thread = Environment.CurrentManagedThreadId;
        int rings = 0;
        Observable.Interval(TimeSpan.FromSeconds(.5)).Subscribe(_ => rings += Environment.CurrentManagedThreadId == thread ? 1 : 100);
        Observable.Timer(TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(.25)).Take(3).Subscribe(_ => events.Add("tick"),
            _ => events.Add("end"));
        World.Simulate(.5f);
        Assert.Equal(1, rings);
        Time.Scale = 0;
        World.Simulate(3);
        Assert.Equal(1, rings);
        Time.Scale = 2;
        World.Simulate(1);
        Assert.Equal(5, rings);
        Assert.Equal(["tick", "tick", "tick", "end"], events);
    }

    [Fact]
    public void Streams_count_frames_and_end_with_their_owner_or_the_world()
    {
        int frames = 0, forever = 0;
        var owner = new SceneObject();
        Observable.EveryUpdate().TakeUntil(owner.DestroyToken()).Subscribe(_ => frames++, _ => events.Add("end"));
        Observable.EveryUpdate().Subscribe(_ => forever++);
        World.Simulate(.5f);
        owner.Destroy();
        World.Step();
        Assert.Equal("end", Assert.Single(events));
        World.Simulate(.5f);
        Assert.Equal(31, frames);
        Assert.Equal(61, forever);
        Assert.True(owner.DestroyToken().IsCancellationRequested);
        World.Start();
        World.Simulate(.5f);
        Assert.Equal(61, forever);
    }

    [Fact]
    public void A_list_tells_what_comes_and_goes()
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
    public void A_subscriber_that_fails_is_logged_and_the_others_go_on()
    {
        int errors = 0, ticks = 0;
        Action<Log.Line> count = line => errors += line.Level == Log.Level.Exception ? 1 : 0;
        Log.LineWritten += count;
        Observable.Interval(TimeSpan.FromSeconds(.1)).Take(1).Subscribe(_ => throw new InvalidOperationException());
        Observable.Interval(TimeSpan.FromSeconds(.1)).Subscribe(_ => ticks++);
        World.Simulate(1);
        Log.LineWritten -= count;
        Assert.Equal(1, errors);
        Assert.Equal(10, ticks);
    }
}
