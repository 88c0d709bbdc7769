using SkiaSharp;
using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>
/// Builder for the desert scenery that scrolls past the car: a road with puddles and cactuses, dunes with their inhabitants behind it, and
/// distant mesas.
/// </summary>
sealed class DesertRoad
{
    /// <summary>Width of a tile of the scrolling scenery, in units. The patterns and mesas repeat after this distance.</summary>
    const float TileWidth = Skyline.RepeatLength / 2;

    const float RoadDepth = 3.4f;

    static readonly Colour sand = new(0xEFB56A);
    static readonly Colour paleSand = new(0xF8D08C);
    static readonly Colour tarmac = new(0x8A7486);
    static readonly Colour rock = new(0xD98A62);

    static readonly Texture[] puddles = [.. new[] { 5, 11, 17 }.Select(DrawPuddle)];

    readonly Scene scene;

    /// <summary>Component for the mud splashes on the road. Its object is the parent of the front parallax layer.</summary>
    readonly DB_MudSplatter road;

    public DesertRoad(Scene scene, TransitionData data, DB_MudSplatterUI lens)
    {
        this.scene = scene;
        road = scene.Add<DB_MudSplatter>(name: "Road");
        road.mudSplatter = [AddSplash(), AddSplash(), AddSplash()];
        road.lens = lens;
        Scenery = scene.Add<ParallaxingController>(name: "Scenery");
        Scenery.activeSceneCheckObject = data;
        Scenery.SetSpeed(0);
        AddLayers();
    }

    public ParallaxingController Scenery { get; }

    /// <summary>Transform of the scenery tile that is on the screen initially. Its centre is kept free for the roadside stations.</summary>
    public Transform StationGround => Scenery.elements.StageMidgroundElements[1].Transform;

    void AddLayers()
    {
        var layers = Scenery.elements;
        layers.GeneralParallaxMultiplier = .13f;
        layers.ElementSpriteWidth = TileWidth;
        layers.MaxZDepth = 11;
        layers.StageMidgroundLayer = road.Transform;
        layers.StageMidgroundElements = road.Object.AddTiles(TileWidth, AddRoadside);
        layers.MidgroundLayer = scene.Add("Dunes", new(0, 0, 5.6f)).Transform;
        layers.MidgroundElements = layers.MidgroundLayer.Object.AddTiles(TileWidth, AddDunesWithTravellers);
        layers.BackgroundLayer = scene.Add("Mesas", new(0, 0, 8.5f)).Transform;
        layers.BackgroundElements = layers.BackgroundLayer.Object.AddTiles(TileWidth, AddMesas);
    }

    /// <summary>Adds the road, roadside plants and rocks, and a puddle to a tile of the front parallax layer.</summary>
    void AddRoadside(ParallaxingElement tile, int tileIndex)
    {
        var ground = new FloorPanel(Pattern.Strewn(sand, paleSand))
        {
            Width = Skyline.RepeatLength, FrontZ = -12, BackZ = 17, IsSolid = false,
        };
        scene.Add(ground, parent: tile.Transform);
        tile.Object.AddModel("Tarmac", BackdropParts.CreateModel(DrawTarmac))
            .Add<BoxCollider>(static box => box.Size = new(TileWidth, .08f, RoadDepth));
        AddRoadsideProps(tile, tileIndex);
    }

    static void DrawTarmac(MeshBuilder mesh)
    {
        mesh.Paint = tarmac.WithGloss(.15f);
        // The tarmac is almost flat, so that no edge is visible between two tiles.
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            mesh.AddExtruded(Symbols.CreateRectangle(mesh, TileWidth + .2f, RoadDepth, cornerRadius: .03f, -RoadDepth / 2), thickness: .08f,
                edgeRadius: .03f);
        // Dashed line along the edge.
        mesh.Paint = Palette.Milk.WithGloss(.15f);
        for (float x = 1 - TileWidth / 2; x < TileWidth / 2; x += 2)
            using (mesh.PushTransform(x, .04f, -1.3f)) mesh.AddBox(new(1, .02f, .12f), edgeRadius: .01f, steps: 1);
    }

    void AddRoadsideProps(ParallaxingElement tile, int tileIndex)
    {
        switch (tileIndex)
        {
            case 0:
                AddCactus(Toy.Cactus(Palette.Blossom), x: -7, z: 3.6f, scale: 1.15f);
                AddCactus(Toy.BallCactus(), x: -5.8f, z: 2.6f, scale: 1.2f);
                AddRock(Toy.Boulder(rock, kind: 1), x: 2, z: 3.4f, scale: 1.3f);
                AddCactus(Toy.Cactus(Palette.Honey, arms: 1), x: 5, z: 3.4f, scale: 1.2f);
                AddCactus(Toy.BallCactus(Palette.Honey), x: 8, z: -2.3f, scale: .8f);
                AddRock(Toy.Boulder(rock), x: -1, z: -2.4f, scale: .5f);
                AddPuddle(x: 4);
                break;
            // The tile with the roadside stations, which has no puddle.
            case 1:
                AddCactus(Toy.Cactus(Palette.Poppy), x: -9.5f, z: 3.4f, scale: 1.2f);
                AddRock(Toy.Boulder(rock, kind: 2), x: -7.5f, z: 3, scale: .9f);
                AddCactus(Toy.Cactus(Palette.Blossom), x: 9, z: 3.4f, scale: 1.1f);
                AddCactus(Toy.BallCactus(), x: 7.8f, z: 2.5f, scale: 1);
                AddCactus(Toy.BallCactus(Palette.Blossom), x: -4.6f, z: -2.4f, scale: .7f);
                AddRock(Toy.Boulder(rock, kind: 1), x: 10.5f, z: -2.4f, scale: .5f);
                break;
            default:
                AddRock(Toy.Boulder(rock), x: -8, z: 3.4f, scale: 1.5f);
                AddCactus(Toy.BallCactus(Palette.Honey), x: -6.2f, z: 2.7f, scale: 1.1f);
                AddCactus(Toy.Cactus(Palette.Blossom, arms: 3), x: 0, z: 3.4f, scale: 1.25f);
                AddCactus(Toy.Cactus(Palette.Honey, arms: 1), x: 1.7f, z: 3.1f, scale: .9f);
                AddRock(Toy.Boulder(rock, kind: 2), x: 7, z: 3.4f, scale: 1);
                AddCactus(Toy.BallCactus(), x: 3, z: -2.35f, scale: .75f);
                AddPuddle(x: -4);
                break;
        }

        void AddPuddle(float x) => tile.AddOptional(CreatePuddle(new(x, .05f, -.2f)));

        void AddCactus(Toy cactus, float x, float z, float scale) => AddProp(cactus, sound: "bounce", x, z, scale);

        void AddRock(Toy boulder, float x, float z, float scale) => AddProp(boulder, sound: "boulder", x, z, scale);

        void AddProp(Toy toy, string sound, float x, float z, float scale)
        {
            // The rotation seems random, but is always the same.
            var prop = scene.Add(toy, new(x, 0, z), yaw: x * 37 % 40, scale);
            prop.AddTapResponse(sound);
            tile.AddOptional(prop);
        }
    }

    /// <summary>
    /// Adds dunes, animals and people to a tile of the middle parallax layer. They move slowly enough for small children to tap them.
    /// </summary>
    void AddDunesWithTravellers(ParallaxingElement tile, int tileIndex)
    {
        AddDunes(tile);
        AddTravellersAndAnimals(tile, tileIndex);
    }

    void AddDunes(ParallaxingElement tile)
    {
        foreach (var (x, z, width) in new[] { (-9f, 0f, 12f), (-2.5f, .7f, 9f), (3f, 0f, 13f), (9.5f, .5f, 10f) })
            scene.Add(Toy.Dune(width, sand.Mix(paleSand, .5f)), new(x, -.1f, z), parent: tile.Transform);
    }

    void AddTravellersAndAnimals(ParallaxingElement tile, int tileIndex)
    {
        switch (tileIndex)
        {
            case 0:
                AddTappable(Toy.CamperVan(), new(-1, 0, -.3f), yaw: 70, scale: 1, sound: "car_engine_horn_01");
                AddTappable(Toy.Person(Characters.Camper), new(2.2f, 0, -1.2f), yaw: 200, scale: 1.1f, sound: "vo_character_laugh");
                AddAnimal("tortoise", new(8, 0, -1.2f), yaw: 240, scale: 1.6f);
                break;
            case 1:
                AddAnimal("camel", new(-5.6f, 0, -1.1f), yaw: 130, scale: 1.6f);
                AddAnimal("camel", new(-3.5f, 0, -1.4f), yaw: 215, scale: 1);
                AddAnimal("snake", new(9, 0, -1.3f), yaw: 200, scale: 1.6f);
                break;
            default:
                AddAnimal("meerkat", new(-12.6f, 0, -1), yaw: 205, scale: 1.6f);
                AddAnimal("meerkat", new(-11.9f, 0, -1.7f), yaw: 190, scale: .9f);
                AddAnimal("meerkat", new(-11, 0, -1.2f), yaw: 235, scale: 1.5f);
                AddAnimal("rabbit", new(-4, 0, -1.4f), yaw: 150, scale: 1.3f);
                AddAnimal("rabbit", new(-2.6f, 0, -1.1f), yaw: 225, scale: 1.1f);
                AddAnimal("donkey", new(6, 0, -1), yaw: 215, scale: 1.5f);
                break;
        }

        void AddAnimal(string species, Vector3 position, float yaw, float scale) =>
            AddTappable(Toy.Animal(species), position, yaw, scale, $"vo_{species}");

        void AddTappable(Toy toy, Vector3 position, float yaw, float scale, string sound) =>
            scene.Add(toy, position, yaw, scale, tile.Transform).AddTapResponse(sound);
    }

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

    SceneObject CreatePuddle(Vector3 position)
    {
        var puddle = scene.Add<DB_MudPuddle>(position);
        puddle.mudSplatter = road;
        puddle.mudSprites = puddles;
        puddle.mudPuddleSprite = puddle.Object.AddChild("Mud", angles: new(90, 0, 0)).Add<SpriteRenderer>();
        puddle.mudPuddleSprite.Size = new(2.6f, 1.5f);
        puddle.Add<BoxCollider>(static trigger =>
        {
            trigger.Size = new(.8f, 1, 1);
            trigger.IsTrigger = true;
        });
        return puddle.Object;
    }

    ParticleSystem AddSplash()
    {
        var splash = scene.Add(ParticleEffect.Splash, parent: road.Transform).Require<ParticleSystem>();
        splash.StartColourChoices = [ScreenSplat.MudColor, ScreenSplat.MudColor.Mix(Palette.Night, .25f)];
        splash.Size = (.25f, .55f);
        splash.Speed = (4, 8);
        return splash;
    }

    /// <summary>Draws a puddle with a random outline: an oval with smaller ovals around it, and a lighter area inside.</summary>
    static Texture DrawPuddle(int seed) => Texture.FromDrawing(width: 256, height: 144, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        DrawArea(ScreenSplat.MudColor, inset: 0);
        DrawArea(ScreenSplat.MudColor.Mix(Palette.Straw, .3f), inset: 9);

        // Draws an area of the puddle: the outer area or the lighter one inside. The seed is always the same, so that both areas have the
        // same outline.
        void DrawArea(Colour colour, float inset)
        {
            const int Bumps = 9;
            var random = new Random(seed);
            paint.Color = new(colour.Red, colour.Green, colour.Blue);
            canvas.DrawOval(128, 72, 86 - inset, 44 - inset, paint);
            for (int i = 0; i < Bumps; i++)
            {
                float angle = (i + random.NextSingle() * .6f) * MathF.Tau / Bumps;
                float size = 18 + 16 * random.NextSingle();
                canvas.DrawOval(128 + 82 * MathF.Cos(angle), 72 + 38 * MathF.Sin(angle), size - inset, size * .7f - inset, paint);
            }
        }
    });
}
