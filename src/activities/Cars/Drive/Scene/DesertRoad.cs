using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>
/// Builder for the desert scenery that scrolls past the car: a road with puddles and cactuses, dunes with their inhabitants behind it, and
/// distant mesas.
/// </summary>
sealed class DesertRoad
{
    /// <summary>Width of a scenery tile, in units. The patterns and mesas repeat at this interval.</summary>
    public const float TileWidth = Skyline.RepeatLength / 2;

    readonly Scene scene;

    /// <summary>Mud splashes on the road. Their object is the parent of the front parallax layer.</summary>
    readonly DB_MudSplatter road;

    public DesertRoad(Scene scene, TransitionData data, DB_MudSplatterUI mudSplatterUI)
    {
        this.scene = scene;
        road = scene.Add<DB_MudSplatter>(name: "Road");
        road.mudSplatter = [AddSplash(), AddSplash(), AddSplash()];
        road.mudSplatterUI = mudSplatterUI;
        Scenery = scene.Add<ParallaxingController>(name: "Scenery");
        Scenery.activeSceneCheckObject = data;
        Scenery.SetSpeed(0);
        AddLayers();
    }

    public ParallaxingController Scenery { get; }

    /// <summary>Transform of the scenery tile that is initially on-screen. Its centre is kept free for the roadside stations.</summary>
    public Transform StationGround => Scenery.elements.StageMidgroundElements[1].Transform;

    void AddLayers()
    {
        var layers = Scenery.elements;
        layers.GeneralParallaxMultiplier = .13f;
        layers.ElementSpriteWidth = TileWidth;
        layers.MaxZDepth = 11;
        layers.StageMidgroundLayer = road.Transform;
        layers.StageMidgroundElements = road.Object.AddTiles(TileWidth, AddRoadside);
        // Leaves room for the ostrich to run past in front of the animals.
        layers.MidgroundLayer = scene.Add("Dunes", new(0, 0, 6.4f)).Transform;
        layers.MidgroundElements = layers.MidgroundLayer.Object.AddTiles(TileWidth, AddDunes);
        layers.BackgroundLayer = scene.Add("Mesas", new(0, 0, 8.5f)).Transform;
        layers.BackgroundElements = layers.BackgroundLayer.Object.AddTiles(TileWidth, AddMesas);
    }

    void AddRoadside(ParallaxingElement tile, int index) => new Roadside(scene, road, tile).AddScenery(index);

    void AddDunes(ParallaxingElement tile, int index) => new DesertDunes(scene, tile).AddScenery(index);

    /// <summary>Adds mesas to a tile of the back parallax layer. Two of the tiles also have a balloon.</summary>
    void AddMesas(ParallaxingElement tile, int tileIndex)
    {
        var mesas = Skyline.Mesas(new(0xE08A5C), new(0xD88C90)) with { Width = Skyline.RepeatLength, Height = .85f };
        scene.Add(mesas, parent: tile.Transform);
        if (tileIndex == 0) AddBalloon(tile, x: 3, Palette.Poppy, Palette.Honey, Palette.Milk);
        else if (tileIndex == 1) AddBalloon(tile, x: 5, Palette.Lagoon, Palette.Milk, Palette.Blossom);
    }

    void AddBalloon(ParallaxingElement tile, float x, params Colour[] stripes)
    {
        var balloon = scene.Add(Toy.HotAirBalloon(stripes), new(x, 2.8f, -1), scale: .5f, parent: tile.Transform);
        balloon.AddTapResponse(DriveSounds.Book["burner"], movement: "Bounce");
    }

    ParticleSystem AddSplash()
    {
        var splash = scene.Add(ParticleEffect.Splash, parent: road.Transform).Require<ParticleSystem>();
        splash.StartColourChoices = [ScreenSplat.MudColor, ScreenSplat.MudColor.Mix(Palette.Night, .25f)];
        splash.Size = (.25f, .55f);
        splash.Speed = (4, 8);
        return splash;
    }
}
