using SkiaSharp;
using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>
/// Scenery that scrolls past the car: a road with puddles and cactuses, dunes with their inhabitants behind it, and distant mesas.
/// </summary>
sealed class DesertRoad
{
    /// <summary>Width of a scenery tile, in units. The patterns and mesas repeat after this distance.</summary>
    const float TileWidth = Skyline.RepeatLength / 2;

    const float RoadDepth = 3.4f;

    static readonly Colour sand = new(0xEFB56A);
    static readonly Colour paleSand = new(0xF8D08C);
    static readonly Colour tarmac = new(0x8A7486);
    static readonly Colour rock = new(0xD98A62);

    static readonly Texture[] puddles = [.. new[] { 5, 11, 17 }.Select(DrawPuddle)];

    readonly Scene scene;

    /// <summary>Surface of the road, which is the parent of the front layer.</summary>
    readonly DB_MudSplatter mud;

    public DesertRoad(Scene scene, TransitionData data, DB_MudSplatterUI lens)
    {
        this.scene = scene;
        mud = scene.Add<DB_MudSplatter>(name: "Road");
        mud.mudSplatter = [AddSplash(), AddSplash(), AddSplash()];
        mud.lens = lens;
        Scenery = scene.Add<ParallaxingController>(name: "Scenery");
        Scenery.activeSceneCheckObject = data;
        Scenery.SetSpeed(0);
        var layers = Scenery.elements;
        layers.GeneralParallaxMultiplier = .13f;
        layers.ElementSpriteWidth = TileWidth;
        layers.MaxZDepth = 11;
        layers.StageMidgroundLayer = mud.Transform;
        layers.StageMidgroundElements = mud.Object.AddTiles(TileWidth, AddRoadside);
        layers.MidgroundLayer = scene.Add("Dunes", new(0, 0, 5.6f)).Transform;
        layers.MidgroundElements = layers.MidgroundLayer.Object.AddTiles(TileWidth, AddDunes);
        layers.BackgroundLayer = scene.Add("Mesas", new(0, 0, 8.5f)).Transform;
        layers.BackgroundElements = layers.BackgroundLayer.Object.AddTiles(TileWidth, (tile, number) =>
        {
            scene.Add(Skyline.Mesas(new(0xE08A5C), new(0xD88C90)) with { Width = Skyline.RepeatLength, Height = .85f },
                parent: tile.Transform);
            if (number < 2) AddBalloon(tile, number);
        });
    }

    public ParallaxingController Scenery { get; }

    /// <summary>Tile that is on the screen initially. Its centre is kept free for the stations.</summary>
    public Transform StationGround => Scenery.elements.StageMidgroundElements[1].Transform;

    /// <summary>Fills a tile of the front layer with road, roadside plants and rocks, and a puddle.</summary>
    void AddRoadside(ParallaxingElement tile, int number)
    {
        var parent = tile.Transform;
        scene.Add(new FloorPanel(Pattern.Strewn(sand, paleSand)) { Width = Skyline.RepeatLength, FrontZ = -12, BackZ = 17,
            IsSolid = false },
            parent: parent);
        parent.Object.AddModel("Tarmac", BackdropParts.CreateModel(static mesh =>
        {
            mesh.Paint = tarmac.WithGloss(.15f);
            // The tarmac is almost flat, so that no edge is visible between two tiles.
            using (mesh.PushTransform(Vector3.Zero, pitch: 90))
                mesh.AddExtruded(Symbols.CreateBox(mesh, TileWidth + .2f, RoadDepth, round: .03f, -RoadDepth / 2), .08f, .03f);
            mesh.Paint = Palette.Milk.WithGloss(.15f);
            for (float x = 1 - TileWidth / 2; x < TileWidth / 2; x += 2)
                using (mesh.PushTransform(x, .04f, -1.3f)) mesh.AddBox(new(1, .02f, .12f), .01f, steps: 1);
        })).Add<BoxCollider>(static road => road.Size = new(TileWidth, .08f, RoadDepth));

        const string CactusSound = "bounce";
        const string RockSound = "boulder";
        (Toy Toy, string Sound, float X, float Z, float Size)[] props = number switch
        {
            0 =>
            [
                (Toy.Cactus(Palette.Blossom), CactusSound, -7, 3.6f, 1.15f), (Toy.BallCactus(), CactusSound, -5.8f, 2.6f, 1.2f),
                (Toy.Boulder(rock, kind: 1), RockSound, 2, 3.4f, 1.3f), (Toy.Cactus(Palette.Honey, arms: 1), CactusSound, 5, 3.4f, 1.2f),
                (Toy.BallCactus(Palette.Honey), CactusSound, 8, -2.3f, .8f), (Toy.Boulder(rock), RockSound, -1, -2.4f, .5f),
            ],
            1 =>
            [
                (Toy.Cactus(Palette.Poppy), CactusSound, -9.5f, 3.4f, 1.2f), (Toy.Boulder(rock, kind: 2), RockSound, -7.5f, 3, .9f),
                (Toy.Cactus(Palette.Blossom), CactusSound, 9, 3.4f, 1.1f), (Toy.BallCactus(), CactusSound, 7.8f, 2.5f, 1),
                (Toy.BallCactus(Palette.Blossom), CactusSound, -4.6f, -2.4f, .7f),
                (Toy.Boulder(rock, kind: 1), RockSound, 10.5f, -2.4f, .5f),
            ],
            _ =>
            [
                (Toy.Boulder(rock), RockSound, -8, 3.4f, 1.5f), (Toy.BallCactus(Palette.Honey), CactusSound, -6.2f, 2.7f, 1.1f),
                (Toy.Cactus(Palette.Blossom, arms: 3), CactusSound, 0, 3.4f, 1.25f),
                (Toy.Cactus(Palette.Honey, arms: 1), CactusSound, 1.7f, 3.1f, .9f),
                (Toy.Boulder(rock, kind: 2), RockSound, 7, 3.4f, 1), (Toy.BallCactus(), CactusSound, 3, -2.35f, .75f),
            ],
        };
        foreach (var (toy, sound, x, z, size) in props)
        {
            var prop = scene.Add(toy, new(x, 0, z), x * 37 % 40, size);
            prop.AddTapResponse(sound);
            tile.AddOptional(prop);
        }
        // The tile with the stations has no puddle.
        if (number != 1) tile.AddOptional(AddPuddle(new(number == 0 ? 4 : -4, .05f, -.2f)));
    }

    /// <summary>
    /// Fills a tile of the middle layer with dunes, animals and people. They move slowly enough for small children to tap them.
    /// </summary>
    void AddDunes(ParallaxingElement tile, int number)
    {
        foreach (var (x, z, width) in new[] { (-9f, 0f, 12f), (-2.5f, .7f, 9f), (3f, 0f, 13f), (9.5f, .5f, 10f) })
            scene.Add(Toy.Dune(width, sand.Mix(paleSand, .5f)), new(x, -.1f, z), parent: tile.Transform);
        switch (number)
        {
            case 0:
                scene.Add(Toy.CamperVan(), new(-1, 0, -.3f), yaw: 70, scale: 1, tile.Transform).AddTapResponse("car_engine_horn_01");
                scene.Add(Toy.Person(Characters.Camper), new(2.2f, 0, -1.2f), yaw: 200, scale: 1.1f, tile.Transform)
                    .AddTapResponse("vo_character_laugh");
                AddAnimal("tortoise", new(8, 0, -1.2f), 240, 1.6f);
                break;
            case 1:
                AddAnimal("camel", new(-5.6f, 0, -1.1f), 130, 1.6f);
                AddAnimal("camel", new(-3.5f, 0, -1.4f), 215, 1);
                AddAnimal("snake", new(9, 0, -1.3f), 200, 1.6f);
                break;
            default:
                AddAnimal("meerkat", new(-12.6f, 0, -1), 205, 1.6f);
                AddAnimal("meerkat", new(-11.9f, 0, -1.7f), 190, .9f);
                AddAnimal("meerkat", new(-11, 0, -1.2f), 235, 1.5f);
                AddAnimal("rabbit", new(-4, 0, -1.4f), 150, 1.3f);
                AddAnimal("rabbit", new(-2.6f, 0, -1.1f), 225, 1.1f);
                AddAnimal("donkey", new(6, 0, -1), 215, 1.5f);
                break;
        }

        void AddAnimal(string species, Vector3 position, float yaw, float size) =>
            scene.Add(Toy.Animal(species), position, yaw, size, tile.Transform).AddTapResponse($"vo_{species}");
    }

    void AddBalloon(ParallaxingElement tile, int number)
    {
        Colour[] stripes = number == 0 ? [Palette.Poppy, Palette.Honey, Palette.Milk] : [Palette.Lagoon, Palette.Milk, Palette.Blossom];
        var balloon = scene.Add(Toy.HotAirBalloon(stripes), new(number == 0 ? 3 : 5, 2.8f, -1), scale: .5f, parent: tile.Transform);
        balloon.AddTapResponse(DriveSounds.Book["burner"], "Bounce");
    }

    SceneObject AddPuddle(Vector3 position)
    {
        var puddle = scene.Add<DB_MudPuddle>(position);
        puddle.mudSplatter = mud;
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
        var splash = scene.Add(ParticleEffect.Splash, parent: mud.Transform).Require<ParticleSystem>();
        splash.StartColours = [ScreenSplat.MudColor, ScreenSplat.MudColor.Mix(Palette.Night, .25f)];
        splash.Size = (.25f, .55f);
        splash.Speed = (4, 8);
        return splash;
    }

    /// <summary>Draws a puddle with a random outline: an oval with smaller ovals around it, and a lighter area inside.</summary>
    static Texture DrawPuddle(int seed) => Texture.FromDrawing(256, 144, canvas =>
    {
        const int Bumps = 9;
        var random = new Random(seed);
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (colour, inset) in new[] { (ScreenSplat.MudColor, 0f), (ScreenSplat.MudColor.Mix(Palette.Straw, .3f), 9) })
        {
            paint.Color = new(colour.Red, colour.Green, colour.Blue);
            // Both areas have the same outline.
            random = new(seed);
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
