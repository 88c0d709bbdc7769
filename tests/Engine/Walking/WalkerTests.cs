namespace Toybox.Engine.Tests;

public class WalkerTests
{
    readonly WalkArea area;

    public WalkerTests()
    {
        World.Start();
        area = new SceneObject("Ground").Add<WalkArea>();
    }

    static Walker Stand(float x, float z, Action<Walker>? set = null)
    {
        var sceneObject = new SceneObject($"Walker {x} {z}");
        sceneObject.Transform.Position = new(x, 0, z);
        return sceneObject.Add(set);
    }

    static Obstacle AddObstacle(float x, float z, float width, float depth)
    {
        var sceneObject = new SceneObject("Block");
        sceneObject.Transform.Position = new(x, 0, z);
        return sceneObject.Add<Obstacle>(obstacle => obstacle.Size = new(width, depth));
    }

    static float MeasureWalk(Walker walker, float max = 30)
    {
        for (int frames = 1; frames < max * 60; frames++)
        {
            World.Step();
            if (!walker.IsPathPending && walker.RemainingDistance <= walker.StoppingDistance) return frames / 60f;
        }
        return float.PositiveInfinity;
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 0)]
    [InlineData(true, 1.5f)]
    public void It_ends_exactly_where_it_was_sent_and_stands_still(bool brakes, float stopping)
    {
        var walker = Stand(-6, 0, walker => (walker.SlowsDown, walker.StoppingDistance) = (brakes, stopping));
        var target = new Vector3(5.3217f, 0, 3.1113f);
        walker.Destination = target;
        Assert.True(walker.IsPathPending);
        World.Simulate(1);
        Assert.Equal(2, walker.Velocity.Length(), .01f);
        Assert.Equal(1, Vector3.Dot(walker.Transform.Forward, Vector3.Normalize(target - walker.Transform.Position)), .001f);
        float length = Vector3.Distance(new(-6, 0, 0), target) - stopping;
        Assert.Equal(length / 2, 1 + MeasureWalk(walker), .4f);
        Assert.Equal(default, walker.Velocity);
        if (stopping == 0) Assert.Equal(target, walker.Transform.Position);
        else Assert.InRange(Vector3.Distance(target, walker.Transform.Position), stopping - .05f, stopping);
        World.Simulate(1);
        Assert.Equal(default, walker.Velocity);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Obstacles_on_the_move_bar_the_way_where_they_are_now_and_leave_no_garbage(bool isRound)
    {
        var first = AddObstacle(-6, 0, 2, 2);
        first.IsRound = isRound;
        World.Step();
        var second = first.Object.Copy().Get<Obstacle>()!;
        second.Transform.Position = new(-6, 0, 5);
        World.Simulate(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < 60; frame++)
        {
            first.Transform.Position += new Vector3(.1f, 0, 0);
            second.Transform.Position += new Vector3(.1f, 0, 0);
            World.Step();
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.All((Vector3[])[new(0, 0, 0), new(0, 0, 5)], position => Assert.False(area.IsFree(position)));
        Assert.All((Vector3[])[new(-6, 0, 0), new(-6, 0, 5), new(-3, 0, 0), new(-3, 0, 5)], position => Assert.True(area.IsFree(position)));
    }

    [Fact]
    public void It_goes_round_obstacles_that_come_and_go()
    {
        var wall = AddObstacle(0, 2, 1, 14);
        var walker = Stand(-4, 4);
        walker.Destination = new(4, 0, 4);
        World.Step();
        Assert.Equal(21.6f, walker.RemainingDistance, .7f);
        Assert.InRange(walker.Corners.Count(), 3, 5);
        float nearest = float.MaxValue;
        while (walker.HasPath)
        {
            World.Step();
            var position = walker.Transform.Position;
            nearest = MathF.Min(nearest, MathF.Max(MathF.Abs(position.X) - .5f, -5 - position.Z));
        }
        Assert.Equal(new Vector3(4, 0, 4), walker.Transform.Position);
        Assert.InRange(nearest, .15f, .6f);

        wall.IsEnabled = false;
        walker.Destination = new(-4, 0, 4);
        World.Step();
        Assert.Single(walker.Corners);
        wall.IsEnabled = true;
        Assert.False(area.IsPathClear(new(-4, 0, 4), new(4, 0, 4)));
        wall.Transform.Position = new(0, 0, -9);
        Assert.True(area.IsPathClear(new(-4, 0, 4), new(4, 0, 4)));
    }

    [Fact]
    public void Nearest_points_and_goals_beyond_reach()
    {
        AddObstacle(0, 0, 4, 4);
        Assert.Equal(new Vector3(5, 0, 5), area.FindNearestFree(new(5, 0, 5)));
        Assert.Null(area.FindNearestFree(new(0, 0, 0), within: 1));
        Assert.Equal(2.4f, area.FindNearestFree(new(.5f, 0, 0))!.Value.X, .25f);
        Assert.Equal(0, Vector3.Distance(new(9.6f, 0, 3), area.FindNearestFree(new(40, 0, 3))!.Value), .15f);

        // A room without a door: as near as it gets from outside.
        AddObstacle(6, 3, 8, 1);
        AddObstacle(2.5f, 6.5f, 1, 7);
        var walker = Stand(-5, 5);
        walker.Destination = new(7, 0, 7);
        Assert.True(MeasureWalk(walker) < 10);
        Assert.Equal(0, Vector3.Distance(new(7, 0, 2.1f), walker.Transform.Position), .3f);
        Assert.Equal(default, walker.Velocity);
    }

    [Theory]
    [InlineData(.3f)]
    [InlineData(.55f)]
    public void It_does_not_circle_a_turn_when_something_has_come_behind_that(float progress)
    {
        AddObstacle(0, -2, 2, 6);
        var late = AddObstacle(0, -30, 1, 3);
        var walker = Stand(-5, -2);
        walker.Destination = new(6, 0, -2);
        World.Simulate(.2f);
        var angles = walker.Corners.SkipLast(1).Last();
        late.Transform.Position = Vector3.Lerp(angles, walker.Destination, progress);
        Assert.True(MeasureWalk(walker) < 15);
        Assert.Equal(walker.Destination, walker.Transform.Position);
    }

    [Fact]
    public void It_squeezes_past_somebody_who_stands_in_a_gap()
    {
        area.Outline = [new(-9, -2.2f), new(2.1f, -2.2f), new(2.1f, 5), new(-9, 5)];
        area.Margin = .3f;
        AddObstacle(-.35f, -.4f, 1.38f, 1.38f).IsRound = true;
        Stand(-1.91f, -.62f, static walker => walker.Radius = .35f);
        var walker = Stand(-1.1f, -1.2f, static walker => (walker.Radius, walker.StoppingDistance) = (.35f, .3f));
        walker.Destination = new(-2.54f, 0, 2.18f);
        Assert.InRange(MeasureWalk(walker), 1, 12);
    }

    [Fact]
    public void It_gets_between_somebody_slim_and_a_corner()
    {
        area.Outline = [new(-12, -4), new(12, -4), new(12, 2.2f), new(-12, 2.2f)];
        AddObstacle(4.6f, -2.1f, 1.2f, .72f).Transform.LocalEulerAngles = new(0, -14, 0);
        Stand(3.2f, -2, static walker => walker.Radius = .1f);
        for (int i = 0; i < 12; i++)
        {
            var walker = Stand(3.6f + .025f * i, -.9f, static walker =>
                (walker.Radius, walker.StoppingDistance, walker.Speed) = (.1f, .5f, 2.8f));
            walker.Destination = new(4.07f, 0, -2.52f);
            Assert.InRange(MeasureWalk(walker), 0, 8);
            walker.Object.Destroy();
        }
    }

    /// <param name="sentEvery">Seconds: by somebody who taps again and again.</param>
    [Theory]
    [InlineData(20)]
    [InlineData(1)]
    public void It_slips_through_somebody_who_fills_the_only_door(float sentEvery)
    {
        AddObstacle(-5.5f, 0, 9.5f, 1);
        AddObstacle(5.5f, 0, 9.5f, 1);
        Stand(0, 0, static walker => walker.Radius = .6f);
        var walker = Stand(0, -3);
        float seconds = 0;
        do
        {
            walker.Reset();
            walker.Destination = new(0, 0, 3);
            seconds += sentEvery;
        }
        while (MeasureWalk(walker, sentEvery) > sentEvery && seconds < 20);
        Assert.Equal(walker.Destination, walker.Transform.Position);
    }

    [Fact]
    public void Two_who_meet_in_a_narrow_passage_get_past_each_other()
    {
        AddObstacle(-5.7f, 0, 10, 3);
        AddObstacle(5.7f, 0, 10, 3);
        Walker first = Stand(0, -3, static walker => (walker.Priority, walker.Speed) = (0, 2.4f));
        Walker second = Stand(0, 3, static walker => walker.Speed = 3);
        first.Destination = new(0, 0, 3.5f);
        second.Destination = new(0, 0, -3.5f);
        World.Simulate(25);
        Assert.Equal(first.Destination, first.Transform.Position);
        Assert.Equal(second.Destination, second.Transform.Position);
    }

    [Fact]
    public void Code_stops_it_moves_it_and_sends_it_on()
    {
        var walker = Stand(-5, 0);
        walker.Destination = new(5, 0, 0);
        World.Simulate(1);
        walker.IsStopped = true;
        World.Simulate(.5f);
        var position = walker.Transform.Position;
        Assert.Equal(default, walker.Velocity);
        Assert.True(walker.HasPath);
        World.Simulate(.5f);
        Assert.Equal(position, walker.Transform.Position);

        walker.IsStopped = false;
        walker.Transform.Position = new(3, 0, 3);
        Assert.Equal(MathF.Sqrt(13), walker.RemainingDistance, .01f);
        World.Simulate(.1f);
        walker.Velocity = default;
        Assert.True(MeasureWalk(walker) < 2.5f);

        walker.Destination = new(-5, 0, 0);
        World.Simulate(.2f);
        walker.TeleportTo(new(1, 0, 1));
        World.Simulate(.5f);
        Assert.Equal(new Vector3(1, 0, 1), walker.Transform.Position);

        // Carried in the air it does nothing; set down, it can be sent again.
        walker.Destination = new(-5, 0, 0);
        walker.IsEnabled = false;
        walker.Transform.Position = new(0, 5, 0);
        World.Simulate(.5f);
        Assert.Equal(new Vector3(0, 5, 0), walker.Transform.Position);
        walker.IsEnabled = true;
        walker.Destination = new(1, 0, 0);
        MeasureWalk(walker);
        Assert.Equal(new Vector3(1, 0, 0), walker.Transform.Position);
    }

    [Fact]
    public void Who_has_the_right_of_way_walks_straight_and_the_other_gives_way()
    {
        Walker first = Stand(-5, 0, walker => walker.Priority = 0);
        Walker second = Stand(5, .01f, walker => walker.Priority = 1);
        first.Destination = new(5, 0, 0);
        second.Destination = new(-5, 0, 0);
        float sideOffset = 0;
        float yielded = 0;
        float gap = 9;
        for (int i = 0; i < 420; i++)
        {
            World.Step();
            sideOffset = MathF.Max(sideOffset, MathF.Abs(first.Transform.Position.Z));
            yielded = MathF.Max(yielded, MathF.Abs(second.Transform.Position.Z));
            gap = MathF.Min(gap, Vector3.Distance(first.Transform.Position, second.Transform.Position));
        }
        Assert.True(sideOffset < .02f && yielded > .5f && gap > .79f, $"{sideOffset} {yielded} {gap}");
        Assert.Equal(new Vector3(5, 0, 0), first.Transform.Position);
        Assert.Equal(new Vector3(-5, 0, 0), second.Transform.Position);
    }

    /// <summary>Forty cross a yard with a well in it, again and again.</summary>
    [Fact]
    public void A_crowd_never_bumps_and_everybody_arrives()
    {
        AddObstacle(0, 0, 2, 2);
        var random = new Random(2);
        var crowd = Enumerable.Range(0, 40).Select(i => Stand(i % 8 * 2.2f - 8, i / 8 * 1.3f - 9)).ToArray();
        int[] arrivals = new int[crowd.Length];
        float gap = 9;
        for (int frame = 0; frame < 3600; frame++)
        {
            for (int i = 0; i < crowd.Length; i++)
            {
                if (crowd[i].IsPathPending || crowd[i].HasPath) continue;
                if (frame > 0) arrivals[i]++;
                Vector3 target;
                do target = new(random.NextSingle() * 18 - 9, 0, random.NextSingle() * 18 - 9);
                while (!area.IsFree(target) || crowd.Any(other => Vector3.Distance(other.Destination, target) < 1));
                crowd[i].Destination = target;
            }
            World.Step();
            for (int i = 0; i < crowd.Length; i++)
                for (int k = 0; k < i; k++)
                    gap = MathF.Min(gap, Vector3.Distance(crowd[i].Transform.Position, crowd[k].Transform.Position));
        }
        Assert.True(arrivals.Min() >= 3, $"{string.Join(' ', arrivals)}");
        Assert.True(gap > .78f, $"{gap}");
    }
}
