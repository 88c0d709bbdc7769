using Mobbi;
using Mobbi.Effects;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class DressingTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    sealed class Check : Component, IActiveSceneCheck
    {
        public bool IsActiveScene { get; set; } = true;
    }

    [Fact]
    public void Near_scenery_scrolls_faster_and_comes_round_without_gaps()
    {
        var check = new SceneObject("Place").Add<Check>();
        Transform far = new SceneObject("Far").Transform;
        Transform near = new SceneObject("Near").Transform;
        far.LocalPosition = new(0, 0, 30);
        near.LocalPosition = new(0, 0, 10);
        var pebble = new SceneObject("Pebble").Transform;
        ParallaxingElement[] distant = Tiles(far);
        ParallaxingElement[] middle = Tiles(near);
        middle[2].randomElements = [pebble];
        new SceneObject("Scenery").Add<ParallaxingController>(scenery =>
        {
            scenery.direction = ParallaxingController.Direction.Right;
            scenery.activeSceneCheckObject = check;
            scenery.elements.DistantBackgroundLayer = far;
            scenery.elements.DistantBackgroundElements = distant;
            scenery.elements.MidgroundLayer = near;
            scenery.elements.MidgroundElements = middle;
        });
        play.Wait(1);
        Assert.Equal([-22.5f, -7.5f, 7.5f], distant.Select(tile => tile.Transform.LocalPosition.X));
        Assert.Equal(1.2f, middle[0].Transform.LocalPosition.X + 15, .05f);
        bool wasHidden = false;
        for (int i = 0; i < 100; i++)
        {
            play.Wait(1);
            var places = middle.Select(tile => tile.Transform.LocalPosition.X).Order().ToList();
            Assert.Equal((15, 15), (places[1] - places[0], places[2] - places[1]), (a, b) => MathF.Abs(a.Item1 - b.Item1)
                + MathF.Abs(a.Item2 - b.Item2) < .1f);
            Assert.True(places[0] >= -22.6f && places[2] <= 22.6f);
            wasHidden |= !pebble.Object.IsActive;
        }
        Assert.True(wasHidden);

        var previous = middle[0].Transform.LocalPosition;
        check.IsActiveScene = false;
        play.Wait(1);
        check.IsActiveScene = true;
        ParallaxingSpeed.SceneMultiplier = 0;
        play.Wait(1);
        Assert.Equal(previous, middle[0].Transform.LocalPosition);

        static ParallaxingElement[] Tiles(Transform layer) =>
            [.. Enumerable.Range(0, 3).Select(i => layer.Object.AddChild("Tile", new(15 * i - 15, 0, 0)).Add<ParallaxingElement>())];
    }

    [Fact]
    public void Shadows_stay_on_the_ground_and_fade_as_their_caster_rises()
    {
        var caster = new SceneObject("Leo") { Transform = { Position = new(2, 1, 3) } }.Transform;
        var blot = new SceneObject("Blot") { Transform = { LocalScale = new(2, 1, 1) } };
        var look = blot.Add<SpriteRenderer>();
        blot.Add<ScaledShadow>(shadow => (shadow.refPositionTransform, shadow.cutOffHeight, shadow.minSize, shadow.maxSize,
            shadow.yPosition) = (caster, 2, .5f, 1.5f, .1f));
        play.Wait(Time.FrameSeconds);
        Assert.Equal(new(2, .1f, 3), blot.Transform.Position);
        Assert.Equal(.55f, look.Properties.GetColour(Surface.Colour).Alpha, .01f);
        Assert.Equal(2 * 1.05f, blot.Transform.LocalScale.X, .01f);
        caster.Position = new(0, 9, 0);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(0, look.Properties.GetColour(Surface.Colour).Alpha);
        Assert.Equal(1, blot.Transform.LocalScale.X);
    }

    [Fact]
    public void Wheels_turn_as_far_as_the_vehicle_drives()
    {
        var car = new SceneObject("Car") { Transform = { LocalEulerAngles = new(0, 90, 0) } };
        var wheel = car.AddChild("Wheel").Transform;
        car.Add<SpinningWheels>(wheels => (wheels.wheelTransforms, wheels.wheelRadius) = ([wheel], 1 / MathF.Tau));
        play.Wait(Time.FrameSeconds);
        car.Transform.Position += new Vector3(.25f, 0, 0);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(new(0, -1, 0), Vector3.Transform(Vector3.UnitZ, wheel.LocalRotation), (a, b) => Vector3.Distance(a, b) < .01f);
        car.Transform.Position += new Vector3(-.25f, 0, 7);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(Vector3.UnitZ, Vector3.Transform(Vector3.UnitZ, wheel.LocalRotation), (a, b) => Vector3.Distance(a, b) < .01f);
    }

    [Fact]
    public void A_clock_tells_the_time_and_comes_back_to_it_after_some_fun()
    {
        var now = new DateTime(2026, 1, 1, 15, 30, 0);
        var face = new SceneObject("Clock");
        Transform hour = face.AddChild("Hour").Transform;
        Transform minute = face.AddChild("Minute").Transform;
        var clock = face.Add<AnalogClock>(clock => (clock.hourHand, clock.minuteHand, clock.clock) = (hour, minute, () => now));
        play.Wait(Time.FrameSeconds);
        Shows(105, 180);
        now += TimeSpan.FromMinutes(1);
        play.Wait(61);
        Shows(105.5f, 186);
        clock.SpinHands();
        play.Wait(.4f);
        Assert.NotEqual(186, minute.LocalEulerAngles.Z, 1f);
        clock.SpinHands();
        now += TimeSpan.FromMinutes(1);
        play.Wait(.7f);
        Shows(106, 192);

        void Shows(float hours, float minutes) =>
            Assert.Equal((hours, minutes), (hour.LocalEulerAngles.Z, minute.LocalEulerAngles.Z), (a, b) => MathF.Abs(a.Item1 - b.Item1)
                + MathF.Abs(a.Item2 - b.Item2) < .1f);
    }

    [Fact]
    public void Who_leaves_the_picture_is_reported_with_all_that_it_belongs_to()
    {
        var plane = new SceneObject("Plane");
        var body = plane.AddChild("Body");
        body.Add<SpriteRenderer>().Size = Vector2.One;
        SceneObject? gone = null;
        body.Add<OffCameraHandler>().OnOffCamera += sceneObject => gone = sceneObject;
        play.Wait(Time.FrameSeconds);
        Assert.Null(gone);
        plane.Transform.Position = new(50, 0, 0);
        play.Wait(Time.FrameSeconds);
        Assert.Same(plane, gone);
    }
}
