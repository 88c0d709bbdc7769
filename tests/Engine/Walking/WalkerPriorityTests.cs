namespace Toybox.Engine.Tests;

/// <summary>Tests for walker priorities: of two walkers that meet, the one with the lower priority gives way.</summary>
public sealed class WalkerPriorityTests
{
    const int FramesUntilArrival = 7 * 60;

    static readonly Vector3 left = new(-5, 0, 0);
    static readonly Vector3 right = new(5, 0, 0);

    readonly Walker prior;
    readonly Walker subordinate;

    /// <summary>Positions of both walkers in each frame.</summary>
    readonly List<(Vector3 Prior, Vector3 Subordinate)> track = [];

    public WalkerPriorityTests()
    {
        var scene = new WalkScene();
        prior = scene.AddWalker(left.X, left.Z, static walker => walker.Priority = 0);
        subordinate = scene.AddWalker(right.X, right.Z + .01f, static walker => walker.Priority = 1);
        prior.Destination = right;
        subordinate.Destination = left;
        for (int i = 0; i < FramesUntilArrival; i++)
        {
            World.Step();
            track.Add((prior.Transform.Position, subordinate.Transform.Position));
        }
    }

    [Fact]
    public void Walkers_arrive_at_their_destinations()
    {
        Assert.Equal(right, prior.Transform.Position);
        Assert.Equal(left, subordinate.Transform.Position);
    }

    [Fact]
    public void Walker_with_the_higher_priority_walks_straight_on() =>
        Assert.InRange(track.Max(static positions => MathF.Abs(positions.Prior.Z)), 0, .02f);

    [Fact]
    public void Walker_with_the_lower_priority_gives_way() =>
        Assert.InRange(track.Max(static positions => MathF.Abs(positions.Subordinate.Z)), .5f, 2);

    [Fact]
    public void Walkers_do_not_touch_each_other()
    {
        const float Tolerance = .01f;
        float minDistance = track.Min(static positions => Vector3.Distance(positions.Prior, positions.Subordinate));

        Assert.True(minDistance > prior.Radius + subordinate.Radius - Tolerance, $"{minDistance}");
    }
}
