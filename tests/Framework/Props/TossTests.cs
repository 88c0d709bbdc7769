using Mobbi;
using Mobbi.ZeltPhysics;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the velocity measurement that determines whether the player has thrown an object.</summary>
public sealed class TossTests
{
    const double StartTime = 10;

    static readonly Vector3 startPosition = new(1, 1, 0);

    Toss toss = new();

    public TossTests() => toss.Stamp(startPosition, StartTime, isInitalPosition: true);

    [Fact]
    public void Toss_does_not_move_at_first()
    {
        Assert.Equal(default, toss.Velocity);
        Assert.False(toss.IsThrown);
    }

    [Fact]
    public void Position_within_the_minimum_interval_is_ignored()
    {
        StampAfter(seconds: .04, new(2, 2, 0));

        Assert.Equal(default, toss.Velocity);
    }

    [Fact]
    public void Fast_upward_movement_is_a_throw()
    {
        StampAfter(seconds: .04, new(2, 2, 0));
        StampAfter(seconds: .06, startPosition.Add(y: .2f));

        Assert.Equal(4, toss.Velocity.Y, .001f);
        Assert.True(toss.IsThrown);
        Assert.False(toss.IsTossed);
    }

    [Fact]
    public void Velocity_is_limited()
    {
        StampAfter(seconds: .06, startPosition.Add(y: .2f));
        Assert.True(toss.IsThrown);

        StampAfter(seconds: .2, new(1, -9, 5));

        Assert.Equal(10, toss.Velocity.Length(), .001f);
        Assert.False(toss.IsThrown);
    }

    void StampAfter(double seconds, Vector3 position) => toss.Stamp(position, StartTime + seconds, isInitalPosition: false);
}
