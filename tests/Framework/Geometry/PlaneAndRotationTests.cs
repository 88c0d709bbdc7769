using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class PlaneAndRotationTests
{
    static readonly Quaternion quarterTurn = Angle.Euler(0, 90, 0);

    public PlaneAndRotationTests() => World.Start();

    // The plane z = 4 faces the camera, like most dragging planes.
    [Theory]
    [InlineData(0, 0, 1, 1, 2, 4)]
    [InlineData(.6f, 0, .8f, 4, 2, 4)]
    [InlineData(0, 0, -1, 0, 0, 0)]
    [InlineData(0, 1, 0, 0, 0, 0)]
    public void Ray_hits_a_plane_or_zero_is_returned(float x, float y, float z, float hitX, float hitY, float hitZ)
    {
        var plane = new Plane(new Vector3(0, 0, -1), 4);
        var ray = new Ray(new(1, 2, 0), new(x, y, z));
        var hit = GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, ray);
        Assert.True(hit.NearlyEquals(new(hitX, hitY, hitZ)), $"{hit}");
    }

    [Fact]
    public void Signed_angle_subtracts_a_full_turn_above_180_degrees()
    {
        Assert.Equal([-90, 180, -200, 0, 200], new float[] { 270, 180, -200, 360, 560 }.Select(GeometryClasses.SignedAngle));
        Assert.Equal(new(-10, 10, 0), GeometryClasses.SignedAngles(new(350, 10, 0)));
    }

    [Fact]
    public void Progress_can_decrease_and_exceeds_its_range_unless_it_is_clamped()
    {
        Assert.Equal(.25f, GeometryClasses.GetNormalizedProgressValue(7.5f, 10, 0, clamp: true));
        Assert.Equal(2, GeometryClasses.GetNormalizedProgressValue(-10, 10, 0, clamp: false));
        Assert.Equal(1, GeometryClasses.GetNormalizedProgressValue(-10, 10, 0, clamp: true));
        Assert.Equal(1, GeometryClasses.GetNormalizedProgressValue(2, 1, 1, clamp: true));
    }

    [Fact]
    public void Damped_rotation_approaches_its_target_and_stops_there()
    {
        var rotation = Quaternion.Identity;
        float speed = 0;
        float remainingAngle = 90;

        for (int frame = 0; frame < 240; frame++)
        {
            World.Step();
            rotation = GeometryClasses.SmoothDampRotation(rotation, quarterTurn, ref speed, smoothTime: .3f);
            Assert.True(Angle.Between(rotation, quarterTurn) <= remainingAngle + .01f);
            remainingAngle = Angle.Between(rotation, quarterTurn);
        }

        Assert.Equal(quarterTurn, rotation);
        Assert.Equal(0, speed);

        var undampedRotation = GeometryClasses.SmoothDampRotation(Quaternion.Identity, quarterTurn, ref speed, smoothTime: 0);
        Assert.True(Angle.Between(undampedRotation, quarterTurn) < .01f);
    }

    [Fact]
    public void Only_the_unclamped_rotation_can_swing_away_from_its_target()
    {
        World.Step();
        float clampedSpeed = 600;
        float unclampedSpeed = 600;
        var clamped = GeometryClasses.SmoothDampRotation(Quaternion.Identity, quarterTurn, ref clampedSpeed, smoothTime: 1);
        var unclamped = GeometryClasses.SmoothDampUnclampedRotation(Quaternion.Identity, quarterTurn, ref unclampedSpeed, smoothTime: 1);

        Assert.Equal(0, Angle.Between(clamped, Quaternion.Identity), .01f);
        Assert.True(Angle.Between(unclamped, quarterTurn) > 95);
    }

    [Fact]
    public void World_position_is_converted_to_the_canvas()
    {
        var canvas = new SceneObject(name: "Canvas").Add<UiRoot>(root => root.ReferenceSize = new(1024, 768));

        var position = GeometryClasses.WorldToCanvasPosition(new(0, 5, 10), canvas, AddWideCamera());

        Assert.True(Vector2.Distance(new(768, 576), position) < .01f, $"{position}");
    }

    [Fact]
    public void World_position_is_moved_to_the_edges_of_the_view()
    {
        var camera = AddWideCamera();
        Vector3 position = new(1, 3, 10);
        AssertNear(new(20, 3, 10), GeometryClasses.ScreenRightPosition(position, camera));
        AssertNear(new(-20, 3, 10), GeometryClasses.ScreenLeftPosition(position, camera));

        // The slide offset of the scene does not move the edges.
        camera.Object.Scene.SlideOffset = .5f;
        AssertNear(new(20, 3, 10), GeometryClasses.ScreenRightPosition(position, camera));

        // The left edge of the view is now at an angle of 45 degrees.
        camera.Transform.EulerAngles = new(0, float.RadiansToDegrees(MathF.Atan(2)) - 45, 0);
        AssertNear(new(-10, 3, 10), GeometryClasses.ScreenLeftPosition(position, camera));
    }

    // Adds a camera at the origin. Half of its horizontal field of view is the arctangent of 2.
    static Camera AddWideCamera() => new SceneObject(name: "Camera").Add<Camera>(camera =>
    {
        camera.FieldOfView = 90;
        camera.Aspect = 2;
    });

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < .001f, $"{actual} is not {expected}");
}
