using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CameraTests
{
    const float ZoomDistance = 4;

    static readonly Vector3 zoomTarget = new(8, 2, 0);

    readonly CameraEffects rig;
    readonly Transform cameraTransform;

    public CameraTests()
    {
        World.Start();
        var rigObject = new SceneObject(name: "Rig") { Transform = { Position = new(3, 2, -10) } };
        cameraTransform = rigObject.AddChild("Camera").Transform;
        rig = rigObject.Add<CameraEffects>(effects => effects.camTransform = cameraTransform);
    }

    [Fact]
    public void Zoom_moves_the_camera_in_front_of_its_target_without_turning_it()
    {
        ZoomIn();

        Assert.Equal(zoomTarget with { Z = -ZoomDistance }, cameraTransform.Position, (a, b) => Vector3.Distance(a, b) < .2f);
        Assert.Equal(0, cameraTransform.Forward.X, 1e-4f);
    }

    [Fact]
    public void Shake_ends_a_zoom()
    {
        ZoomIn();

        rig.ShakeCamera(2, 1);
        World.Simulate(.1f);

        Assert.Equal(0, cameraTransform.LocalPosition.X);
        Assert.NotEqual(Vector3.Zero, cameraTransform.LocalPosition);
    }

    [Fact]
    public void Camera_is_at_rest_after_a_shake()
    {
        ZoomIn();

        rig.ShakeCamera(2, 1);
        World.Simulate(2.1f);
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

        ZoomIn();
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

    // Moves the camera close to a point for some seconds, and returns when it is there.
    void ZoomIn()
    {
        rig.ZoomFocus(zoomTarget, ZoomDistance, duration: 3);
        World.Simulate(1.5f);
    }

    void AssertAtRest(Vector3 offset = default)
    {
        Assert.Equal(offset, cameraTransform.LocalPosition, (a, b) => Vector3.Distance(a, b) <= .0101f);
        Assert.Equal(Vector3.UnitZ, cameraTransform.Forward, (a, b) => Angle.Between(a, b) < .01f);
    }
}
