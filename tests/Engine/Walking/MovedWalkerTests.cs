namespace Toybox.Engine.Tests;

/// <summary>Tests for walkers whose position is set by game code while they are walking.</summary>
public sealed class MovedWalkerTests
{
    readonly WalkScene scene = new();

    [Fact]
    public void Moved_walker_continues_from_its_new_position()
    {
        var walker = scene.AddWalker(-5, 0);
        walker.Destination = new(5, 0, 0);
        World.Simulate(1);

        walker.Transform.Position = new(3, 0, 3);
        Assert.Equal(MathF.Sqrt(13), walker.RemainingDistance, .01f);

        World.Simulate(.1f);
        walker.Velocity = default;
        float seconds = walker.WalkToDestination();
        Assert.True(seconds < 2.5f, $"{seconds}");
    }

    [Fact]
    public void Teleported_walker_stays_at_its_new_position()
    {
        var walker = scene.AddWalker(5, 0);
        walker.Destination = new(-5, 0, 0);
        World.Simulate(.2f);

        walker.TeleportTo(new(1, 0, 1));
        World.Simulate(.5f);

        Assert.Equal(new Vector3(1, 0, 1), walker.Transform.Position);
    }
}
