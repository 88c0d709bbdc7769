/*
 * Collects the values that tweens pass to callbacks and checks their order, their end and the
 * effect of a pause. The owner is not animated: it is the object the tweens belong to, by which
 * Pause and Resume find them. Each test gets a new world and owner.
 */
namespace Toybox.Engine.Tests;

/// <summary>Tests for tweens that pass the current value to a callback every frame.</summary>
public sealed class TweenValueTests
{
    readonly SceneObject owner;

    public TweenValueTests()
    {
        World.Start();
        owner = new(name: "Owner");
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.33f)]
    public void Progress_starts_at_0_immediately_and_reaches_1_once(float seconds)
    {
        var values = new List<float>();
        int countWhenDone = 0;
        Tweening.OverTime(owner, seconds, values.Add, () => countWhenDone = values.Count);
        // The first value must arrive before OverTime returns, without waiting for a frame.
        Assert.Equal([0], values);

        World.Simulate(.5f);
        // Sorted and distinct together mean strictly rising, so the 1 at the end is the only one.
        Assert.Equal(values.Order(), values);
        Assert.Equal(values.Count, values.Distinct().Count());
        Assert.Equal(1, values[^1]);
        // Equal counts show that the completion callback ran after the last value.
        Assert.Equal(values.Count, countWhenDone);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    public void Progress_without_a_duration_is_1_immediately(float seconds)
    {
        var values = new List<float>();
        var countsWhenDone = new List<int>();

        Tweening.OverTime(owner, seconds, values.Add, () => countsWhenDone.Add(values.Count));
        // Without time to run, the progress skips 0.
        Assert.Equal([1], values);

        World.Simulate(.5f);
        Assert.Equal([1], values);
        // The single entry shows that completion was reported once, after the one value.
        Assert.Equal([1], countsWhenDone);
    }

    [Fact]
    public void Paused_tween_continues_from_the_same_value()
    {
        float value = 0;
        var tween = Tweening.FromTo(owner, 0, 1, seconds: 1, current => value = current).WithEase(Ease.Linear);

        World.Simulate(.5f);
        Tweening.Pause(owner);
        World.Simulate(2);
        // Two more seconds would have brought the value to 1 if the tween were not paused.
        Assert.Equal(.5f, value, .02f);

        Tweening.Resume(owner);
        World.Simulate(.25f);
        Assert.Equal(.75f, value, .02f);
        Assert.True(tween.IsAlive);
    }
}
