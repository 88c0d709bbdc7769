namespace Toybox.Engine.Tests;

public sealed class MovingObstacleTests
{
    readonly WalkScene scene = new();

    [Fact]
    public void Path_is_clear_if_the_obstacle_is_disabled_or_moved_away()
    {
        var start = new Vector3(-4, 0, 4);
        var end = new Vector3(4, 0, 4);
        var wall = scene.AddObstacle(0, 2, width: 1, depth: 14);
        var walker = scene.AddWalker(start.X, start.Z);

        wall.IsEnabled = false;
        walker.Destination = end;
        World.Step();
        Assert.Single(walker.Corners);

        wall.IsEnabled = true;
        Assert.False(scene.Area.IsPathClear(start, end));

        wall.Transform.Position = new(0, 0, -9);
        Assert.True(scene.Area.IsPathClear(start, end));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Moving_obstacles_are_updated_without_allocations(bool isRound)
    {
        var first = scene.AddObstacle(-6, 0, width: 2, depth: 2);
        first.IsRound = isRound;
        World.Step();
        var second = first.Object.Copy().Get<Obstacle>()!;
        second.Transform.Position = new(-6, 0, 5);
        World.Simulate(1);

        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < 60; frame++)
        {
            first.Transform.Position += new Vector3(.1f, 0, 0);
            second.Transform.Position += new Vector3(.1f, 0, 0);
            World.Step();
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);

        foreach (float z in (float[])[0, 5])
        {
            Assert.False(scene.Area.IsFree(new(0, 0, z)));
            Assert.True(scene.Area.IsFree(new(-6, 0, z)));
            Assert.True(scene.Area.IsFree(new(-3, 0, z)));
        }
    }
}
