using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the wobble animation of menu buttons, which prompts the player to build.</summary>
public sealed class ButtonWobbleTests : BrickMenuFixture
{
    // Duration of each measurement of a button's tilt, in seconds.
    const float MeasuringSeconds = .5f;

    // Tolerance for the start time of a wobble, in seconds.
    const float Tolerance = .05f;

    readonly WobbleController wobble;

    public ButtonWobbleTests()
    {
        wobble = new SceneObject(name: "Wobble").Add<WobbleController>(static controller => controller.wobbleChance = 1);
        wobble.AddElement(button);
    }

    [Fact]
    public void Buttons_wobble_after_the_arrival_in_the_scene()
    {
        wobble.OnTransitionComplete();

        Assert.InRange(MeasureMaxTilt(MeasuringSeconds), 8, 18);
    }

    [Fact]
    public void Buttons_wobble_again_after_the_delay()
    {
        StartDelay();

        Assert.Equal(0, MeasureMaxTilt(wobble.delayInSeconds - Tolerance));
        Assert.InRange(MeasureMaxTilt(MeasuringSeconds), 8, 18);
    }

    [Fact]
    public void Buttons_stand_still_after_the_player_has_built_something()
    {
        StartDelay();
        Play.Wait(wobble.delayInSeconds + MeasuringSeconds);

        for (int i = 0; i < 4; i++) yard.AddToBuilding($"{i}", BrickGrid.FirstColumn + i, BrickGrid.FirstRow);
        Play.Wait(MeasuringSeconds);

        Assert.Equal(0, MeasureMaxTilt(wobble.delayInSeconds));
    }

    // Waits until the first wobble has ended, and then starts the delay before the next one.
    void StartDelay()
    {
        wobble.OnTransitionComplete();
        Play.Wait(5);
        wobble.WobbleDelay();
    }

    /// <summary>Returns the maximum tilt of a button over a number of seconds, in degrees.</summary>
    float MeasureMaxTilt(float seconds)
    {
        float maxTilt = 0;
        for (float elapsed = 0; elapsed < seconds - Time.FrameSeconds / 2; elapsed += Time.FrameSeconds)
        {
            Play.Wait(Time.FrameSeconds);
            float tilt = MathF.Abs(GeometryClasses.SignedAngle(button.Transform.LocalEulerAngles.Z));
            maxTilt = MathF.Max(maxTilt, tilt);
        }
        return maxTilt;
    }
}
