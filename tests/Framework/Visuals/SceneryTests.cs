using Mobbi;
using Mobbi.Effects;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class SceneryTests
{
    const float TileWidth = 15;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    sealed class FakeSceneCheck : Component, IActiveSceneCheck
    {
        public bool IsActiveScene { get; set; } = true;
    }

    /// <summary>
    /// Adds scenery with two parallax layers that scroll to the right, and returns their tiles. Each tile is 15 units wide.
    /// </summary>
    static (ParallaxingElement[] Distant, ParallaxingElement[] Middle) AddScenery(FakeSceneCheck sceneCheck)
    {
        Transform distantLayer = new SceneObject(name: "Distant layer") { Transform = { LocalPosition = new(0, 0, 30) } }.Transform;
        Transform middleLayer = new SceneObject(name: "Middle layer") { Transform = { LocalPosition = new(0, 0, 10) } }.Transform;
        ParallaxingElement[] distantTiles = AddTiles(distantLayer);
        ParallaxingElement[] middleTiles = AddTiles(middleLayer);
        new SceneObject(name: "Scenery").Add<ParallaxingController>(scenery =>
        {
            scenery.direction = ParallaxingController.Direction.Right;
            scenery.activeSceneCheckObject = sceneCheck;
            scenery.elements.DistantBackgroundLayer = distantLayer;
            scenery.elements.DistantBackgroundElements = distantTiles;
            scenery.elements.MidgroundLayer = middleLayer;
            scenery.elements.MidgroundElements = middleTiles;
        });
        return (distantTiles, middleTiles);

        static ParallaxingElement[] AddTiles(Transform layer) =>
            [.. Enumerable.Range(-1, 3).Select(i => layer.Object.AddChild("Tile", new(TileWidth * i, 0, 0)).Add<ParallaxingElement>())];
    }

    [Fact]
    public void Near_scenery_scrolls_faster()
    {
        var (distantTiles, middleTiles) = AddScenery(new SceneObject(name: "Place").Add<FakeSceneCheck>());
        play.Wait(1);
        Assert.Equal([-1.5f * TileWidth, -.5f * TileWidth, .5f * TileWidth], distantTiles.Select(tile => tile.Transform.LocalPosition.X));
        Assert.Equal(1.2f, middleTiles[0].Transform.LocalPosition.X + TileWidth, .05f);
    }

    [Fact]
    public void Tiles_repeat_without_gaps()
    {
        const float HalfRowWidth = 1.5f * TileWidth;
        var (_, tiles) = AddScenery(new SceneObject(name: "Place").Add<FakeSceneCheck>());
        for (int i = 0; i < 100; i++)
        {
            play.Wait(1);
            var positions = tiles.Select(tile => tile.Transform.LocalPosition.X).Order().ToList();
            Assert.Equal(TileWidth, positions[1] - positions[0], .04f);
            Assert.Equal(TileWidth, positions[2] - positions[1], .04f);
            Assert.True(positions[0] >= -HalfRowWidth - .1f);
            Assert.True(positions[2] <= HalfRowWidth + .1f);
        }
    }

    [Fact]
    public void Random_element_of_a_tile_is_sometimes_hidden()
    {
        var (_, tiles) = AddScenery(new SceneObject(name: "Place").Add<FakeSceneCheck>());
        var pebble = new SceneObject(name: "Pebble").Transform;
        tiles[2].randomElements = [pebble];
        play.WaitUntil(() => !pebble.Object.IsActive, timeout: 100);
    }

    [Fact]
    public void Scenery_stops_in_an_inactive_scene_or_at_a_speed_of_0()
    {
        var sceneCheck = new SceneObject(name: "Place").Add<FakeSceneCheck>();
        var (_, tiles) = AddScenery(sceneCheck);
        play.Wait(1);
        var startPosition = tiles[0].Transform.LocalPosition;

        sceneCheck.IsActiveScene = false;
        play.Wait(1);
        Assert.Equal(startPosition, tiles[0].Transform.LocalPosition);

        sceneCheck.IsActiveScene = true;
        ParallaxingSpeed.SceneMultiplier = 0;
        play.Wait(1);
        Assert.Equal(startPosition, tiles[0].Transform.LocalPosition);
    }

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
