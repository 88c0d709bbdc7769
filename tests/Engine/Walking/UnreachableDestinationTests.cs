namespace Toybox.Engine.Tests;

public sealed class UnreachableDestinationTests
{
    readonly WalkScene scene = new();

    [Fact]
    public void Walker_goes_to_the_nearest_point_of_an_unreachable_destination()
    {
        scene.AddObstacle(0, 0, width: 4, depth: 4);
        // Two walls enclose the corner with the destination.
        scene.AddObstacle(6, 3, width: 8, depth: 1);
        scene.AddObstacle(2.5f, 6.5f, width: 1, depth: 7);
        var walker = scene.AddWalker(-5, 5);

        walker.Destination = new(7, 0, 7);

        float seconds = walker.WalkToDestination();
        Assert.True(seconds < 10, $"{seconds}");
        Assert.Equal(0, Vector3.Distance(new(7, 0, 2.1f), walker.Transform.Position), .3f);
        Assert.Equal(default, walker.Velocity);
    }

    [Fact]
    public void Nearest_free_position_is_beside_the_obstacle_and_within_the_area()
    {
        scene.AddObstacle(0, 0, width: 4, depth: 4);

        Assert.Equal(new Vector3(5, 0, 5), scene.Area.FindNearestFree(new(5, 0, 5)));
        Assert.Null(scene.Area.FindNearestFree(new(0, 0, 0), maxDistance: 1));
        Assert.Equal(2.4f, scene.Area.FindNearestFree(new(.5f, 0, 0))!.Value.X, .25f);
        Assert.Equal(2.5f, scene.Area.FindNearestFree(new(2.45f, 0, 0), maxDistance: .1f)!.Value.X, .01f);
        Assert.Equal(0, Vector3.Distance(new(9.6f, 0, 3), scene.Area.FindNearestFree(new(40, 0, 3))!.Value), .15f);
    }
}
