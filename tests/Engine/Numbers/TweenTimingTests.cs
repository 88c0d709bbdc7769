/*
 * Checks how delays, repetition and the time scale decide which value a tween has at a given
 * moment. The constructor gives each test a new world and a target at the origin.
 */
namespace Toybox.Engine.Tests;

public sealed class TweenTimingTests
{
    readonly Transform target;

    public TweenTimingTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    [Fact]
    public void Delayed_tween_starts_from_the_current_value()
    {
        target.MoveTo(new(10, 0, 0), seconds: 1).After(.5f).WithEase(Ease.Linear);
        World.Simulate(.4f);
        target.Position = new(8, 0, 0);
        World.Simulate(.6f);

        // The move starts at .5 seconds from 8, so it is halfway to 10 now. A start value taken at
        // creation would give 5.
        Assert.Equal(9, target.Position.X, .01f);
    }

    [Theory]
    [InlineData(2, LoopMode.Restart, 10)]
    [InlineData(2, LoopMode.PingPong, 0)]
    [InlineData(3, LoopMode.PingPong, 10)]
    [InlineData(3, LoopMode.Incremental, 30)]
    public void Tween_repeats(int times, LoopMode loop, float end)
    {
        var tween = target.MoveTo(new(10, 0, 0), seconds: .5f).Repeat(times, loop).WithEase(Ease.Linear);

        // Stops in the middle of the last run, for example after 1.25 seconds with three runs.
        World.Simulate(.5f * times - .25f);
        // The third incremental run goes from 20 to 30, while the other modes stay between 0 and
        // 10.
        float lastMiddle = loop == LoopMode.Incremental ? 25 : 5;
        Assert.Equal(lastMiddle, target.Position.X, .01f);

        World.Simulate(.25f);
        Assert.Equal(end, target.Position.X);
        Assert.False(tween.IsAlive);
    }

    [Fact]
    public void Unscaled_tween_ignores_the_time_scale()
    {
        target.MoveTo(Vector3.UnitX, seconds: .1f);
        target.ScaleTo(3, seconds: .1f).IgnoreTimeScale();
        Time.Scale = 0;

        World.Simulate(.2f);

        Assert.Equal(0, target.Position.X);
        Assert.Equal(3, target.LocalScale.X);
    }
}
