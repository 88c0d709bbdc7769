/*
 * Moves a target along straight paths and samples a spline, comparing positions, facing and the
 * reported point indices. Index 0 is the start position, so the points given to MoveAlong count
 * from 1. Each test gets a new world and an empty index list.
 */
namespace Toybox.Engine.Tests;

public sealed class TweenPathTests
{
    readonly Transform target;
    readonly List<int> reachedPoints = [];

    public TweenPathTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    [Fact]
    public void Path_has_constant_speed_and_reports_its_points()
    {
        target.MoveAlong([new(1, 0, 0), new(1, 0, 3)], seconds: 1, isStraight: true)
            .FacePath(forward: -Vector3.UnitX)
            .WhenPointReached(reachedPoints.Add)
            .WithEase(Ease.Linear);

        World.Simulate(.25f);
        // The path is 1 + 3 = 4 units long, so a quarter of the time covers the first segment and
        // three quarters lead to z = 2.
        Assert.True(Vector3.Distance(Vector3.UnitX, target.Position) < .01f);

        World.Simulate(.5f);
        Assert.True(Vector3.Distance(new(1, 0, 2), target.Position) < .01f);
        // The local -X axis was chosen as forward, so it must point along the second segment,
        // which runs in +Z.
        Assert.True(Vector3.Distance(Vector3.UnitZ, -target.Right) < .01f);
        Assert.Equal([0, 1], reachedPoints);

        World.Simulate(.25f);
        Assert.Equal([0, 1, 2], reachedPoints);
    }

    [Fact]
    public void Path_in_a_repeated_sequence_reports_each_point_once_per_run()
    {
        var path = target.MoveAlong([new(1, 0, 0)], seconds: 1, isStraight: true).WhenPointReached(reachedPoints.Add);
        Tweening.Sequence(target).Append(path.Repeat(2, LoopMode.PingPong)).Repeat(2);

        World.Simulate(5);

        // Each run goes there and back in two seconds, and the way back must not report the points
        // again.
        Assert.Equal([0, 1, 0, 1], reachedPoints);
    }

    [Fact]
    public void Spline_goes_through_its_points_at_constant_speed()
    {
        var spline = new Spline([Vector3.Zero, new(1, 1, 0), new(2, 0, 0)]);
        // ProgressAt turns the index of a point into the progress at which Evaluate returns that
        // point.
        Assert.True(Vector3.Distance(new(1, 1, 0), spline.Evaluate(spline.ProgressAt(1))) < 1e-4f);

        float earlyDistance = Vector3.Distance(spline.Evaluate(.1f), spline.Evaluate(.2f));
        float lateDistance = Vector3.Distance(spline.Evaluate(.5f), spline.Evaluate(.6f));
        Assert.Equal(earlyDistance, lateDistance, .01f);
    }
}
