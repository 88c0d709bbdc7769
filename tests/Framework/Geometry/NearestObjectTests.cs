using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Framework.Tests;

public sealed class NearestObjectTests
{
    // Two points at a depth of 20 units, to the left and right of the z axis, and one at a depth of 40 units.
    readonly AttachPoint left;
    readonly AttachPoint near;
    readonly AttachPoint distant;
    readonly AttachPoint[] points;

    // Camera at the origin. At a depth of 20, the screen height of 720 pixels shows 40 units.
    readonly Camera camera;

    public NearestObjectTests()
    {
        World.Start();
        left = AddPoint(-1, 20);
        near = AddPoint(1, 20);
        distant = AddPoint(.8f, 40);
        points = [left, near, distant];
        camera = new SceneObject(name: "Camera").Add<Camera>(camera => camera.FieldOfView = 90);
    }

    [Fact]
    public void Nearest_object_is_found_and_the_first_one_wins_a_tie()
    {
        Assert.Null(DistanceUtils.GetNearestObject(default, Array.Empty<AttachPoint>()));
        Assert.Same(left, DistanceUtils.GetNearestObject(default, points));
        Assert.Same(near, DistanceUtils.GetNearestObject(new(.1f, 0, 0), points.Where(_ => true)));
    }

    [Fact]
    public void Nearest_object_on_the_screen_is_found_within_a_maximum_distance()
    {
        Vector3 position = new(0, 0, 20);

        Assert.Same(distant, DistanceUtils.GetNearestObjectByScreenDistance(position, points, camera, 10000));
        Assert.Null(DistanceUtils.GetNearestObjectByScreenDistance(position, points, camera, 7 * 7));
    }

    [Fact]
    public void Attach_point_is_found_within_its_own_snap_distance()
    {
        Assert.Same(distant, FindNearestPoint(checkSnapDistance: true));

        distant.SnapDistance = 7 / 720f;
        Assert.Same(left, FindNearestPoint(checkSnapDistance: true));
        Assert.Same(distant, FindNearestPoint(checkSnapDistance: false));

        near.SnapDistance = 17 / 720f;
        left.SnapDistance = 17 / 720f;
        Assert.Null(FindNearestPoint(checkSnapDistance: true));
    }

    [Fact]
    public void Search_for_an_attach_point_does_not_allocate() =>
        Allocations.AssertNone(() => FindNearestPoint(checkSnapDistance: true));

    static AttachPoint AddPoint(float x, float z) =>
        new SceneObject($"{x}, {z}").Add<AttachPoint>(attachPoint => attachPoint.Transform.Position = new(x, 0, z));

    AttachPoint? FindNearestPoint(bool checkSnapDistance) =>
        DistanceUtils.GetNearestAttachPointByScreenDistance(new(0, 0, 20), points, camera, checkSnapDistance);
}
