using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the gyro effect, which makes the camera sway when the player tilts the device.</summary>
public sealed class CameraSwayTests
{
    static readonly Vector3 tilted = new(.9f, -1, 0);
    static readonly Vector3 tiltedPosition = new(-1, .25f, 0);

    readonly Transform camera;

    public CameraSwayTests()
    {
        World.Start();
        var rig = new SceneObject(name: "Rig") { Transform = { Position = new(3, 2, -10) } };
        camera = rig.AddChild("Camera").Transform;
        var pivot = new SceneObject(name: "Pivot") { Transform = { Position = new(3, 2, 0) } }.Transform;
        rig.Add<CameraEffects>(effects => effects.camTransform = camera);
        rig.Add<CameraGyroEffect>(gyro =>
        {
            gyro.camWrapper = camera;
            gyro.camPivot = pivot;
        });
        World.Simulate(.5f);
    }

    [Fact]
    public void Camera_is_at_rest_while_the_device_is_upright()
    {
        Assert.Equal(Vector3.Zero, camera.LocalPosition, (a, b) => Vector3.Distance(a, b) < .01f);
        Assert.Equal(Vector3.UnitZ, camera.Forward, (a, b) => Angle.Between(a, b) < .01f);
    }

    [Fact]
    public void View_sways_with_the_device()
    {
        Tilt(tilted);
        Assert.Equal(tiltedPosition, camera.LocalPosition, (a, b) => Vector3.Distance(a, b) < .01f);
        Assert.True(camera.Forward.X > 0);

        Tilt(Accelerometer.Default);
        Assert.Equal(0, camera.LocalPosition.X, .01f);
    }

    [Fact]
    public void View_does_not_sway_while_a_finger_touches_the_screen()
    {
        Tilt(tilted);
        Pointers.Press(1, new(10, 10));
        World.Step();

        Tilt(Accelerometer.Default);
        Assert.Equal(tiltedPosition.X, camera.LocalPosition.X, .01f);

        Pointers.Release(1);
        World.Simulate(1);
        Assert.Equal(0, camera.LocalPosition.X, .01f);
    }

    static void Tilt(Vector3 gravity)
    {
        Accelerometer.Gravity = gravity;
        World.Simulate(1);
    }
}
