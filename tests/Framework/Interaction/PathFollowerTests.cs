using Mobbi.Paths;
using static Mobbi.Paths.PathFollowerController;

namespace Toybox.Framework.Tests;

/// <summary>Tests for an object that follows a path: a sledge that reaches the end of a straight path in one second.</summary>
public sealed class PathFollowerTests : PathTestBase
{
    const float Middle = RoadLength / 2;

    // Directions of the path and of the return trip, in degrees.
    const float Forward = 90;
    const float Backward = 270;

    [Fact]
    public void Follower_stops_at_the_end_of_the_path()
    {
        var sledge = AddSledge(PathFollowMode.Once);

        World.Simulate(.5f);
        AssertIsAt(sledge, Middle, Forward, tolerance: .3f);

        World.Simulate(1);
        AssertIsAt(sledge, RoadLength, Forward, tolerance: .5f);

        World.Simulate(1);
        AssertIsAt(sledge, RoadLength, Forward);
    }

    [Fact]
    public void End_of_the_path_is_reported_in_each_frame_after_the_arrival()
    {
        var sledge = AddSledge(PathFollowMode.Once);
        World.Simulate(1.1f);
        int earlierPathEnds = sledge.pathEnds;
        Assert.InRange(earlierPathEnds, 4, 8);

        World.Simulate(10 * Time.FrameSeconds);

        Assert.Equal(earlierPathEnds + 10, sledge.pathEnds);
    }

    [Fact]
    public void Follower_can_start_again_at_the_end_of_the_path()
    {
        var sledge = AddSledge(PathFollowMode.Loop);

        World.Simulate(.5f);
        AssertIsAt(sledge, Middle, Forward, tolerance: .3f);

        World.Simulate(1);
        AssertIsAt(sledge, Middle, Forward, tolerance: .5f);

        World.Simulate(1);
        AssertIsAt(sledge, Middle, Forward);
        Assert.Equal(2, sledge.pathEnds);
    }

    [Fact]
    public void Follower_can_return_at_the_end_of_the_path()
    {
        var sledge = AddSledge(PathFollowMode.PingPong);

        World.Simulate(.5f);
        AssertIsAt(sledge, Middle, Forward, tolerance: .3f);

        World.Simulate(1);
        AssertIsAt(sledge, Middle, Backward, tolerance: .5f);

        World.Simulate(1);
        AssertIsAt(sledge, Middle, Forward);
        Assert.Equal(2, sledge.pathEnds);
    }

    [Fact]
    public void Stopped_follower_stays_until_it_continues()
    {
        var sledge = AddStoppedSledge();

        World.Simulate(1);
        Assert.Equal(default, sledge.Transform.Position);

        // Without a duration, the follower reaches the end at once.
        sledge.doFollowPath = true;
        World.Step();
        Assert.Equal(RoadLength, sledge.Transform.Position.X, 1e-3f);
    }

    [Fact]
    public void Progress_reports_no_end_before_it_is_reached()
    {
        var sledge = AddStoppedSledge();

        sledge.SetProgress(.5f);
        sledge.SetProgress(0);

        Assert.Equal(0, sledge.pathEnds);
    }

    [Fact]
    public void Progress_reports_the_end_in_the_direction_of_movement()
    {
        var sledge = AddStoppedSledge();

        sledge.SetProgress(1);
        Assert.Equal(1, sledge.pathEnds);

        sledge.isMovingForward = false;
        sledge.SetProgress(1);
        Assert.Equal(1, sledge.pathEnds);

        sledge.SetProgress(0);
        Assert.Equal(2, sledge.pathEnds);
    }

    [Fact]
    public void Path_without_a_duration_ends_at_once()
    {
        var sledge = AddSledge(PathFollowMode.Once, duration: 0);

        World.Step();

        Assert.Equal(RoadLength, sledge.Transform.Position.X, 1e-3f);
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

    static Sledge AddStoppedSledge()
    {
        var sledge = AddSledge(PathFollowMode.Once, duration: 0);
        sledge.doFollowPath = false;
        return sledge;
    }

    static void AssertIsAt(Sledge sledge, float x, float yaw, float tolerance = .7f)
    {
        Assert.Equal(x, sledge.Transform.Position.X, tolerance);
        Assert.Equal(yaw, sledge.Transform.EulerAngles.Y, .1f);
    }

    sealed class Sledge : PathFollowerController
    {
        public int pathEnds;

        protected override void OnPathEnd() => pathEnds++;
    }
}
