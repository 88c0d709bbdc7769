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
        var home = new SceneObject("Rig") { Transform = { Position = new(3, 2, -10) } };
        cameraTransform = home.AddChild("Camera").Transform;
        rig = home.Add<CameraEffects>(effects => effects.camTransform = cameraTransform);
    }

    void AssertAtRest(Vector3 offset = default)
    {
        Assert.Equal(offset, cameraTransform.LocalPosition, (a, b) => Vector3.Distance(a, b) <= .0101f);
        Assert.Equal(forward, cameraTransform.Forward, (a, b) => Angle.Between(a, b) < .01f);
    }

    [Fact]
    public void A_shake_ends_a_look_at_something_and_brings_the_camera_home()
    {
        rig.ZoomFocus(new(8, 2, 0), 4, 3);
        World.Simulate(1.5f);
        // Beside it, not turned to it.
        Assert.Equal(new(8, 2, -4), cameraTransform.Position, (a, b) => Vector3.Distance(a, b) < .2f);
        Assert.Equal(0, cameraTransform.Forward.X, 1e-4f);
        rig.ShakeCamera(2, 1);
        World.Simulate(.1f);
        Assert.True(cameraTransform.LocalPosition is { X: 0 } position && position != Vector3.Zero);
        World.Simulate(2);
        Assert.Equal(Vector3.Zero, cameraTransform.LocalPosition);
        World.Simulate(3);
        AssertAtRest();
    }

    [Fact]
    public void What_is_kept_in_the_picture_stays_there_when_a_look_at_something_is_over()
    {
        var camera = cameraTransform.Object.Add<Camera>();
        World.Simulate(Time.FrameSeconds);
        Vector3 far = new(50, 0, 0);
        Vector3 edge = camera.ClampToView(far, 1);
        Assert.Equal(camera.GetRightEdge(far).X - 1, edge.X, 1e-3f);
        rig.ZoomFocus(new(8, 2, 0), 4, 3);
        World.Simulate(1.5f);
        Assert.NotEqual(edge.X, camera.GetRightEdge(far).X - 1, 1f);
        Assert.Equal(edge, camera.ClampToView(far, 1));
    }

    [Fact]
    public void After_a_look_it_goes_back_to_where_it_rests_now()
    {
        rig.SetCameraOffset(new(0, 1, -2), .5f);
        World.Simulate(.25f);
        Assert.Equal(.5f, cameraTransform.LocalPosition.Y, .1f);
        World.Simulate(.5f);
        rig.ZoomFocus(new(3, 0, 5), 3, 1, .2f);
        World.Simulate(.9f);
        Assert.True(cameraTransform.Forward.Y < -.05f);
        World.Simulate(6);
        AssertAtRest(new(0, 1, -2));
        // Near enough already, it does not move.
        var target = cameraTransform.LocalPosition = new(0, 1.005f, -2);
        rig.ResetCamera();
        World.Simulate(.1f);
        Assert.Equal(target, cameraTransform.LocalPosition);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(.5f, .5f)]
    [InlineData(1.7f, 1)]
    public void It_can_be_put_between_the_rig_and_another_place(float t, float progress)
    {
        var other = new SceneObject("Place") { Transform = { Position = new(5, 2, -10), LocalEulerAngles = new(0, 40, 0) } }.Transform;
        rig.OverrideCameraCoordinates(other, t);
        Assert.Equal((3 + 2 * progress, 40 * progress), (cameraTransform.Position.X, cameraTransform.EulerAngles.Y),
            (a, b) => MathF.Abs(a.Item1 - b.Item1)
            + MathF.Abs(a.Item2 - b.Item2) < .01f);
    }

    [Fact]
    public void A_new_rig_takes_over_and_the_old_one_leaves_it_alone()
    {
        var next = new SceneObject("Next").Add<CameraEffects>(effects => effects.camTransform = cameraTransform);
        rig.Object.DestroyNow();
        Assert.Same(next, CameraEffects.Instance);
        next.Object.DestroyNow();
        Assert.Null(CameraEffects.Instance);
    }

    [Fact]
    public void The_view_sways_with_the_device_unless_a_finger_holds_it()
    {
        var pivot = new SceneObject("Pivot") { Transform = { Position = new(3, 2, 0) } }.Transform;
        rig.Add<CameraGyroEffect>(sway => (sway.camWrapper, sway.camPivot) = (cameraTransform, pivot));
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
