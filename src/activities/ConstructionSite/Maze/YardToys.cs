using Toybox.Toys.Mazes;
using Toybox.Toys.Scenery;

namespace Mobbi.ConstructionSite;

/// <summary>Buildings, obstacles and other objects of the yard.</summary>
static class YardToys
{
    public static readonly Colour Concrete = new(0x5FC4C8);

    static readonly Colour gravel = new(0x9FA3D8);
    static readonly Colour sand = new(0xE9B46C);
    static readonly Colour brick = new(0xE5694F);
    static readonly Colour wood = new(0xF0B468);

    /// <summary>Sets of obstacles for the maze. Half of the tiles only have pebbles, so that the other obstacles stand out.</summary>
    public static MazeTheme[] Themes => field ??=
    [
        new("Pipes", Pebbles, (16, CreateObstacle(CreatePipes(Concrete), "metal_knock", yaw: 24)),
            (10, CreateObstacle(CreatePipe(Concrete), "metal_knock", yaw: -58)), (10, Sand),
            (7, Cone), (7, Barrier)),
        new("Cones", Pebbles, (18, Cone), (12, Barrier), (12, CreateObstacle(CreateStones(gravel), "site_scoop")), (8, Barrow)),
        new("Brick piles", Pebbles, (16, CreateObstacle(Bricks(brick), "brick_click", yaw: 20)),
            (11, CreateObstacle(Planks, "wood_knock", yaw: 25)), (10, Sand), (6, Cone), (7, Barrow)),
    ];

    /// <summary>Garage with its lights on and a chequered flag above it, which is the goal of the maze.</summary>
    public static Toy Depot { get; } = SiteModels.CreateProp("Depot", mesh =>
    {
        mesh.SetPaint(Palette.Poppy).AddStandingBox(new(3.6f, 2.5f, 1.2f), .2f);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, 0, -.5f, new(2.9f, 2.2f, .3f), .12f);
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .5f)).AddStandingBox(0, 0, -.58f, new(2.5f, 1.95f, .24f), .1f);
        // Light that falls from a lamp at the top and spreads on the floor.
        mesh.SetPaint(new Colour(0xFFB84C).Unlit())
            .AddExtruded(mesh.RoundedOutline(.05f, new(-1.15f, 0), new(1.15f, 0), new(.6f, 1.5f), new(-.6f, 1.5f)), 1.46f, .02f);
        mesh.SetPaint(new Colour(0xFFF0B0).Unlit()).AddBox(0, 1.5f, -.72f, new(1.2f, .16f, .1f), .05f);
        mesh.SetPaint(SiteModels.Steel);
        for (int i = 0; i < 2; i++) mesh.AddBox(0, 1.82f - i * .17f, -.74f, new(2.5f, .14f, .12f), .05f);
        mesh.SetPaint(Palette.Ocean).AddStandingBox(0, 2.45f, 0, new(4, .34f, 1.5f), .12f);
        mesh.SetPaint(Palette.Milk).AddTube(.09f, 8, new(1.3f, 2.6f, 0), new(1.3f, 4.6f, 0));
        for (int i = 0; i < 9; i++)
        {
            mesh.Paint = i % 2 == 0 ? Palette.Milk : Palette.Night;
            mesh.AddBox(.97f - i % 3 * .48f, 3.5f + i / 3 * .48f, 0, new(.49f, .49f, .1f), .01f, steps: 1);
        }
        using (mesh.PushTransform(-1.1f, 3.3f, -.2f))
            mesh.SetPaint(Palette.Honey.Unlit()).AddExtruded(Symbols.CreateStar(mesh, .62f), .3f, .12f);
    });

    static readonly Portrait garage = new()
    {
        Width = 1000,
        Height = 404,
        Yaw = 0,
        Pitch = 8,
        Crop = (new(0, 3.7f), 7.6f),
        Lighting = HeadlightSprites.Lighting with
        {
            SunLight = new(.75f, .6f, .5f),
            SideLight = new(.4f, .36f, .52f),
            Lamps = [.. new[] { -6, 0, 6 }.Select(static x => new PointLight(new(x, 5.2f, -.6f), 6, new(1.5f, 1.05f, .5f)))],
        },
        Customise = static hall => hall.AddModel("Hall", BackdropParts.CreateModel(static mesh =>
        {
            mesh.SetPaint(new Colour(0x6F7CC4)).AddBox(0, 3.6f, 2.2f, new(18.4f, 6.6f, .3f), .02f, steps: 1);
            for (int i = 0; i < 24; i++)
                mesh.SetPaint(new Colour(0x6370B8)).AddBox((i - 11.5f) * .76f, 3.6f, 2.04f, new(.12f, 6.4f, .06f), .02f, steps: 1);
            // The floor rises toward the back, so that enough of it is visible below the wheels.
            using (mesh.PushTransform(new Vector3(0, 1.3f, 0), pitch: -32))
                mesh.SetPaint(new Colour(0xE8C08A)).AddBox(0, 0, 0, new(18.4f, .3f, 5.4f), .05f, steps: 1);
            foreach (float x in stackalloc[] { -9.05f, -3, 3, 9.05f })
                mesh.SetPaint(Palette.Carrot).AddBox(x, 3.3f, .4f, new(.5f, 6.8f, 3.4f), .1f);
            foreach (float x in stackalloc[] { -6, 0, 6 })
            {
                mesh.SetPaint(Palette.Lagoon).AddRevolved(new(x, 5.8f, -.6f), 24, .04f, new(.5f, 0), new(.9f, 0),
                    new(.2f, .6f), new(0, .6f));
                mesh.SetPaint(new Colour(0xFFF2C0).Unlit()).AddSphere(new(x, 5.82f, -.6f), new Vector3(.62f, .26f, .6f));
            }
        })),
    };

    /// <summary>Background of the selection screen: three garage bays, each with a lamp.</summary>
    public static Texture Garage { get; } = garage.CreateTexture();

    /// <summary>Texture of the front edge of the garage roof, with warning stripes. Vehicles are lowered behind it.</summary>
    public static Texture Beam { get; } = (garage with
    {
        Customise = static hall => hall.AddModel("Beam", BackdropParts.CreateModel(static mesh =>
        {
            mesh.SetPaint(Palette.Honey).AddBox(0, 6.95f, -1.3f, new(18.8f, 1, .6f), .16f);
            mesh.SetPaint(Palette.Night);
            for (int i = 0; i < 14; i++)
                using (mesh.PushTransform((i - 6.5f) * 1.32f, 6.95f, -1.61f))
                    mesh.AddExtruded(mesh.RoundedOutline(.01f, new(-.5f, -.44f), new(.1f, -.44f), new(.5f, .44f), new(-.1f, .44f)), .04f,
                        .01f);
        })),
    }).CreateTexture();

    public static Toy Floodlight { get; } = SiteModels.CreateProp("Floodlight", mesh =>
    {
        mesh.SetPaint(Palette.Carrot).AddStandingBox(new(1.5f, .5f, 1.2f), .15f);
        mesh.SetPaint(SiteModels.Steel).AddTube(.13f, 8, new(0, .4f, 0), new(0, 1.7f, 0));
        mesh.ForBothSides(.66f, x =>
        {
            mesh.SetPaint(Palette.Carrot).AddBox(x, 2, 0, new(1.2f, 1, .5f), .15f);
            mesh.SetPaint(new Colour(0xFFF2C0).Unlit()).AddBox(x, 2, -.2f, new(.95f, .76f, .2f), .09f);
        });
    });

    /// <summary>Hut of the workers, with a lit window and a door.</summary>
    public static Toy Cabin { get; } = SiteModels.CreateProp("Cabin", mesh =>
    {
        mesh.SetPaint(Palette.Lagoon).AddStandingBox(new(3.4f, 2.5f, 1.8f), .12f);
        for (int i = 0; i < 9; i++)
            mesh.SetPaint(Palette.Lagoon.Mix(Palette.Night, .18f)).AddStandingBox((i - 4) * .38f, .1f, -.9f,
                new(.09f, 2.3f, .05f), .02f, steps: 1);
        mesh.SetPaint(Palette.Milk).AddStandingBox(-.75f, .9f, -.92f, new(1.4f, 1.15f, .14f), .07f);
        mesh.SetPaint(new Colour(0xFFDF8C).Unlit()).AddStandingBox(-.75f, 1, -.98f, new(1.15f, .92f, .1f), .05f);
        mesh.SetPaint(Palette.Honey).AddStandingBox(.95f, 0, -.92f, new(.95f, 1.95f, .14f), .07f);
        mesh.SetPaint(Palette.Night).AddSphere(new(.68f, .95f, -1.03f), .07f, detail: 3);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, 2.45f, 0, new(3.7f, .2f, 2.1f), .08f);
    });

    public static Toy Planks { get; } = SiteModels.CreateProp("Planks", mesh =>
    {
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 4 - row; i++)
            {
                mesh.SetPaint(wood.Mix(Palette.Cocoa, (row + i) % 3 * .1f));
                mesh.AddStandingBox(row * .12f - .06f, row * .36f, (i - (3 - row) / 2f) * .62f, new(3.1f, .32f, .56f), .06f);
            }
        mesh.SetPaint(Palette.Night).AddStandingBox(-.8f, 0, 0, new(.16f, 1.12f, .7f), .05f);
        mesh.AddStandingBox(.8f, 0, 0, new(.16f, 1.12f, .7f), .05f);
    });

    /// <summary>Heap of sand with a shovel in it.</summary>
    public static Toy SandHeap { get; } = SiteModels.CreateProp("Sand heap", mesh =>
    {
        mesh.SetPaint(sand.WithGloss(.02f))
            .AddRevolved(32, mesh.CreateSmoothProfile(new(2, 0), new(1.7f, .12f), new(1.15f, .7f), new(.55f, 1.35f), new(0, 1.6f)));
        using (mesh.PushTransform(new Vector3(-1.1f, .1f, -.7f)))
            mesh.AddRevolved(24, mesh.CreateSmoothProfile(new(.95f, 0), new(.8f, .1f), new(.4f, .5f), new(0, .65f)));
        using (mesh.PushTransform(new Vector3(.75f, .25f, -.55f), yaw: -20, roll: -24, scale: 1.05f))
            mesh.AddModel(Toy.Shovel(Palette.Poppy).Model!);
    });

    public static Toy CreatePipes(Colour colour) => SiteModels.CreateProp("Pipes", mesh =>
    {
        foreach (var (x, y) in new[] { (-.7f, .66f), (.7f, .66f), (0, 1.84f) })
            using (mesh.PushTransform(new Vector3(x, y, 1.3f), pitch: -90))
            {
                mesh.SetPaint(colour).AddRevolved(24, .05f, new(.4f, 0), new(.66f, 0), new(.66f, 2.6f), new(.4f, 2.6f), new(.4f, 0));
                mesh.SetPaint(Palette.Night).AddFlatDisc(.45f, 2.5f);
            }
    });

    /// <summary>Creates a heap of stones in three shades.</summary>
    static Toy CreateStones(Colour colour) => SiteModels.CreateProp("Stones", mesh =>
    {
        foreach (var (count, distance, height, radius) in
            new[] { (9, 1.45f, .18f, .42f), (7, .95f, .6f, .5f), (4, .45f, 1.05f, .5f), (1, 0f, 1.4f, .46f) })
            for (int i = 0; i < count; i++)
            {
                var position = Angle.Direction(360f * i / count + 40 * height) * distance;
                mesh.SetPaint(colour.Mix(i % 3 == 0 ? Palette.Milk : Palette.Night, i % 3 * .12f + .06f).WithGloss(.05f));
                mesh.AddSphere(new(position.X, height, position.Y), radius * (1 + i % 2 * .14f), detail: 4);
            }
    });

    static Toy CreatePipe(Colour colour) => SiteModels.CreateProp("Pipe", mesh =>
    {
        using (mesh.PushTransform(new Vector3(-1.1f, .8f, 0), roll: -90))
        {
            mesh.SetPaint(colour).AddRevolved(28, .06f, new(.52f, 0), new(.8f, 0), new(.8f, 2.2f), new(.52f, 2.2f), new(.52f, 0));
            mesh.SetPaint(Palette.Night).AddFlatDisc(.55f, 2.1f);
        }
    });

    static Toy Bricks(Colour colour) => SiteModels.CreateProp("Bricks", mesh =>
    {
        foreach (var (x, y, angle) in new[] { (-.65f, 0f, 90f), (.65f, 0f, 90f), (0, .8f, 0f) })
            using (mesh.PushTransform(new Vector3(x, y, 0), angle, scale: 1.5f))
                mesh.SetPaint(y == 0 ? colour : colour.Mix(Palette.Honey, .25f)).AddBrick(2, 1, height: .53f);
    });

    static MazeObstacle Pebbles => field ??= new(Take(SiteModels.CreateProp("Pebbles", mesh =>
    {
        for (int i = 0; i < 4; i++)
        {
            var position = Angle.Direction(i * 110) * (.35f + .25f * i);
            mesh.SetPaint(new Colour(0x8A86BC).Mix(Palette.Night, .1f * i))
                .AddSphere(new Vector3(position.X, .06f, position.Y), new Vector3(.3f, .18f, .26f) * (1 - .15f * i));
        }
    }), height: 3.4f), "site_scoop") { IsFlat = true };

    static MazeObstacle Cone => field ??= new(Take(Toy.TrafficCone(Palette.Carrot)), "cone");

    static MazeObstacle Barrier => field ??= CreateObstacle(Toy.RoadBarrier(Palette.Carrot), "cone");

    static MazeObstacle Barrow => field ??= CreateObstacle(Toy.Wheelbarrow(Palette.Lagoon, Palette.Honey), "metal_knock", yaw: 125);

    static MazeObstacle Sand => field ??= CreateObstacle(SandHeap, "site_scoop");

    /// <summary>Creates an obstacle, which can cover several tiles.</summary>
    static MazeObstacle CreateObstacle(Toy toy, string sound, float yaw = 0)
    {
        var obstacle = new MazeObstacle(Take(toy, yaw), sound);
        return obstacle with { Large = obstacle };
    }

    /// <summary>Renders a toy to a texture.</summary>
    /// <param name="height">Height of the picture in world units, or null to fit the toy.</param>
    static Texture Take(Toy toy, float yaw = 0, float? height = null) => new Portrait(toy)
    {
        Width = 256,
        Yaw = yaw,
        Pitch = 34,
        Lighting = HeadlightSprites.Lighting,
        Crop = height is { } cropHeight ? (default, cropHeight) : null,
    }.CreateTexture();
}
