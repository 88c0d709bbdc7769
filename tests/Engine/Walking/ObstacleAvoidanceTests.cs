namespace Toybox.Engine.Tests;

public sealed class ObstacleAvoidanceTests
{
    readonly WalkScene scene = new();

    [Fact]
    public void Walker_avoids_obstacles()
    {
        scene.AddObstacle(0, 2, width: 1, depth: 14);
        var walker = scene.AddWalker(-4, 4);
        walker.Destination = new(4, 0, 4);
        World.Step();
        Assert.Equal(21.6f, walker.RemainingDistance, .7f);
        Assert.InRange(walker.Corners.Count(), 3, 5);

        float minDistance = float.MaxValue;
        while (walker.HasPath)
        {
            World.Step();
            minDistance = MathF.Min(minDistance, DistanceToWall(walker.Transform.Position));
        }
        Assert.Equal(new Vector3(4, 0, 4), walker.Transform.Position);
        Assert.InRange(minDistance, .15f, .6f);

        static float DistanceToWall(Vector3 position) => MathF.Max(MathF.Abs(position.X) - .5f, -5 - position.Z);
    }

    [Theory]
    [InlineData(.3f)]
    [InlineData(.55f)]
    public void Walker_finds_its_way_if_an_obstacle_appears_behind_a_corner(float progress)
    {
        scene.AddObstacle(0, -2, width: 2, depth: 6);
        var movedObstacle = scene.AddObstacle(0, -30, width: 1, depth: 3);
        var walker = scene.AddWalker(-5, -2);
        walker.Destination = new(6, 0, -2);
        World.Simulate(.2f);

        var lastCorner = walker.Corners.SkipLast(1).Last();
        movedObstacle.Transform.Position = Vector3.Lerp(lastCorner, walker.Destination, progress);

        float seconds = walker.WalkToDestination();
        Assert.True(seconds < 15, $"{seconds}");
        Assert.Equal(walker.Destination, walker.Transform.Position);
    }
}
