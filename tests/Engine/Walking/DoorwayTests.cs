namespace Toybox.Engine.Tests;

public sealed class DoorwayTests
{
    readonly WalkScene scene = new();

    [Theory]
    [InlineData(20)]
    [InlineData(1)]
    public void Walker_passes_another_one_that_blocks_the_only_door(float resetInterval)
    {
        scene.AddObstacle(-5.5f, 0, width: 9.5f, depth: 1);
        scene.AddObstacle(5.5f, 0, width: 9.5f, depth: 1);
        scene.AddWalker(0, 0, static walker => walker.Radius = .6f);
        var walker = scene.AddWalker(0, -3);

        for (float seconds = 0; seconds < 20; seconds += resetInterval)
        {
            walker.Reset();
            walker.Destination = new(0, 0, 3);
            bool hasArrived = walker.WalkToDestination(resetInterval) <= resetInterval;
            if (hasArrived) break;
        }

        Assert.Equal(walker.Destination, walker.Transform.Position);
    }

    [Fact]
    public void Two_walkers_pass_each_other_in_a_narrow_passage()
    {
        scene.AddObstacle(-5.7f, 0, width: 10, depth: 3);
        scene.AddObstacle(5.7f, 0, width: 10, depth: 3);
        var first = scene.AddWalker(0, -3, static walker =>
        {
            walker.Priority = 0;
            walker.Speed = 2.4f;
        });
        var second = scene.AddWalker(0, 3, static walker => walker.Speed = 3);
        first.Destination = new(0, 0, 3.5f);
        second.Destination = new(0, 0, -3.5f);

        World.Simulate(25);

        Assert.Equal(first.Destination, first.Transform.Position);
        Assert.Equal(second.Destination, second.Transform.Position);
    }
}
