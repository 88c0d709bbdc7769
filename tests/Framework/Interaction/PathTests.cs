using Mobbi.Paths;
using static Mobbi.Paths.PathFollowerController;
using static Mobbi.Paths.WayPath;

namespace Toybox.Framework.Tests;

public sealed class PathTests
{
    const int FramesPerSecond = 60;

    public PathTests() => World.Start();

    /// <summary>Creates a straight path along the x axis at a height of 1, with two segments of six units each.</summary>
    static WayPath CreateRoad()
    {
        var sceneObject = new SceneObject(name: "Road");
        sceneObject.Transform.Position = new(0, 1, 0);
        sceneObject.Transform.LocalScale = new(2);
        return sceneObject.Add<WayPath>(path =>
        {
            path.points = [new(0, 0, 0), new(1, 0, 0), new(2, 0, 0), new(3, 0, 0), new(4, 0, 0), new(5, 0, 0), new(6, 0, 0)];
            path.modes = new PathControlPointMode[3];
        });
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 0)]
    [InlineData(.25f, 3)]
    [InlineData(.5f, 6)]
    [InlineData(.75f, 9)]
    [InlineData(1, 12)]
    [InlineData(2, 12)]
    public void Every_segment_takes_an_equal_share_of_the_progress(float t, float x)
    {
        var road = CreateRoad();
        Assert.True(Vector3.Distance(new(x, 1, 0), road.GetPoint(t)) < 1e-5f);
        Assert.Equal(Vector3.UnitX, road.GetDirection(t));
        Assert.Equal(6, road.GetVelocity(t).X, 1e-4f);
        Assert.Equal(12, road.GetLength(10), 1e-4f);
    }

    [Fact]
    public void Joint_moves_its_handles()
    {
        var road = CreateRoad();
        road.SetControlPoint(3, new(3, 1, 0));
        Assert.Equal(new Vector3(2, 1, 0), road.GetControlPoint(2));
        Assert.Equal(new Vector3(4, 1, 0), road.GetControlPoint(4));
    }

    [Fact]
    public void Handle_moves_the_opposite_one_according_to_the_mode_of_their_joint()
    {
        var road = CreateRoad();
        road.SetControlPointMode(4, PathControlPointMode.Mirrored);
        Assert.Equal(PathControlPointMode.Mirrored, road.GetControlPointMode(2));

        road.SetControlPoint(4, new(3, 2, 0));
        Assert.Equal(new(3, -2, 0), road.GetControlPoint(2));

        road.SetControlPointMode(3, PathControlPointMode.Aligned);
        road.SetControlPoint(2, new(2, 0, 0));
        Assert.Equal(new(5, 0, 0), road.GetControlPoint(4));
    }

    [Fact]
    public void End_of_an_open_path_has_no_opposite_handle()
    {
        var road = CreateRoad();
        road.SetControlPointMode(0, PathControlPointMode.Mirrored);
        road.SetControlPoint(1, new(1, 9, 0));
        Assert.Equal(new(5, 0, 0), road.GetControlPoint(5));
    }

    [Fact]
    public void Loop_stays_closed_when_points_are_moved_and_segments_added_or_removed()
    {
        var road = CreateRoad();
        road.SetControlPointMode(0, PathControlPointMode.Mirrored);
        road.IsLoop = true;
        Assert.Equal(road.GetControlPoint(0), road.GetControlPoint(6));
        Assert.Equal(PathControlPointMode.Mirrored, road.GetControlPointMode(6));

        road.SetControlPoint(6, new(0, 2, 0));
        Assert.Equal(new(0, 2, 0), road.GetControlPoint(0));

        road.SetControlPoint(1, new(1, 2, 0));
        Assert.Equal(new(-1, 2, 0), road.GetControlPoint(5));

        road.AddSegment();
        Assert.Equal(3, road.SegmentCount);
        Assert.Equal(10, road.ControlPointCount);
        Assert.Equal(road.GetControlPoint(0), road.GetControlPoint(9));

        for (int i = 0; i < 5; i++) road.RemoveSegment();
        Assert.Equal(1, road.SegmentCount);
        Assert.Equal(2, road.modes.Length);
        Assert.Equal(road.GetControlPoint(0), road.GetControlPoint(3));
    }

    sealed class Sledge : PathFollowerController
    {
        public int pathEnds;

        protected override void OnPathEnd() => pathEnds++;
    }

    static Sledge AddSledge(PathFollowMode mode, float duration = 1)
    {
        var road = CreateRoad();
        return new SceneObject(name: "Sledge").Add<Sledge>(sledge =>
        {
            sledge.path = road;
            sledge.pathFollower = sledge.Transform;
            sledge.mode = mode;
            sledge.duration = duration;
            sledge.rotateToPath = true;
        });
    }

    // The end is reported in every frame after the arrival, which are one and a half seconds.
    [Theory]
    [InlineData(PathFollowMode.Once, 12, 12, 3 * FramesPerSecond / 2)]
    [InlineData(PathFollowMode.Loop, 6, 6, 2)]
    [InlineData(PathFollowMode.PingPong, 6, 6, 2)]
    public void Follower_stops_restarts_or_returns_at_the_end_of_the_path(PathFollowMode mode, float positionAfterEnd, float laterPosition,
        int reportedEnds)
    {
        var sledge = AddSledge(mode);
        World.Simulate(.5f);
        Assert.Equal(6, sledge.Transform.Position.X, .3f);
        Assert.Equal(90, sledge.Transform.EulerAngles.Y, .1f);

        World.Simulate(1);
        Assert.Equal(positionAfterEnd, sledge.Transform.Position.X, .5f);
        Assert.Equal(mode == PathFollowMode.PingPong ? 270 : 90, sledge.Transform.EulerAngles.Y, .1f);

        World.Simulate(1);
        Assert.Equal(laterPosition, sledge.Transform.Position.X, .7f);
        Assert.Equal(reportedEnds, sledge.pathEnds, 2f);
    }

    [Fact]
    public void Progress_can_be_set_and_reports_the_end_only_in_the_direction_of_movement()
    {
        var sledge = AddSledge(PathFollowMode.Once, duration: 0);
        sledge.doFollowPath = false;

        World.Simulate(1);
        Assert.Equal(default, sledge.Transform.Position);

        sledge.SetProgress(.5f);
        sledge.SetProgress(0);
        Assert.Equal(0, sledge.pathEnds);

        sledge.SetProgress(1);
        sledge.isMovingForward = false;
        sledge.SetProgress(1);
        sledge.SetProgress(0);
        Assert.Equal(2, sledge.pathEnds);

        sledge.doFollowPath = true;
        sledge.isMovingForward = true;
        World.Step();
        Assert.Equal(12, sledge.Transform.Position.X, 1e-3f);
    }

    static WayPathParticleSystem AddStream(bool loops, bool prewarms = false)
    {
        var road = CreateRoad();
        road.Add<ParticleSystem>(system =>
        {
            system.Loops = loops;
            system.Prewarms = prewarms;
            system.Lifetime = 1;
            system.MaxParticles = 15;
        });
        return road.Add<WayPathParticleSystem>(stream =>
        {
            stream.emissionRate = 10;
            stream.pathWidth = 1;
        });
    }

    [Fact]
    public void Particles_move_along_the_path()
    {
        var stream = AddStream(loops: true);
        var system = stream.Get<ParticleSystem>()!;

        World.Simulate(3);
        Assert.InRange(system.Count, 9, 10);
        foreach (var particle in system.Particles)
        {
            Assert.Equal(12 * particle.Progress, particle.Position.X, 1e-3f);
            Assert.InRange(Vector3.Distance(new(particle.Position.X, 1, 0), particle.Position), 0, 1);
        }

        long allocatedBytes = GC.GetAllocatedBytesForCurrentThread();
        World.Simulate(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBytes);

        stream.Stop(clear: true);
        World.Simulate(1);
        Assert.Equal(0, system.Count);
        Assert.False(stream.IsPlaying);
    }

    [Fact]
    public void Particle_stream_can_be_prewarmed_and_ends_if_it_does_not_loop()
    {
        var prewarmedStream = AddStream(loops: true, prewarms: true);
        World.Step();
        Assert.Equal(9, prewarmedStream.Get<ParticleSystem>()!.Count);

        var singleStream = AddStream(loops: false);
        var system = singleStream.Get<ParticleSystem>()!;
        World.Simulate(1.4f);
        Assert.True(system.Count > 8);

        World.Simulate(2);
        Assert.Equal(0, system.Count);

        singleStream.Play();
        World.Simulate(.5f);
        Assert.True(system.Count > 3);
    }
}
