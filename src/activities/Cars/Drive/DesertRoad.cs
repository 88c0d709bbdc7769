using SkiaSharp;
using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>
/// The scenery that scrolls by: a road with puddles and cactuses, dunes behind it where somebody is always at home, and mesas far away.
/// </summary>
sealed class DesertRoad
{
    /// <summary>The width of a tile: patterns and mesas repeat after it.</summary>
    const float TileWidth = Skyline.RepeatLength / 2;

    const float RoadDepth = 3.4f;

    static readonly Colour sand = new(0xEFB56A);
    static readonly Colour paleSand = new(0xF8D08C);
    static readonly Colour tarmac = new(0x8A7486);
    static readonly Colour rock = new(0xD98A62);

    static readonly Texture[] puddles = [.. new[] { 5, 11, 17 }.Select(DrawPuddle)];

    readonly Scene scene;
    readonly DB_MudSplatter mud;

    public DesertRoad(Scene scene, TransitionData data, DB_MudSplatterUI lens)
    {
        this.scene = scene;
        mud = scene.Add<DB_MudSplatter>(name: "Road");
        mud.mudSplatter = [Splash(), Splash(), Splash()];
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
        layers.MidgroundElements = layers.MidgroundLayer.Object.AddTiles(TileWidth, Populate);
        layers.BackgroundLayer = scene.Add("Mesas", new(0, 0, 8.5f)).Transform;
        layers.BackgroundElements = layers.BackgroundLayer.Object.AddTiles(TileWidth, (tile, number) =>
        {
            scene.Add(Skyline.Mesas(new(0xE08A5C), new(0xD88C90)) with { Width = Skyline.RepeatLength, Height = .85f },
                parent: tile.Transform);
            if (number < 2) Float(tile, number);
        });
    }

    public ParallaxingController Scenery { get; }

    /// <summary>The stretch that is in the picture at first. Its middle is free for stations.</summary>
    public Transform StationGround => Scenery.elements.StageMidgroundElements[1].Transform;

    void AddRoadside(ParallaxingElement tile, int number)
    {
        var parent = tile.Transform;
        scene.Add(new FloorPanel(Pattern.Strewn(sand, paleSand)) { Width = Skyline.RepeatLength, FrontZ = -12, Back = 17, IsSolid = false },
            parent: parent);
        parent.Object.Show("Tarmac", BackdropParts.Draw(static mesh =>
        {
            mesh.Paint = tarmac.Shine(.15f);
            // Quite flat, so that light does not break where two tiles meet.
            using (mesh.At(Vector3.Zero, pitch: 90))
                mesh.Extrude(Symbols.Box(mesh, TileWidth + .2f, RoadDepth, .03f, -RoadDepth / 2), .08f, .03f);
            mesh.Paint = Palette.Milk.Shine(.15f);
            for (float x = 1 - TileWidth / 2; x < TileWidth / 2; x += 2)
                using (mesh.At(x, .04f, -1.3f)) mesh.AddBox(new(1, .02f, .12f), .01f, 1);
        })).Add<BoxCollider>(static road => road.Size = new(TileWidth, .08f, RoadDepth));

        const string Prick = "bounce", Knock = "boulder";
        (Toy Toy, string Sound, float X, float Z, float Size)[] sights = number switch
        {
            0 =>
            [
                (Toy.Cactus(Palette.Blossom), Prick, -7, 3.6f, 1.15f), (Toy.BallCactus(), Prick, -5.8f, 2.6f, 1.2f),
                (Toy.Boulder(rock, 1), Knock, 2, 3.4f, 1.3f), (Toy.Cactus(Palette.Honey, 1), Prick, 5, 3.4f, 1.2f),
                (Toy.BallCactus(Palette.Honey), Prick, 8, -2.3f, .8f), (Toy.Boulder(rock), Knock, -1, -2.4f, .5f),
            ],
            1 =>
            [
                (Toy.Cactus(Palette.Poppy), Prick, -9.5f, 3.4f, 1.2f), (Toy.Boulder(rock, 2), Knock, -7.5f, 3, .9f),
                (Toy.Cactus(Palette.Blossom), Prick, 9, 3.4f, 1.1f), (Toy.BallCactus(), Prick, 7.8f, 2.5f, 1),
                (Toy.BallCactus(Palette.Blossom), Prick, -4.6f, -2.4f, .7f), (Toy.Boulder(rock, 1), Knock, 10.5f, -2.4f, .5f),
            ],
            _ =>
            [
                (Toy.Boulder(rock), Knock, -8, 3.4f, 1.5f), (Toy.BallCactus(Palette.Honey), Prick, -6.2f, 2.7f, 1.1f),
                (Toy.Cactus(Palette.Blossom, 3), Prick, 0, 3.4f, 1.25f), (Toy.Cactus(Palette.Honey, 1), Prick, 1.7f, 3.1f, .9f),
                (Toy.Boulder(rock, 2), Knock, 7, 3.4f, 1), (Toy.BallCactus(), Prick, 3, -2.35f, .75f),
            ],
        };
        foreach (var (toy, sound, x, z, size) in sights)
        {
            var sight = scene.Add(toy, new(x, 0, z), x * 37 % 40, size);
            sight.WithTapResponse(sound);
            tile.AddOptional(sight);
        }
        if (number != 1) tile.AddOptional(AddPuddle(new(number == 0 ? 4 : -4, .05f, -.2f)));
    }

    /// <summary>Dunes, and who lives there. Things go by slowly enough here for a small finger.</summary>
    void Populate(ParallaxingElement tile, int number)
    {
        foreach (var (x, z, width) in new[] { (-9f, 0f, 12f), (-2.5f, .7f, 9f), (3f, 0f, 13f), (9.5f, .5f, 10f) })
            scene.Add(Toy.Dune(width, sand.Mix(paleSand, .5f)), new(x, -.1f, z), parent: tile.Transform);
        switch (number)
        {
            case 0:
                scene.Add(Toy.CamperVan(), new(-1, 0, -.3f), 70, 1, tile.Transform).WithTapResponse("car_engine_horn_01");
                scene.Add(Toy.Person(Characters.Camper), new(2.2f, 0, -1.2f), 200, 1.1f, tile.Transform)
                    .WithTapResponse("vo_character_laugh");
                Settle("tortoise", new(8, 0, -1.2f), 240, 1.6f);
                break;
            case 1:
                Settle("camel", new(-5.6f, 0, -1.1f), 130, 1.6f);
                Settle("camel", new(-3.5f, 0, -1.4f), 215, 1);
                Settle("snake", new(9, 0, -1.3f), 200, 1.6f);
                break;
            default:
                Settle("meerkat", new(-12.6f, 0, -1), 205, 1.6f);
                Settle("meerkat", new(-11.9f, 0, -1.7f), 190, .9f);
                Settle("meerkat", new(-11, 0, -1.2f), 235, 1.5f);
                Settle("rabbit", new(-4, 0, -1.4f), 150, 1.3f);
                Settle("rabbit", new(-2.6f, 0, -1.1f), 225, 1.1f);
                Settle("donkey", new(6, 0, -1), 215, 1.5f);
                break;
        }

        void Settle(string species, Vector3 position, float yaw, float size) =>
            scene.Add(Toy.Animal(species), position, yaw, size, tile.Transform).WithTapResponse($"vo_{species}");
    }

    void Float(ParallaxingElement tile, int number)
    {
        Colour[] stripes = number == 0 ? [Palette.Poppy, Palette.Honey, Palette.Milk] : [Palette.Lagoon, Palette.Milk, Palette.Blossom];
        var balloon = scene.Add(Toy.HotAirBalloon(stripes), new(number == 0 ? 3 : 5, 2.8f, -1), scale: .5f, parent: tile.Transform);
        balloon.WithTapResponse(DriveSounds.Book["burner"], "Bounce");
    }

    SceneObject AddPuddle(Vector3 position)
    {
        var puddle = scene.Add<DB_MudPuddle>(position);
        puddle.mudSplatter = mud;
        puddle.mudSprites = puddles;
        puddle.mudPuddleSprite = puddle.Object.AddChild("Mud", angles: new(90, 0, 0)).Add<SpriteRenderer>();
        puddle.mudPuddleSprite.Size = new(2.6f, 1.5f);
        puddle.Add<BoxCollider>(static pool =>
        {
            pool.Size = new(.8f, 1, 1);
            pool.IsTrigger = true;
        });
        return puddle.Object;
    }

    ParticleSystem Splash()
    {
        var splash = scene.Add(ParticleEffect.Splash, parent: mud.Transform).Require<ParticleSystem>();
        splash.StartColours = [ScreenSplat.MudColor, ScreenSplat.MudColor.Mix(Palette.Night, .25f)];
        splash.Size = (.25f, .55f);
        splash.Speed = (4, 8);
        return splash;
    }

    static Texture DrawPuddle(int seed) => Texture.Draw(256, 144, canvas =>
    {
        var random = new Random(seed);
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (colour, shrunk) in new[] { (ScreenSplat.MudColor, 0f), (ScreenSplat.MudColor.Mix(Palette.Straw, .3f), 9) })
        {
            paint.Color = new(colour.Red, colour.Green, colour.Blue);
            random = new(seed);
            canvas.DrawOval(128, 72, 86 - shrunk, 44 - shrunk, paint);
            for (int i = 0; i < 9; i++)
            {
                float around = (i + random.NextSingle() * .6f) * MathF.Tau / 9;
                float size = 18 + 16 * random.NextSingle();
                canvas.DrawOval(128 + 82 * MathF.Cos(around), 72 + 38 * MathF.Sin(around), size - shrunk, size * .7f - shrunk, paint);
            }
        }
    });
}
