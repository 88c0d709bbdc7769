using Mobbi.Paths;
using static Mobbi.Paths.PathFollowerController;

namespace Toybox.Framework.Tests;

public sealed class PathFollowerTests : PathTestBase
{
    const int FramesPerSecond = 60;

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

    [Fact]
    public void Follower_stops_at_the_end_of_the_path()
    {
        var sledge = AddSledge(PathFollowMode.Once);
        World.Simulate(.5f);
        AssertIsAt(sledge, x: 6, yaw: 90, tolerance: .3f);

        World.Simulate(1);
        AssertIsAt(sledge, x: 12, yaw: 90, tolerance: .5f);

        World.Simulate(1);
        AssertIsAt(sledge, x: 12, yaw: 90);
        // The end is reported in each frame.
        Assert.Equal(3 * FramesPerSecond / 2, sledge.pathEnds, 2f);
    }

    [Fact]
    public void Follower_can_start_again_at_the_end_of_the_path()
    {
        var sledge = AddSledge(PathFollowMode.Loop);

        World.Simulate(.5f);
        AssertIsAt(sledge, x: 6, yaw: 90, tolerance: .3f);

        World.Simulate(1);
        AssertIsAt(sledge, x: 6, yaw: 90, tolerance: .5f);

        World.Simulate(1);
        AssertIsAt(sledge, x: 6, yaw: 90);
        Assert.Equal(2, sledge.pathEnds);
    }

    [Fact]
    public void Follower_can_return_at_the_end_of_the_path()
    {
        var sledge = AddSledge(PathFollowMode.PingPong);

        World.Simulate(.5f);
        AssertIsAt(sledge, x: 6, yaw: 90, tolerance: .3f);

        World.Simulate(1);
        AssertIsAt(sledge, x: 6, yaw: 270, tolerance: .5f);

        World.Simulate(1);
        AssertIsAt(sledge, x: 6, yaw: 90);
        Assert.Equal(2, sledge.pathEnds);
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

    static void AssertIsAt(Sledge sledge, float x, float yaw, float tolerance = .7f)
    {
        Assert.Equal(x, sledge.Transform.Position.X, tolerance);
        Assert.Equal(yaw, sledge.Transform.EulerAngles.Y, .1f);
    }
}
