using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class SpinningWheelTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Theory]
    [InlineData(RotatingTouchable.Axis.Y, -1, 0, 1)]
    [InlineData(RotatingTouchable.Axis.Y, 1, 0, -1)]
    [InlineData(RotatingTouchable.Axis.X, 0, 1, 1)]
    [InlineData(RotatingTouchable.Axis.X, 0, -1, -1)]
    public void Wheel_turns_with_the_finger_and_continues_to_spin(RotatingTouchable.Axis axis, float x, float y, int direction)
    {
        var wheel = FlatTestScene.AddBox("Wheel").Add<RotatingTouchable>(wheel => wheel.rotationAxis = axis);
        float angle = 0;
        int completedSpins = 0;
        wheel.OnRotate += (_, degrees) => angle += direction * degrees;
        wheel.OnFreeRotationEnd += _ => completedSpins++;

        var finger = play.Touch("Wheel").MoveTo(FlatTestScene.PixelAt(x, y), seconds: .2f);
        Assert.Equal(35, angle, 8f);

        float angleBeforeRelease = angle;
        finger.Lift();
        Assert.InRange(angle - angleBeforeRelease, .1f, 20);

        play.Wait(3);
        Assert.Equal(1, completedSpins);
        Assert.True(angle > angleBeforeRelease + 20);
    }

    [Theory]
    [InlineData(RotatingTouchable.Axis.Y)]
    [InlineData(RotatingTouchable.Axis.X)]
    public void Tapped_wheel_spins_unless_free_rotation_is_disabled(RotatingTouchable.Axis axis)
    {
        var wheel = FlatTestScene.AddBox("Wheel").Add<RotatingTouchable>(wheel => wheel.rotationAxis = axis);
        float angle = 0;
        int completedSpins = 0;
        wheel.OnRotate += (_, degrees) => angle += degrees;
        wheel.OnFreeRotationEnd += _ => completedSpins++;

        // A tap turns the wheel by 5 degrees in the first frame and by 5 / (1 - .95) in total, except for the remainder at the end.
        play.Tap("Wheel").Wait(76 * Time.FrameSeconds);
        Assert.Equal(98, MathF.Round(angle));
        Assert.Equal(1, completedSpins);

        wheel.allowFreeRotation = false;
        angle = 0;
        play.Tap("Wheel").Wait(1);
        Assert.Equal(0, angle);
        Assert.Equal(1, completedSpins);
    }
}
