using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Framework.Tests;

public sealed class LineTests
{
    static readonly Quaternion right = Angle.Euler(0, 90, 0);

    readonly Line line = new([new Vector3(0, 0, 0), new Vector3(1, 0, 0), new Vector3(1, 0, 2)]);

    public LineTests() => World.Start();

    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(.5f, .5f, 0)]
    [InlineData(2, 1, 1)]
    [InlineData(5, 1, 2)]
    public void A_line_is_walked_by_distance(float distance, float x, float z)
    {
        Assert.Equal(3, line.Length);
        Assert.Equal(new(x, 0, z), line.GetPoint(distance));
    }

    [Theory]
    [InlineData(.5f, 90)]
    [InlineData(1, 0)]
    [InlineData(3, 0)]
    [InlineData(-1, 0)]
    public void It_looks_along_its_parts(float distance, float yaw) =>
        Assert.Equal(0, Angle.Between(Angle.Euler(0, yaw, 0), line.GetRotation(distance)), .01f);

    [Fact]
    public void It_can_take_the_rotations_of_its_points()
    {
        line.SetRotations([Quaternion.Identity, right, Quaternion.Identity]);
        float At(float distance) =>
            Angle.Between(Quaternion.Identity, line.GetRotation(distance, Line.RotationCalculationMode.LinePointRotations));
        Assert.Equal([0, 45, 90, 45, 0, 0], new[] { 0, .5f, 1, 2, 3, -1 }.Select(distance => MathF.Round(At(distance), 1)));
        // Quick near the points and slow between them.
        Assert.InRange(At(.1f), 15, 20);
    }

    [Theory]
    [InlineData(.5f, 1, 2)]
    [InlineData(.4f, -1, .4f)]
    [InlineData(-3, 1, 0)]
    [InlineData(2, -1, 1)]
    [InlineData(1, 9, 3)]
    public void It_knows_where_it_is_nearest(float x, float z, float distance) =>
        Assert.Equal(distance, line.GetDistanceFromStart(new(x, 0, z)), 1e-5f);

    [Fact]
    public void It_can_be_moved_and_may_rest_on_the_spot()
    {
        var places = new[] { new SceneObject().Transform, new SceneObject().Transform, new SceneObject().Transform };
        (places[0].Rotation, places[2].Position) = (right, new(0, 4, 0));
        var moved = new Line(places);
        Assert.Equal(4, moved.Length);
        Assert.Equal(new(0, 2, 0), moved.GetPoint(2));
        Assert.Equal(right, moved.GetRotation(-1, Line.RotationCalculationMode.LinePointRotations) * right);
        Assert.Equal(2, moved.GetDistanceFromStart(new(1, 2, 0)));
        moved.SetPositions([new(0, 1, 0), new(0, 1, 0)]);
        Assert.Equal(3, moved.Length);
        Assert.Equal(new(0, 4, 0), moved.Positions[2]);
    }

    [Fact]
    public void The_nearest_counts_and_the_first_of_those_alike()
    {
        AttachPoint Make(float x, float z) => new SceneObject($"{x}, {z}").Add<AttachPoint>(attachPoint =>
            attachPoint.Transform.Position = new(x, 0, z));
        AttachPoint left = Make(-1, 20);
        AttachPoint near = Make(1, 20);
        AttachPoint far = Make(.8f, 40);
        AttachPoint[] all = [left, near, far];
        Assert.Null(DistanceUtils.GetNearestObject(default, Array.Empty<AttachPoint>()));
        Assert.Same(left, DistanceUtils.GetNearestObject(default, all));
        Assert.Same(near, DistanceUtils.GetNearestObject(new(.1f, 0, 0), all.Where(_ => true)));

        // 720 pixels are 40 units at a depth of 20.
        var camera = new SceneObject("Camera").Add<Camera>(camera => camera.FieldOfView = 90);
        Vector3 finger = new(0, 0, 20);
        Assert.Same(far, DistanceUtils.GetNearestObjectByScreenDistance(finger, all, camera, 10000));
        Assert.Null(DistanceUtils.GetNearestObjectByScreenDistance(finger, all, camera, 7 * 7));
        Assert.Same(far, DistanceUtils.GetNearestAttachPointByScreenDistance(finger, all, camera, checkSnapDistance: true));
        far.SnapDistance = 7 / 720f;
        Assert.Same(left, DistanceUtils.GetNearestAttachPointByScreenDistance(finger, all, camera, checkSnapDistance: true));
        Assert.Same(far, DistanceUtils.GetNearestAttachPointByScreenDistance(finger, all, camera, checkSnapDistance: false));
        near.SnapDistance = 17 / 720f;
        left.SnapDistance = 17 / 720f;
        Assert.Null(DistanceUtils.GetNearestAttachPointByScreenDistance(finger, all, camera, checkSnapDistance: true));

        long before = GC.GetAllocatedBytesForCurrentThread();
        DistanceUtils.GetNearestAttachPointByScreenDistance(finger, all, camera, checkSnapDistance: true);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
