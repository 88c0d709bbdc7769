using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class SetIntervalTests
{
    readonly List<string> events = [];

    public SetIntervalTests() => World.Start();

    [Fact]
    public void Sequence_is_emitted_at_intervals_for_a_number_of_rounds()
    {
        var stream = new[] { "a", "b", "c" }.SetInterval(intervalInSeconds: 1, delayInSeconds: .5f, loopCount: 2);
        World.Simulate(1);
        stream.Subscribe(item => events.Add($"{item} {Time.Now - 1:0.0}"), _ => events.Add("end"));
        World.Simulate(10);
        Assert.Equal(["a 0.5", "b 1.5", "c 2.5", "a 3.5", "b 4.5", "c 5.5", "end"], events);
    }

    [Fact]
    public void Disposed_subscription_does_not_end_the_others()
    {
        var stream = new[] { "a" }.SetInterval(intervalInSeconds: 1, delayInSeconds: .5f, loopCount: 1);
        stream.Subscribe(item => events.Add(item!));
        var subscription = stream.Subscribe(_ => events.Add("never"));
        World.Simulate(.4f);
        subscription.Dispose();
        World.Simulate(10);
        Assert.Equal(["a"], events);
    }

    [Fact]
    public void Empty_sequence_emits_a_default_value_at_once()
    {
        Array.Empty<string>().SetInterval(intervalInSeconds: 1, delayInSeconds: 1, loopCount: 1)
            .Subscribe(item => events.Add(item ?? "none"), _ => events.Add("end"));
        Assert.Equal(["none", "end"], events);
    }

    [Fact]
    public void Sequence_without_an_interval_is_emitted_at_once()
    {
        new[] { "a", "b" }.SetInterval(intervalInSeconds: 0, delayInSeconds: 0, loopCount: 1)
            .Subscribe(item => events.Add(item!), _ => events.Add("end"));
        World.Simulate(.1f);
        Assert.Equal(["a", "b", "end"], events);
    }
}
