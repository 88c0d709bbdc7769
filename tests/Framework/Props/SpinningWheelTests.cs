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
    public void Wheel_turns_with_the_finger(RotatingTouchable.Axis axis, float x, float y, float expectedAngle)
    {
        AddWheel(axis);

        play.Touch("Wheel").MoveTo(FlatTestScene.PixelAt(x, y), seconds: .2f);

        Assert.Equal(expectedAngle, angle, 8f);
    }

    [Theory]
    [InlineData(RotatingTouchable.Axis.Y, -1, 0, 1)]
    [InlineData(RotatingTouchable.Axis.Y, 1, 0, -1)]
    [InlineData(RotatingTouchable.Axis.X, 0, 1, 1)]
    [InlineData(RotatingTouchable.Axis.X, 0, -1, -1)]
    public void Released_wheel_continues_to_spin_in_the_same_direction(RotatingTouchable.Axis axis, float x, float y, int direction)
    {
        AddWheel(axis);
        var finger = play.Touch("Wheel").MoveTo(FlatTestScene.PixelAt(x, y), seconds: .2f);
        angle = 0;

        finger.Lift();
        Assert.InRange(direction * angle, .1f, 20);

        play.Wait(3);
        Assert.Equal(1, completedSpins);
        Assert.True(direction * angle > 20);
    }

    [Theory]
    [InlineData(RotatingTouchable.Axis.Y)]
    [InlineData(RotatingTouchable.Axis.X)]
    public void Tapped_wheel_spins(RotatingTouchable.Axis axis)
    {
        // The wheel turns by 5 degrees in the first frame and by 5 / (1 - .95) in total, except for the remainder at the end.
        const int SpinFrames = 76;
        const float SpinDegrees = 98;
        AddWheel(axis);

        play.Tap("Wheel").Wait(SpinFrames * Time.FrameSeconds);

        Assert.Equal(SpinDegrees, MathF.Round(angle));
        Assert.Equal(1, completedSpins);
    }

    [Theory]
    [InlineData(RotatingTouchable.Axis.Y)]
    [InlineData(RotatingTouchable.Axis.X)]
    public void Tapped_wheel_stays_if_free_rotation_is_disabled(RotatingTouchable.Axis axis)
    {
        AddWheel(axis).allowFreeRotation = false;

        play.Tap("Wheel").Wait(1);

        Assert.Equal(0, angle);
        Assert.Equal(0, completedSpins);
    }

    RotatingTouchable AddWheel(RotatingTouchable.Axis axis)
    {
        var wheel = FlatTestScene.AddBox("Wheel").Add<RotatingTouchable>(wheel => wheel.rotationAxis = axis);
        wheel.OnRotate += (_, degrees) => angle += degrees;
        wheel.OnFreeRotationEnd += _ => completedSpins++;
        return wheel;
    }
}
