namespace Toybox.Engine.Tests;

public sealed class WalkerDestinationTests
{
    readonly WalkScene scene = new();

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 0)]
    [InlineData(true, 1.5f)]
    public void Walker_stops_exactly_at_its_destination(bool slowsDown, float stoppingDistance)
    {
        const float Speed = 2;
        var start = new Vector3(-6, 0, 0);
        var destination = new Vector3(5.3217f, 0, 3.1113f);
        var walker = scene.AddWalker(start.X, start.Z, walker =>
        {
            walker.SlowsDown = slowsDown;
            walker.StoppingDistance = stoppingDistance;
        });

        walker.Destination = destination;
        Assert.True(walker.IsPathPending);

        World.Simulate(1);
        var direction = Vector3.Normalize(destination - walker.Transform.Position);
        Assert.Equal(Speed, walker.Velocity.Length(), .01f);
        Assert.Equal(1, Vector3.Dot(walker.Transform.Forward, direction), .001f);

        float length = Vector3.Distance(start, destination) - stoppingDistance;
        float remainingSeconds = walker.WalkToDestination();
        Assert.Equal(length / Speed, 1 + remainingSeconds, .4f);
        Assert.Equal(default, walker.Velocity);

        float remainingDistance = Vector3.Distance(destination, walker.Transform.Position);
        Assert.InRange(remainingDistance, MathF.Max(stoppingDistance - .05f, 0), stoppingDistance);

        World.Simulate(1);
        Assert.Equal(default, walker.Velocity);
    }
}
