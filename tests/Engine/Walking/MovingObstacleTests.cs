namespace Toybox.Engine.Tests;

public sealed class MovingObstacleTests
{
    // X position at which moving obstacles start. They end at 0.
    const float StartX = -6;

    const float CopyZ = 5;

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

    [Fact]
    public void Moving_rectangular_obstacle_is_updated_without_allocations() => Assert.Equal(0, MoveWithCopy(AddBlock()));

    [Fact]
    public void Moving_round_obstacle_is_updated_without_allocations() => Assert.Equal(0, MoveWithCopy(AddColumn()));

    [Fact]
    public void Moved_rectangular_obstacle_and_its_copy_block_only_their_new_positions()
    {
        MoveWithCopy(AddBlock());

        AssertOnlyEndIsBlocked(z: 0);
        AssertOnlyEndIsBlocked(CopyZ);
    }

    [Fact]
    public void Moved_round_obstacle_and_its_copy_block_only_their_new_positions()
    {
        MoveWithCopy(AddColumn());

        AssertOnlyEndIsBlocked(z: 0);
        AssertOnlyEndIsBlocked(CopyZ);
    }

    Obstacle AddBlock() => scene.AddObstacle(StartX, 0, width: 2, depth: 2);

    Obstacle AddColumn()
    {
        var column = AddBlock();
        column.IsRound = true;
        return column;
    }

    void AssertOnlyEndIsBlocked(float z)
    {
        Assert.True(scene.Area.IsFree(new(StartX, 0, z)));
        Assert.True(scene.Area.IsFree(new(StartX / 2, 0, z)));
        Assert.False(scene.Area.IsFree(new(0, 0, z)));
    }

    // Moves an obstacle and a copy of it from their start to an X position of 0. Returns the amount of allocated memory, in bytes.
    static long MoveWithCopy(Obstacle obstacle)
    {
        const int Frames = 60;
        var step = new Vector3(-StartX / Frames, 0, 0);
        World.Step();
        var copy = obstacle.Object.Copy().Get<Obstacle>()!;
        copy.Transform.Position = new(StartX, 0, CopyZ);
        World.Simulate(1);

        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < Frames; frame++)
        {
            obstacle.Transform.Position += step;
            copy.Transform.Position += step;
            World.Step();
        }
        return GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;
    }
}
