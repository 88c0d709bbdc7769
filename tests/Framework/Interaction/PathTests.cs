using Mobbi.Paths;
using static Mobbi.Paths.PathFollowerController;
using static Mobbi.Paths.WayPath;

namespace Toybox.Framework.Tests;

public sealed class PathTests
{
    public PathTests() => World.Start();

    /// <summary>A straight way along x, two segments of six units; raised by one and twice as large.</summary>
    static WayPath Road()
    {
        var sceneObject = new SceneObject("Road");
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
    public void Each_segment_takes_its_share(float t, float x)
    {
        var road = Road();
        Assert.True(Vector3.Distance(new(x, 1, 0), road.GetPoint(t)) < 1e-5f);
        Assert.Equal(Vector3.UnitX, road.GetDirection(t));
        Assert.Equal(6, road.GetVelocity(t).X, 1e-4f);
        Assert.Equal(12, road.GetLength(10), 1e-4f);
    }

    [Fact]
    public void Joints_take_their_handles_along_and_handles_move_those_opposite()
    {
        var road = Road();
        road.SetControlPoint(3, new(3, 1, 0));
        Assert.Equal(new Vector3(2, 1, 0), road.GetControlPoint(2));
        Assert.Equal(new Vector3(4, 1, 0), road.GetControlPoint(4));
        road.SetControlPointMode(4, PathControlPointMode.Mirrored);
        Assert.Equal(PathControlPointMode.Mirrored, road.GetControlPointMode(2));
        road.SetControlPoint(4, new(3, 3, 0));
        Assert.Equal(new(3, -1, 0), road.GetControlPoint(2));
        road.SetControlPointMode(3, PathControlPointMode.Aligned);
        road.SetControlPoint(2, new(2, 1, 0));
        Assert.Equal(new(5, 1, 0), road.GetControlPoint(4));
        // The ends have nothing opposite.
        road.SetControlPointMode(0, PathControlPointMode.Mirrored);
        road.SetControlPoint(1, new(1, 9, 0));
        Assert.Equal(new(5, 0, 0), road.GetControlPoint(5));
    }

    [Fact]
    public void A_loop_is_tied_together_and_stays_so_when_it_grows()
    {
        var road = Road();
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
        public int ends;

        protected override void OnPathEnd() => ends++;
    }

    static Sledge Follow(PathFollowMode mode, float duration = 1)
    {
        var road = Road();
        return new SceneObject("Sledge").Add<Sledge>(sledge =>
        {
            (sledge.path, sledge.pathFollower) = (road, sledge.Transform);
            sledge.mode = mode;
            sledge.duration = duration;
            sledge.rotateToPath = true;
        });
    }

    [Theory]
    [InlineData(PathFollowMode.Once, 12, 12, 89)]
    [InlineData(PathFollowMode.Loop, 6, 6, 2)]
    [InlineData(PathFollowMode.PingPong, 6, 6, 2)]
    public void At_the_end_it_stays_begins_again_or_comes_back(PathFollowMode mode, float x, float later, int ends)
    {
        var sledge = Follow(mode);
        World.Simulate(.5f);
        Assert.Equal(6, sledge.Transform.Position.X, .3f);
        Assert.Equal(90, sledge.Transform.EulerAngles.Y, .1f);
        World.Simulate(1);
        Assert.Equal(x, sledge.Transform.Position.X, .5f);
        Assert.Equal(mode == PathFollowMode.PingPong ? 270 : 90, sledge.Transform.EulerAngles.Y, .1f);
        World.Simulate(1);
        Assert.Equal(later, sledge.Transform.Position.X, .7f);
        Assert.Equal(ends, sledge.ends, 2f);
    }

    [Fact]
    public void It_can_be_put_anywhere_and_says_when_that_is_where_it_was_going()
    {
        var sledge = Follow(PathFollowMode.Once, duration: 0);
        sledge.doFollowPath = false;
        World.Simulate(1);
        Assert.Equal(default, sledge.Transform.Position);
        sledge.SetProgress(.5f);
        sledge.SetProgress(0);
        Assert.Equal(0, sledge.ends);
        sledge.SetProgress(1);
        sledge.isMovingForward = false;
        sledge.SetProgress(1);
        sledge.SetProgress(0);
        Assert.Equal(2, sledge.ends);
        sledge.doFollowPath = true;
        sledge.isMovingForward = true;
        World.Step();
        Assert.Equal(12, sledge.Transform.Position.X, 1e-3f);
    }

    static WayPathParticleSystem Stream(bool loops, bool prewarms = false)
    {
        var road = Road();
        road.Add<ParticleSystem>(system =>
            (system.Loops, system.Prewarms, system.Lifetime, system.MaxParticles) = (loops, prewarms, 1, 15));
        return road.Add<WayPathParticleSystem>(stream => (stream.emissionRate, stream.pathWidth) = (10, 1));
    }

    [Fact]
    public void Particles_flow_along_it()
    {
        var stream = Stream(loops: true);
        var system = stream.Get<ParticleSystem>()!;
        World.Simulate(3);
        Assert.InRange(system.Count, 9, 10);
        foreach (var particle in system.Particles)
        {
            Assert.Equal(12 * particle.Progress, particle.Position.X, 1e-3f);
            Assert.InRange(Vector3.Distance(new(particle.Position.X, 1, 0), particle.Position), 0, 1);
        }
        long before = GC.GetAllocatedBytesForCurrentThread();
        World.Simulate(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        stream.Stop(clear: true);
        World.Simulate(1);
        Assert.Equal(0, system.Count);
        Assert.False(stream.IsPlaying);
    }

    [Fact]
    public void A_stream_can_run_from_the_start_and_dry_up()
    {
        var full = Stream(loops: true, prewarms: true);
        World.Step();
        Assert.Equal(9, full.Get<ParticleSystem>()!.Count);

        var once = Stream(loops: false);
        var system = once.Get<ParticleSystem>()!;
        World.Simulate(1.4f);
        Assert.True(system.Count > 8);
        World.Simulate(2);
        Assert.Equal(0, system.Count);
        once.Play();
        World.Simulate(.5f);
        Assert.True(system.Count > 3);
    }
}
