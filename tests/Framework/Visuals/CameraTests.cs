using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CameraTests
{
    static readonly Vector3 forward = new(0, 0, 1);

    readonly CameraEffects rig;
    readonly Transform cameraTransform;

    public CameraTests()
    {
        World.Start();
        var rigObject = new SceneObject(name: "Rig") { Transform = { Position = new(3, 2, -10) } };
        cameraTransform = rigObject.AddChild("Camera").Transform;
        rig = rigObject.Add<CameraEffects>(effects => effects.camTransform = cameraTransform);
    }

    void AssertAtRest(Vector3 offset = default)
    {
        Assert.Equal(offset, cameraTransform.LocalPosition, (a, b) => Vector3.Distance(a, b) <= .0101f);
        Assert.Equal(forward, cameraTransform.Forward, (a, b) => Angle.Between(a, b) < .01f);
    }

    [Fact]
    public void Shake_ends_a_zoom_and_the_camera_returns_to_rest()
    {
        rig.ZoomFocus(new(8, 2, 0), distance: 4, duration: 3);
        World.Simulate(1.5f);
        // The camera moves in front of the point and does not turn towards it.
        Assert.Equal(new(8, 2, -4), cameraTransform.Position, (a, b) => Vector3.Distance(a, b) < .2f);
        Assert.Equal(0, cameraTransform.Forward.X, 1e-4f);

        rig.ShakeCamera(2, 1);
        World.Simulate(.1f);
        Assert.Equal(0, cameraTransform.LocalPosition.X);
        Assert.NotEqual(Vector3.Zero, cameraTransform.LocalPosition);

        World.Simulate(2);
        Assert.Equal(Vector3.Zero, cameraTransform.LocalPosition);

        World.Simulate(3);
        AssertAtRest();
    }

    [Fact]
    public void Limits_of_the_view_stay_the_same_during_a_zoom()
    {
        var camera = cameraTransform.Object.Add<Camera>();
        World.Simulate(Time.FrameSeconds);
        Vector3 distantPoint = new(50, 0, 0);
        Vector3 edge = camera.ClampToView(distantPoint, margin: 1);
        Assert.Equal(camera.GetRightEdge(distantPoint).X - 1, edge.X, 1e-3f);

        rig.ZoomFocus(new(8, 2, 0), distance: 4, duration: 3);
        World.Simulate(1.5f);
        Assert.NotEqual(edge.X, camera.GetRightEdge(distantPoint).X - 1, 1f);
        Assert.Equal(edge, camera.ClampToView(distantPoint, margin: 1));
    }

    [Fact]
    public void Camera_returns_to_its_current_offset_after_a_zoom()
    {
        rig.SetCameraOffset(new(0, 1, -2), duration: .5f);
        World.Simulate(.25f);
        Assert.Equal(.5f, cameraTransform.LocalPosition.Y, .1f);

        World.Simulate(.5f);
        rig.ZoomFocus(new(3, 0, 5), distance: 3, duration: 1, smoothTime: .2f);
        World.Simulate(.9f);
        Assert.True(cameraTransform.Forward.Y < -.05f);

        World.Simulate(6);
        AssertAtRest(new(0, 1, -2));
    }

    [Fact]
    public void Very_small_deviation_from_the_rest_position_is_not_corrected()
    {
        Vector3 position = new(0, .005f, 0);
        cameraTransform.LocalPosition = position;
        rig.ResetCamera();
        World.Simulate(.1f);
        Assert.Equal(position, cameraTransform.LocalPosition);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(.5f, .5f)]
    [InlineData(1.7f, 1)]
    public void Camera_can_be_placed_between_the_rig_and_another_transform(float t, float expectedProgress)
    {
        var target =
            new SceneObject(name: "Place") { Transform = { Position = new(5, 2, -10), LocalEulerAngles = new(0, 40, 0) } }.Transform;
        rig.OverrideCameraCoordinates(target, t);
        Assert.Equal(3 + 2 * expectedProgress, cameraTransform.Position.X, .004f);
        Assert.Equal(40 * expectedProgress, cameraTransform.EulerAngles.Y, .004f);
    }

    [Fact]
    public void New_rig_becomes_the_instance_and_the_old_one_does_not_clear_it()
    {
        var next = new SceneObject(name: "Next").Add<CameraEffects>(effects => effects.camTransform = cameraTransform);
        rig.Object.DestroyNow();
        Assert.Same(next, CameraEffects.Instance);
        next.Object.DestroyNow();
        Assert.Null(CameraEffects.Instance);
    }

    [Fact]
    public void View_sways_with_the_device_unless_a_finger_touches_the_screen()
    {
        var pivot = new SceneObject(name: "Pivot") { Transform = { Position = new(3, 2, 0) } }.Transform;
        rig.Add<CameraGyroEffect>(gyro =>
        {
            gyro.camWrapper = cameraTransform;
            gyro.camPivot = pivot;
        });

        World.Simulate(.5f);
        AssertAtRest();

        Accelerometer.Gravity = new(.9f, -1, 0);
        World.Simulate(1);
        Assert.Equal(new(-1, .25f, 0), cameraTransform.LocalPosition, (a, b) => Vector3.Distance(a, b) < .01f);
        Assert.True(cameraTransform.Forward.X > 0);

        Pointers.Press(1, new(10, 10));
        World.Step();
        Accelerometer.Gravity = Accelerometer.Default;
        World.Simulate(1);
        Assert.Equal(-1, cameraTransform.LocalPosition.X, .01f);

        Pointers.Release(1);
        World.Simulate(1);
        Assert.Equal(0, cameraTransform.LocalPosition.X, .01f);
    }
}
