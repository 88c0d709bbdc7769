using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class SpinningWheelTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    float angle;
    int completedSpins;

    [Theory]
    [InlineData(RotatingTouchable.Axis.Y, -1, 0, 35)]
    [InlineData(RotatingTouchable.Axis.Y, 1, 0, -35)]
    [InlineData(RotatingTouchable.Axis.X, 0, 1, 35)]
    [InlineData(RotatingTouchable.Axis.X, 0, -1, -35)]
    public void Wheel_turns_with_the_finger_and_continues_to_spin(RotatingTouchable.Axis axis, float x, float y, float expectedAngle)
    {
        AddWheel(axis);
        var finger = play.Touch("Wheel").MoveTo(FlatTestScene.PixelAt(x, y), seconds: .2f);
        Assert.Equal(expectedAngle, angle, 8f);

        float angleBeforeRelease = angle;
        finger.Lift();
        Assert.InRange(GetAngleSinceRelease(), .1f, 20);

        play.Wait(3);
        Assert.Equal(1, completedSpins);
        Assert.True(GetAngleSinceRelease() > 20);

        float GetAngleSinceRelease() => (angle - angleBeforeRelease) * MathF.Sign(expectedAngle);
    }

    [Theory]
    [InlineData(RotatingTouchable.Axis.Y)]
    [InlineData(RotatingTouchable.Axis.X)]
    public void Tapped_wheel_spins_unless_free_rotation_is_disabled(RotatingTouchable.Axis axis)
    {
        // The wheel turns by 5 degrees in the first frame and by 5 / (1 - .95) in total, except for the remainder at the end.
        const int SpinFrames = 76;
        const float SpinDegrees = 98;
        var wheel = AddWheel(axis);
        play.Tap("Wheel").Wait(SpinFrames * Time.FrameSeconds);
        Assert.Equal(SpinDegrees, MathF.Round(angle));
        Assert.Equal(1, completedSpins);

        wheel.allowFreeRotation = false;
        angle = 0;
        play.Tap("Wheel").Wait(1);
        Assert.Equal(0, angle);
        Assert.Equal(1, completedSpins);
    }

    RotatingTouchable AddWheel(RotatingTouchable.Axis axis)
    {
        var wheel = FlatTestScene.AddBox("Wheel").Add<RotatingTouchable>(wheel => wheel.rotationAxis = axis);
        wheel.OnRotate += (_, degrees) => angle += degrees;
        wheel.OnFreeRotationEnd += _ => completedSpins++;
        return wheel;
    }
}
