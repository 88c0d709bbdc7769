using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SpinningWheelsTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Wheels_turn_according_to_the_distance_that_the_vehicle_drives()
    {
        const float RadiusForOneTurnPerUnit = 1 / MathF.Tau;
        var car = new SceneObject(name: "Car") { Transform = { LocalEulerAngles = new(0, 90, 0) } };
        var wheel = car.AddChild("Wheel").Transform;
        car.Add<SpinningWheels>(wheels =>
        {
            wheels.wheelTransforms = [wheel];
            wheels.wheelRadius = RadiusForOneTurnPerUnit;
        });

        play.Wait(Time.FrameSeconds);
        car.Transform.Position += new Vector3(.25f, 0, 0);
        play.Wait(Time.FrameSeconds);
        AssertWheelPoints(new(0, -1, 0));

        car.Transform.Position += new Vector3(-.25f, 0, 7);
        play.Wait(Time.FrameSeconds);
        AssertWheelPoints(Vector3.UnitZ);

        void AssertWheelPoints(Vector3 expected) =>
            Assert.Equal(expected, Vector3.Transform(Vector3.UnitZ, wheel.LocalRotation), (a, b) => Vector3.Distance(a, b) < .01f);
    }
}
