namespace Toybox.Engine.Tests;

public sealed class WalkerDestinationTests
{
    const float Speed = 2;

    static readonly Vector3 start = new(-6, 0, 0);
    static readonly Vector3 destination = new(5.3217f, 0, 3.1113f);

    readonly WalkScene scene = new();

    [Fact]
    public void Walker_goes_straight_to_its_destination()
    {
        var walker = scene.AddWalker(start.X, start.Z);

        walker.Destination = destination;
        Assert.True(walker.IsPathPending);

        World.Simulate(1);
        AssertWalksStraightToDestination(walker);
    }

    static void AssertWalksStraightToDestination(Walker walker)
    {
        var direction = Vector3.Normalize(destination - walker.Transform.Position);
        Assert.Equal(Speed, walker.Velocity.Length(), .01f);
        Assert.Equal(1, Vector3.Dot(walker.Transform.Forward, direction), .001f);
    }

    [Theory]
    [InlineData(2, -2, .83f, 0)]
    [InlineData(-3, -.1f, 3, .1f)]
    public void Walker_does_not_tremble_while_it_walks_past_another_or_to_a_place_beside_it(float fromX, float fromZ, float toX, float toZ)
    {
        scene.AddWalker(0, 0);
        var walker = scene.AddWalker(fromX, fromZ);
        walker.Destination = new(toX, 0, toZ);

        Assert.InRange(walker.CountTurnReversals(seconds: 3), 0, 10);
    }

    [Fact]
    public void Walker_that_slows_down_stops_exactly_at_its_destination() =>
        AssertStopsAtDestination(scene.AddWalker(start.X, start.Z, static walker => walker.SlowsDown = true));

    [Fact]
    public void Walker_that_does_not_slow_down_stops_exactly_at_its_destination() =>
        AssertStopsAtDestination(scene.AddWalker(start.X, start.Z, static walker => walker.SlowsDown = false));

    [Fact]
    public void Walker_keeps_its_stopping_distance() => AssertStopsAtDestination(scene.AddWalker(start.X, start.Z, static walker =>
    {
        walker.SlowsDown = true;
        walker.StoppingDistance = 1.5f;
    }));

    static void AssertStopsAtDestination(Walker walker)
    {
        walker.Destination = destination;

        World.Simulate(1);
        AssertWalksStraightToDestination(walker);

        float seconds = 1 + walker.WalkToDestination();
        float length = Vector3.Distance(start, destination) - walker.StoppingDistance;
        Assert.Equal(length / Speed, seconds, .4f);

        float remainingDistance = Vector3.Distance(destination, walker.Transform.Position);
        Assert.InRange(remainingDistance, MathF.Max(walker.StoppingDistance - .05f, 0), walker.StoppingDistance);

        Assert.Equal(default, walker.Velocity);
        World.Simulate(1);
        Assert.Equal(default, walker.Velocity);
    }
}
