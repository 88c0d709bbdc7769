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
}
