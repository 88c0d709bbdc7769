using R3;

namespace Toybox.Engine.Tests;

public sealed class ObservableEndTests
{
    public ObservableEndTests() => World.Start();

    [Fact]
    public void Stream_can_end_with_its_owner()
    {
        int frames = 0;
        var events = new List<string>();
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
    public void Exception_in_a_subscriber_is_logged_and_does_not_affect_others()
    {
        var log = new LogRecorder();
        int ticks = 0;
        Observable.Interval(TimeSpan.FromSeconds(.1)).Take(1).Subscribe(_ => throw new InvalidOperationException());
        Observable.Interval(TimeSpan.FromSeconds(.1)).Subscribe(_ => ticks++);

        World.Simulate(1);

        Assert.Single(log.Errors);
        Assert.Equal(10, ticks);
    }
}
