namespace Toybox.Engine.Tests;

public sealed class PausedWalkerTests
{
    readonly WalkScene scene = new();

    [Fact]
    public void Stopped_walker_keeps_its_path()
    {
        var walker = scene.AddWalker(-5, 0);
        walker.Destination = new(5, 0, 0);
        World.Simulate(1);

        walker.IsStopped = true;
        World.Simulate(.5f);
        var position = walker.Transform.Position;
        Assert.Equal(default, walker.Velocity);
        Assert.True(walker.HasPath);

        World.Simulate(.5f);
        Assert.Equal(position, walker.Transform.Position);
    }

    [Fact]
    public void Disabled_walker_does_not_move_and_can_be_enabled_at_another_position()
    {
        var walker = scene.AddWalker(1, 1);
        walker.Destination = new(-5, 0, 0);

        walker.IsEnabled = false;
        walker.Transform.Position = new(0, 5, 0);
        World.Simulate(.5f);
        Assert.Equal(new Vector3(0, 5, 0), walker.Transform.Position);

        walker.IsEnabled = true;
        walker.Destination = new(1, 0, 0);
        walker.WalkToDestination();
        Assert.Equal(new Vector3(1, 0, 0), walker.Transform.Position);
    }

    [Fact]
    public void Removed_walker_leaves_an_area_that_was_disabled_for_a_while()
    {
        var walker = scene.AddWalker(1, 1);
        World.Step();

        scene.Area.IsEnabled = false;
        World.Step();
        scene.Area.IsEnabled = true;
        World.Step();
        walker.IsEnabled = false;

        Assert.Empty(scene.Area.Walkers);
    }
}
