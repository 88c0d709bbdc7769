namespace Toybox.Engine.Tests;

public sealed class WalkerTests
{
    readonly WalkArea area;

    public WalkerTests()
    {
        World.Start();
        area = new SceneObject(name: "Ground").Add<WalkArea>();
    }

    static Walker AddWalker(float x, float z, Action<Walker>? configure = null)
    {
        var sceneObject = new SceneObject($"Walker {x} {z}");
        sceneObject.Transform.Position = new(x, 0, z);
        return sceneObject.Add(configure);
    }

    static Obstacle AddObstacle(float x, float z, float width, float depth)
    {
        var sceneObject = new SceneObject(name: "Block");
        sceneObject.Transform.Position = new(x, 0, z);
        return sceneObject.Add<Obstacle>(obstacle => obstacle.Size = new(width, depth));
    }

    /// <summary>Simulates until the walker arrives. Returns the elapsed time in seconds, or infinity after a timeout.</summary>
    static float WalkToDestination(Walker walker, float timeout = 30)
    {
        for (int frames = 1; frames < timeout / Time.FrameSeconds; frames++)
        {
            World.Step();
            if (!walker.IsPathPending && walker.RemainingDistance <= walker.StoppingDistance) return frames * Time.FrameSeconds;
        }
        return float.PositiveInfinity;
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 0)]
    [InlineData(true, 1.5f)]
    public void Walker_stops_exactly_at_its_destination(bool slowsDown, float stoppingDistance)
    {
        const float Speed = 2;
        var start = new Vector3(-6, 0, 0);
        var destination = new Vector3(5.3217f, 0, 3.1113f);
        var walker = AddWalker(start.X, start.Z, walker =>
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
        float remainingSeconds = WalkToDestination(walker);
        Assert.Equal(length / Speed, 1 + remainingSeconds, .4f);
        Assert.Equal(default, walker.Velocity);

        float remainingDistance = Vector3.Distance(destination, walker.Transform.Position);
        if (stoppingDistance == 0) Assert.Equal(0, remainingDistance);
        else Assert.InRange(remainingDistance, stoppingDistance - .05f, stoppingDistance);

        World.Simulate(1);
        Assert.Equal(default, walker.Velocity);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Moving_obstacles_are_updated_without_allocations(bool isRound)
    {
        var first = AddObstacle(-6, 0, width: 2, depth: 2);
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
            Assert.False(area.IsFree(new(0, 0, z)));
            Assert.True(area.IsFree(new(-6, 0, z)));
            Assert.True(area.IsFree(new(-3, 0, z)));
        }
    }

    [Fact]
    public void Walker_avoids_obstacles()
    {
        AddObstacle(0, 2, width: 1, depth: 14);
        var walker = AddWalker(-4, 4);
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

    [Fact]
    public void Path_is_clear_if_the_obstacle_is_disabled_or_moved_away()
    {
        var start = new Vector3(-4, 0, 4);
        var end = new Vector3(4, 0, 4);
        var wall = AddObstacle(0, 2, width: 1, depth: 14);
        var walker = AddWalker(start.X, start.Z);

        wall.IsEnabled = false;
        walker.Destination = end;
        World.Step();
        Assert.Single(walker.Corners);

        wall.IsEnabled = true;
        Assert.False(area.IsPathClear(start, end));

        wall.Transform.Position = new(0, 0, -9);
        Assert.True(area.IsPathClear(start, end));
    }

    [Fact]
    public void Nearest_free_position_is_beside_the_obstacle_and_within_the_area()
    {
        AddObstacle(0, 0, width: 4, depth: 4);

        Assert.Equal(new Vector3(5, 0, 5), area.FindNearestFree(new(5, 0, 5)));
        Assert.Null(area.FindNearestFree(new(0, 0, 0), maxDistance: 1));
        Assert.Equal(2.4f, area.FindNearestFree(new(.5f, 0, 0))!.Value.X, .25f);
        Assert.Equal(0, Vector3.Distance(new(9.6f, 0, 3), area.FindNearestFree(new(40, 0, 3))!.Value), .15f);
    }

    [Fact]
    public void Walker_goes_to_the_nearest_point_of_an_unreachable_destination()
    {
        AddObstacle(0, 0, width: 4, depth: 4);
        // Two walls enclose the corner with the destination.
        AddObstacle(6, 3, width: 8, depth: 1);
        AddObstacle(2.5f, 6.5f, width: 1, depth: 7);
        var walker = AddWalker(-5, 5);

        walker.Destination = new(7, 0, 7);

        float seconds = WalkToDestination(walker);
        Assert.True(seconds < 10, $"{seconds}");
        Assert.Equal(0, Vector3.Distance(new(7, 0, 2.1f), walker.Transform.Position), .3f);
        Assert.Equal(default, walker.Velocity);
    }

    [Theory]
    [InlineData(.3f)]
    [InlineData(.55f)]
    public void Walker_finds_its_way_if_an_obstacle_appears_behind_a_corner(float progress)
    {
        AddObstacle(0, -2, width: 2, depth: 6);
        var movedObstacle = AddObstacle(0, -30, width: 1, depth: 3);
        var walker = AddWalker(-5, -2);
        walker.Destination = new(6, 0, -2);
        World.Simulate(.2f);

        var lastCorner = walker.Corners.SkipLast(1).Last();
        movedObstacle.Transform.Position = Vector3.Lerp(lastCorner, walker.Destination, progress);

        float seconds = WalkToDestination(walker);
        Assert.True(seconds < 15, $"{seconds}");
        Assert.Equal(walker.Destination, walker.Transform.Position);
    }

    [Fact]
    public void Walker_passes_another_one_in_a_gap()
    {
        area.Outline = [new(-9, -2.2f), new(2.1f, -2.2f), new(2.1f, 5), new(-9, 5)];
        area.Margin = .3f;
        AddObstacle(-.35f, -.4f, width: 1.38f, depth: 1.38f).IsRound = true;
        AddWalker(-1.91f, -.62f, static walker => walker.Radius = .35f);
        var walker = AddWalker(-1.1f, -1.2f, static walker =>
        {
            walker.Radius = .35f;
            walker.StoppingDistance = .3f;
        });
        walker.Destination = new(-2.54f, 0, 2.18f);

        float seconds = WalkToDestination(walker);
        Assert.InRange(seconds, 1, 12);
    }

    [Fact]
    public void Walker_passes_between_a_thin_walker_and_a_corner()
    {
        area.Outline = [new(-12, -4), new(12, -4), new(12, 2.2f), new(-12, 2.2f)];
        AddObstacle(4.6f, -2.1f, width: 1.2f, depth: .72f).Transform.LocalEulerAngles = new(0, -14, 0);
        AddWalker(3.2f, -2, static walker => walker.Radius = .1f);
        for (int i = 0; i < 12; i++)
        {
            var walker = AddWalker(3.6f + .025f * i, -.9f, static walker =>
            {
                walker.Radius = .1f;
                walker.StoppingDistance = .5f;
                walker.Speed = 2.8f;
            });
            walker.Destination = new(4.07f, 0, -2.52f);
            float seconds = WalkToDestination(walker);
            Assert.InRange(seconds, 0, 8);
            walker.Object.Destroy();
        }
    }

    [Theory]
    [InlineData(20)]
    [InlineData(1)]
    public void Walker_passes_another_one_that_blocks_the_only_door(float resetInterval)
    {
        AddObstacle(-5.5f, 0, width: 9.5f, depth: 1);
        AddObstacle(5.5f, 0, width: 9.5f, depth: 1);
        AddWalker(0, 0, static walker => walker.Radius = .6f);
        var walker = AddWalker(0, -3);

        for (float seconds = 0; seconds < 20; seconds += resetInterval)
        {
            walker.Reset();
            walker.Destination = new(0, 0, 3);
            bool hasArrived = WalkToDestination(walker, resetInterval) <= resetInterval;
            if (hasArrived) break;
        }

        Assert.Equal(walker.Destination, walker.Transform.Position);
    }

    [Fact]
    public void Two_walkers_pass_each_other_in_a_narrow_passage()
    {
        AddObstacle(-5.7f, 0, width: 10, depth: 3);
        AddObstacle(5.7f, 0, width: 10, depth: 3);
        var first = AddWalker(0, -3, static walker =>
        {
            walker.Priority = 0;
            walker.Speed = 2.4f;
        });
        var second = AddWalker(0, 3, static walker => walker.Speed = 3);
        first.Destination = new(0, 0, 3.5f);
        second.Destination = new(0, 0, -3.5f);

        World.Simulate(25);

        Assert.Equal(first.Destination, first.Transform.Position);
        Assert.Equal(second.Destination, second.Transform.Position);
    }

    [Fact]
    public void Stopped_walker_keeps_its_path()
    {
        var walker = AddWalker(-5, 0);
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
    public void Moved_walker_continues_from_its_new_position()
    {
        var walker = AddWalker(-5, 0);
        walker.Destination = new(5, 0, 0);
        World.Simulate(1);

        walker.Transform.Position = new(3, 0, 3);
        Assert.Equal(MathF.Sqrt(13), walker.RemainingDistance, .01f);

        World.Simulate(.1f);
        walker.Velocity = default;
        float seconds = WalkToDestination(walker);
        Assert.True(seconds < 2.5f, $"{seconds}");
    }

    [Fact]
    public void Teleported_walker_stays_at_its_new_position()
    {
        var walker = AddWalker(5, 0);
        walker.Destination = new(-5, 0, 0);
        World.Simulate(.2f);

        walker.TeleportTo(new(1, 0, 1));
        World.Simulate(.5f);

        Assert.Equal(new Vector3(1, 0, 1), walker.Transform.Position);
    }

    [Fact]
    public void Disabled_walker_does_not_move_and_can_be_enabled_at_another_position()
    {
        var walker = AddWalker(1, 1);
        walker.Destination = new(-5, 0, 0);

        walker.IsEnabled = false;
        walker.Transform.Position = new(0, 5, 0);
        World.Simulate(.5f);
        Assert.Equal(new Vector3(0, 5, 0), walker.Transform.Position);

        walker.IsEnabled = true;
        walker.Destination = new(1, 0, 0);
        WalkToDestination(walker);
        Assert.Equal(new Vector3(1, 0, 0), walker.Transform.Position);
    }

    [Fact]
    public void Walker_with_the_higher_priority_does_not_give_way()
    {
        var first = AddWalker(-5, 0, walker => walker.Priority = 0);
        var second = AddWalker(5, .01f, walker => walker.Priority = 1);
        first.Destination = new(5, 0, 0);
        second.Destination = new(-5, 0, 0);
        float maxFirstOffset = 0;
        float maxSecondOffset = 0;
        float minDistance = 9;
        const int FramesUntilArrival = 7 * 60;
        for (int i = 0; i < FramesUntilArrival; i++)
        {
            World.Step();
            maxFirstOffset = MathF.Max(maxFirstOffset, MathF.Abs(first.Transform.Position.Z));
            maxSecondOffset = MathF.Max(maxSecondOffset, MathF.Abs(second.Transform.Position.Z));
            minDistance = MathF.Min(minDistance, Vector3.Distance(first.Transform.Position, second.Transform.Position));
        }

        Assert.InRange(maxFirstOffset, 0, .02f);
        Assert.True(maxSecondOffset > .5f, $"{maxSecondOffset}");
        Assert.True(minDistance > .79f, $"{minDistance}");
        Assert.Equal(new Vector3(5, 0, 0), first.Transform.Position);
        Assert.Equal(new Vector3(-5, 0, 0), second.Transform.Position);
    }

    [Fact]
    public void Crowd_of_walkers_moves_without_collisions()
    {
        AddObstacle(0, 0, width: 2, depth: 2);
        var random = new Random(2);
        var crowd = Enumerable.Range(0, 40).Select(i => AddWalker(i % 8 * 2.2f - 8, i / 8 * 1.3f - 9)).ToArray();
        int[] arrivals = new int[crowd.Length];
        float minDistance = float.MaxValue;

        for (int frame = 0; frame < 3600; frame++)
        {
            for (int i = 0; i < crowd.Length; i++)
            {
                if (crowd[i].IsPathPending || crowd[i].HasPath) continue;
                if (frame > 0) arrivals[i]++;
                crowd[i].Destination = FindFreeDestination();
            }
            World.Step();
            minDistance = MathF.Min(minDistance, FindMinDistance());
        }

        Assert.True(arrivals.Min() >= 3, $"{string.Join(' ', arrivals)}");
        Assert.True(minDistance > .78f, $"{minDistance}");

        Vector3 FindFreeDestination()
        {
            while (true)
            {
                var position = new Vector3(random.NextSingle() * 18 - 9, 0, random.NextSingle() * 18 - 9);
                bool isTaken = crowd.Any(walker => Vector3.Distance(walker.Destination, position) < 1);
                if (area.IsFree(position) && !isTaken) return position;
            }
        }

        float FindMinDistance()
        {
            float min = float.MaxValue;
            for (int i = 0; i < crowd.Length; i++)
                for (int k = 0; k < i; k++)
                    min = MathF.Min(min, Vector3.Distance(crowd[i].Transform.Position, crowd[k].Transform.Position));
            return min;
        }
    }
}
