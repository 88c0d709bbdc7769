using Mobbi;
using Mobbi.Effects;

namespace Toybox.Framework.Tests;

public sealed class SceneryTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Shadow_stays_on_the_ground_and_fades_as_its_caster_rises()
    {
        var caster = new SceneObject(name: "Leo") { Transform = { Position = new(2, 1, 3) } }.Transform;
        var shadow = new SceneObject(name: "Blot") { Transform = { LocalScale = new(2, 1, 1) } };
        var renderer = shadow.Add<SpriteRenderer>();
        shadow.Add<ScaledShadow>(shadow =>
        {
            shadow.refPositionTransform = caster;
            shadow.cutOffHeight = 2;
            shadow.minSize = .5f;
            shadow.maxSize = 1.5f;
            shadow.yPosition = .1f;
        });

        play.Wait(Time.FrameSeconds);
        Assert.Equal(new(2, .1f, 3), shadow.Transform.Position);
        Assert.Equal(.55f, renderer.Properties.GetColour(Surface.Colour).Alpha, .01f);
        Assert.Equal(2 * 1.05f, shadow.Transform.LocalScale.X, .01f);

        caster.Position = new(0, 9, 0);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(0, renderer.Properties.GetColour(Surface.Colour).Alpha);
        Assert.Equal(1, shadow.Transform.LocalScale.X);
    }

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

    [Fact]
    public void Clock_shows_the_time_and_returns_to_it_after_a_spin()
    {
        var now = new DateTime(2026, 1, 1, 15, 30, 0);
        var clockObject = new SceneObject(name: "Clock");
        Transform hourHand = clockObject.AddChild("Hour").Transform;
        Transform minuteHand = clockObject.AddChild("Minute").Transform;
        var clock = clockObject.Add<AnalogClock>(face =>
        {
            face.hourHand = hourHand;
            face.minuteHand = minuteHand;
            face.clock = () => now;
        });

        play.Wait(Time.FrameSeconds);
        AssertAngles(105, 180);

        now += TimeSpan.FromMinutes(1);
        play.Wait(61);
        AssertAngles(105.5f, 186);

        clock.SpinHands();
        play.Wait(.4f);
        Assert.NotEqual(186, minuteHand.LocalEulerAngles.Z, 1f);

        clock.SpinHands();
        now += TimeSpan.FromMinutes(1);
        play.Wait(.7f);
        AssertAngles(106, 192);

        void AssertAngles(float hourAngle, float minuteAngle)
        {
            Assert.Equal(hourAngle, hourHand.LocalEulerAngles.Z, .04f);
            Assert.Equal(minuteAngle, minuteHand.LocalEulerAngles.Z, .04f);
        }
    }

    [Fact]
    public void Object_that_leaves_the_view_is_reported_by_its_root()
    {
        var plane = new SceneObject(name: "Plane");
        var body = plane.AddChild("Body");
        body.Add<SpriteRenderer>().Size = Vector2.One;
        SceneObject? reportedObject = null;
        body.Add<OffCameraHandler>().OnOffCamera += sceneObject => reportedObject = sceneObject;

        play.Wait(Time.FrameSeconds);
        Assert.Null(reportedObject);

        plane.Transform.Position = new(50, 0, 0);
        play.Wait(Time.FrameSeconds);
        Assert.Same(plane, reportedObject);
    }
}
