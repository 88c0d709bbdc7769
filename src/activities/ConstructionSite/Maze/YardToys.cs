using Toybox.Toys.Mazes;
using Toybox.Toys.Scenery;

namespace Mobbi.ConstructionSite;

/// <summary>Models and textures of the buildings, obstacles and other objects in the construction yard.</summary>
static class YardToys
{
    public static readonly Colour Concrete = new(0x5FC4C8);

    static readonly Colour gravel = new(0x9FA3D8);
    static readonly Colour sand = new(0xE9B46C);
    static readonly Colour brick = new(0xE5694F);
    static readonly Colour wood = new(0xF0B468);

    static readonly Paint lampGlass = new Colour(0xFFF2C0).Unlit();

    /// <summary>
    /// Themes of the maze, each with its obstacles. Half of the tiles only have pebbles, so that the other obstacles stand out.
    /// </summary>
    public static MazeTheme[] Themes => field ??=
    [
        new("Pipes", Pebbles, (16, CreateObstacle(CreatePipes(Concrete), sound: "metal_knock", yaw: 24)),
            (10, CreateObstacle(CreatePipe(Concrete), sound: "metal_knock", yaw: -58)), (10, Sand), (7, Cone), (7, Barrier)),
        new("Cones", Pebbles, (18, Cone), (12, Barrier), (12, CreateObstacle(CreateStones(gravel), sound: "site_scoop")), (8, Barrow)),
        new("Brick piles", Pebbles, (16, CreateObstacle(CreateBricks(brick), sound: "brick_click", yaw: 20)),
            (11, CreateObstacle(Planks, sound: "wood_knock", yaw: 25)), (10, Sand), (6, Cone), (7, Barrow)),
    ];

    /// <summary>Model of a garage with its lights on and a chequered flag above it, which is the goal of the maze.</summary>
    public static Toy Depot { get; } = SiteModels.CreateProp("Depot", mesh =>
    {
        DrawGate(mesh);
        DrawGateLight(mesh);
        DrawShutter(mesh);
        mesh.SetPaint(Palette.Ocean).AddStandingBox(0, 2.45f, 0, new(4, .34f, 1.5f), edgeRadius: .12f);
        DrawChequeredFlag(mesh);
        using (mesh.PushTransform(-1.1f, 3.3f, -.2f))
            mesh.SetPaint(Palette.Honey.Unlit()).AddExtruded(Symbols.CreateStar(mesh, radius: .62f), thickness: .3f, edgeRadius: .12f);
    });

    static readonly Portrait garage = new()
    {
        Width = 1000,
        Height = 404,
        Yaw = 0,
        Pitch = 8,
        Crop = (new(0, 3.7f), 7.6f),
        Lighting = MazeLighting.Lighting with
        {
            SunLight = new(.75f, .6f, .5f),
            SideLight = new(.4f, .36f, .52f),
            Lamps = [.. new[] { -6, 0, 6 }.Select(static x => CreateCeilingLight(x))],
        },
        Customise = static hall => hall.AddModel("Hall", BackdropParts.CreateModel(DrawGarageBays)),
    };

    /// <summary>Texture for the background of the maze's selection screen: three garage bays, each with a lamp.</summary>
    public static Texture Garage { get; } = garage.CreateTexture();

    /// <summary>Texture of the front edge of the garage roof, with warning stripes. Vehicles are lowered behind it.</summary>
    public static Texture Beam { get; } = (garage with
    {
        Customise = static hall => hall.AddModel("Beam", BackdropParts.CreateModel(DrawStripedBeam)),
    }).CreateTexture();

    public static Toy Floodlight { get; } = SiteModels.CreateProp("Floodlight", mesh =>
    {
        mesh.SetPaint(Palette.Carrot).AddStandingBox(new(1.5f, .5f, 1.2f), edgeRadius: .15f);
        mesh.SetPaint(SiteModels.Steel).AddTube(radius: .13f, segments: 8, new(0, .4f, 0), new(0, 1.7f, 0));
        mesh.ForBothSides(.66f, x =>
        {
            mesh.SetPaint(Palette.Carrot).AddBox(x, 2, 0, new(1.2f, 1, .5f), edgeRadius: .15f);
            mesh.SetPaint(lampGlass).AddBox(x, 2, -.2f, new(.95f, .76f, .2f), edgeRadius: .09f);
        });
    });

    /// <summary>Model of the workers' hut, with a lit window and a door.</summary>
    public static Toy Cabin { get; } = SiteModels.CreateProp("Cabin", mesh =>
    {
        DrawCabinWalls(mesh);
        DrawCabinWindow(mesh);
        DrawCabinDoor(mesh);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, 2.45f, 0, new(3.7f, .2f, 2.1f), edgeRadius: .08f);
    });

    public static Toy Planks { get; } = SiteModels.CreateProp("Planks", mesh =>
    {
        const float PlankSpacing = .62f;
        for (int row = 0; row < 3; row++)
        {
            int plankCount = 4 - row;
            for (int i = 0; i < plankCount; i++)
            {
                float z = (i - (plankCount - 1) / 2f) * PlankSpacing;
                mesh.SetPaint(wood.Mix(Palette.Cocoa, (row + i) % 3 * .1f));
                mesh.AddStandingBox(row * .12f - .06f, row * .36f, z, new(3.1f, .32f, .56f), edgeRadius: .06f);
            }
        }
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.8f, x => mesh.AddStandingBox(x, 0, 0, new(.16f, 1.12f, .7f), edgeRadius: .05f));
    });

    /// <summary>Model of a heap of sand with a shovel in it.</summary>
    public static Toy SandHeap { get; } = SiteModels.CreateProp("Sand heap", mesh =>
    {
        var largeHeap = mesh.CreateSmoothProfile(new(2, 0), new(1.7f, .12f), new(1.15f, .7f), new(.55f, 1.35f), new(0, 1.6f));
        var smallHeap = mesh.CreateSmoothProfile(new(.95f, 0), new(.8f, .1f), new(.4f, .5f), new(0, .65f));
        mesh.SetPaint(sand.WithGloss(.02f)).AddRevolved(32, largeHeap);
        using (mesh.PushTransform(new Vector3(-1.1f, .1f, -.7f))) mesh.AddRevolved(24, smallHeap);
        using (mesh.PushTransform(new Vector3(.75f, .25f, -.55f), yaw: -20, roll: -24, scale: 1.05f))
            mesh.AddModel(Toy.Shovel(Palette.Poppy).Model!);
    });

    public static Toy CreatePipes(Colour colour) => SiteModels.CreateProp("Pipes", mesh =>
    {
        foreach (var (x, y) in new[] { (-.7f, .66f), (.7f, .66f), (0, 1.84f) })
            using (mesh.PushTransform(new Vector3(x, y, 1.3f), pitch: -90))
            {
                mesh.SetPaint(colour)
                    .AddRevolved(segments: 24, edgeRadius: .05f, new(.4f, 0), new(.66f, 0), new(.66f, 2.6f), new(.4f, 2.6f), new(.4f, 0));
                mesh.SetPaint(Palette.Night).AddCylinder(radius: .45f, height: 2.5f);
            }
    });

    /// <summary>Creates the model of a heap of stones in three shades.</summary>
    static Toy CreateStones(Colour colour) => SiteModels.CreateProp("Stones", mesh =>
    {
        DrawRing(count: 9, distance: 1.45f, height: .18f, radius: .42f);
        DrawRing(count: 7, distance: .95f, height: .6f, radius: .5f);
        DrawRing(count: 4, distance: .45f, height: 1.05f, radius: .5f);
        DrawRing(count: 1, distance: 0, height: 1.4f, radius: .46f);

        void DrawRing(int count, float distance, float height, float radius)
        {
            for (int i = 0; i < count; i++)
            {
                var position = Angle.Direction(360f * i / count + 40 * height) * distance;
                var shade = i % 3 == 0 ? Palette.Milk : Palette.Night;
                mesh.SetPaint(colour.Mix(shade, i % 3 * .12f + .06f).WithGloss(.05f));
                mesh.AddSphere(new(position.X, height, position.Y), radius * (1 + i % 2 * .14f), detail: 4);
            }
        }
    });

    static Toy CreatePipe(Colour colour) => SiteModels.CreateProp("Pipe", mesh =>
    {
        using (mesh.PushTransform(new Vector3(-1.1f, .8f, 0), roll: -90))
        {
            mesh.SetPaint(colour)
                .AddRevolved(segments: 28, edgeRadius: .06f, new(.52f, 0), new(.8f, 0), new(.8f, 2.2f), new(.52f, 2.2f), new(.52f, 0));
            mesh.SetPaint(Palette.Night).AddCylinder(radius: .55f, height: 2.1f);
        }
    });

    static Toy CreateBricks(Colour colour) => SiteModels.CreateProp("Bricks", mesh =>
    {
        var topColour = colour.Mix(Palette.Honey, .25f);
        mesh.ForBothSides(.65f, x => DrawBrick(x, height: 0, yaw: 90, colour));
        DrawBrick(x: 0, height: .8f, yaw: 0, topColour);

        void DrawBrick(float x, float height, float yaw, Colour brickColour)
        {
            using var place = mesh.PushTransform(new Vector3(x, height, 0), yaw, scale: 1.5f);
            mesh.SetPaint(brickColour).AddBrick(width: 2, depth: 1, height: .53f);
        }
    });

    static MazeObstacle Pebbles => field ??=
        new(CreatePicture(SiteModels.CreateProp("Pebbles", DrawPebbles), height: 3.4f), Sound: "site_scoop") { IsFlat = true };

    static MazeObstacle Cone => field ??= new(CreatePicture(Toy.TrafficCone(Palette.Carrot)), Sound: "cone");

    static MazeObstacle Barrier => field ??= CreateObstacle(Toy.RoadBarrier(Palette.Carrot), sound: "cone");

    static MazeObstacle Barrow => field ??= CreateObstacle(Toy.Wheelbarrow(Palette.Lagoon, Palette.Honey), sound: "metal_knock", yaw: 125);

    static MazeObstacle Sand => field ??= CreateObstacle(SandHeap, sound: "site_scoop");

    /// <summary>Creates an obstacle of the maze, which can also cover a square of four tiles.</summary>
    static MazeObstacle CreateObstacle(Toy toy, string sound, float yaw = 0)
    {
        var obstacle = new MazeObstacle(CreatePicture(toy, yaw), sound);
        return obstacle with { Large = obstacle };
    }

    /// <summary>Renders a toy to a texture.</summary>
    /// <param name="height">Height of the picture in world units, or null to fit the toy.</param>
    static Texture CreatePicture(Toy toy, float yaw = 0, float? height = null) => new Portrait(toy)
    {
        Width = 256,
        Yaw = yaw,
        Pitch = 34,
        Lighting = MazeLighting.Lighting,
        Crop = height is { } cropHeight ? (default, cropHeight) : null,
    }.CreateTexture();

    static void DrawGate(MeshBuilder mesh)
    {
        Paint frame = Palette.Milk;
        Paint opening = Palette.Cocoa.Mix(Palette.Carrot, .5f);
        mesh.SetPaint(Palette.Poppy).AddStandingBox(new(3.6f, 2.5f, 1.2f), edgeRadius: .2f);
        mesh.SetPaint(frame).AddStandingBox(0, 0, -.5f, new(2.9f, 2.2f, .3f), edgeRadius: .12f);
        mesh.SetPaint(opening).AddStandingBox(0, 0, -.58f, new(2.5f, 1.95f, .24f), edgeRadius: .1f);
    }

    /// <summary>Adds the lamp at the top of a garage gate, and its light, which spreads towards the floor.</summary>
    static void DrawGateLight(MeshBuilder mesh)
    {
        var lightCone = mesh.RoundedOutline(.05f, new(-1.15f, 0), new(1.15f, 0), new(.6f, 1.5f), new(-.6f, 1.5f));
        mesh.SetPaint(new Colour(0xFFB84C).Unlit()).AddExtruded(lightCone, thickness: 1.46f, edgeRadius: .02f);
        mesh.SetPaint(new Colour(0xFFF0B0).Unlit()).AddBox(0, 1.5f, -.72f, new(1.2f, .16f, .1f), edgeRadius: .05f);
    }

    static void DrawShutter(MeshBuilder mesh)
    {
        mesh.Paint = SiteModels.Steel;
        for (int slat = 0; slat < 2; slat++) mesh.AddBox(0, 1.82f - slat * .17f, -.74f, new(2.5f, .14f, .12f), edgeRadius: .05f);
    }

    static void DrawChequeredFlag(MeshBuilder mesh)
    {
        const int SquaresPerRow = 3;
        const float SquareSpacing = .48f;
        const float SquareSize = .49f;
        mesh.SetPaint(Palette.Milk).AddTube(radius: .09f, segments: 8, new(1.3f, 2.6f, 0), new(1.3f, 4.6f, 0));
        for (int i = 0; i < SquaresPerRow * SquaresPerRow; i++)
        {
            int column = i % SquaresPerRow;
            int row = i / SquaresPerRow;
            mesh.SetPaint(i % 2 == 0 ? Palette.Milk : Palette.Night);
            mesh.AddBox(.97f - column * SquareSpacing, 3.5f + row * SquareSpacing, 0,
                new(SquareSize, SquareSize, .1f), edgeRadius: .01f, steps: 1);
        }
    }

    static PointLight CreateCeilingLight(float x) => new(new(x, 5.2f, -.6f), Range: 6, Light: new(1.5f, 1.05f, .5f));

    static void DrawGarageBays(MeshBuilder mesh)
    {
        DrawBackWall(mesh);
        DrawRamp(mesh);
        DrawPillars(mesh);
        foreach (float lampX in stackalloc[] { -6, 0, 6 }) DrawCeilingLamp(mesh, lampX);
    }

    static void DrawBackWall(MeshBuilder mesh)
    {
        const int GrooveCount = 24;
        Colour wallColour = new(0x6F7CC4);
        Colour grooveColour = new(0x6370B8);
        mesh.SetPaint(wallColour).AddBox(0, 3.6f, 2.2f, new(18.4f, 6.6f, .3f), edgeRadius: .02f, steps: 1);
        for (int groove = 0; groove < GrooveCount; groove++)
        {
            float x = (groove - (GrooveCount - 1) / 2f) * .76f;
            mesh.SetPaint(grooveColour).AddBox(x, 3.6f, 2.04f, new(.12f, 6.4f, .06f), edgeRadius: .02f, steps: 1);
        }
    }

    // Adds the garage floor. It rises towards the back, so that enough of it is visible below the wheels.
    static void DrawRamp(MeshBuilder mesh)
    {
        Colour floorColour = new(0xE8C08A);
        using var ramp = mesh.PushTransform(new Vector3(0, 1.3f, 0), pitch: -32);
        mesh.SetPaint(floorColour).AddBox(0, 0, 0, new(18.4f, .3f, 5.4f), edgeRadius: .05f, steps: 1);
    }

    static void DrawPillars(MeshBuilder mesh)
    {
        foreach (float x in stackalloc[] { -9.05f, -3, 3, 9.05f })
            mesh.SetPaint(Palette.Carrot).AddBox(x, 3.3f, .4f, new(.5f, 6.8f, 3.4f), edgeRadius: .1f);
    }

    static void DrawCeilingLamp(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Lagoon)
            .AddRevolved(new(x, 5.8f, -.6f), segments: 24, edgeRadius: .04f, new(.5f, 0), new(.9f, 0), new(.2f, .6f), new(0, .6f));
        mesh.SetPaint(lampGlass).AddSphere(new(x, 5.82f, -.6f), new Vector3(.62f, .26f, .6f));
    }

    static void DrawStripedBeam(MeshBuilder mesh)
    {
        const float Height = 6.95f;
        mesh.SetPaint(Palette.Honey).AddBox(0, Height, -1.3f, new(18.8f, 1, .6f), edgeRadius: .16f);
        for (int i = 0; i < 14; i++)
        {
            var stripe = mesh.RoundedOutline(.01f, new(-.5f, -.44f), new(.1f, -.44f), new(.5f, .44f), new(-.1f, .44f));
            using var place = mesh.PushTransform((i - 6.5f) * 1.32f, Height, -1.61f);
            mesh.SetPaint(Palette.Night).AddExtruded(stripe, thickness: .04f, edgeRadius: .01f);
        }
    }

    static void DrawCabinWalls(MeshBuilder mesh)
    {
        Paint groove = Palette.Lagoon.Mix(Palette.Night, .18f);
        mesh.SetPaint(Palette.Lagoon).AddStandingBox(new(3.4f, 2.5f, 1.8f), edgeRadius: .12f);
        for (int i = -4; i <= 4; i++)
            mesh.SetPaint(groove).AddStandingBox(i * .38f, .1f, -.9f, new(.09f, 2.3f, .05f), edgeRadius: .02f, steps: 1);
    }

    static void DrawCabinWindow(MeshBuilder mesh)
    {
        Paint litGlass = new Colour(0xFFDF8C).Unlit();
        mesh.SetPaint(Palette.Milk).AddStandingBox(-.75f, .9f, -.92f, new(1.4f, 1.15f, .14f), edgeRadius: .07f);
        mesh.SetPaint(litGlass).AddStandingBox(-.75f, 1, -.98f, new(1.15f, .92f, .1f), edgeRadius: .05f);
    }

    static void DrawCabinDoor(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddStandingBox(.95f, 0, -.92f, new(.95f, 1.95f, .14f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Night).AddSphere(new(.68f, .95f, -1.03f), radius: .07f, detail: 3);
    }

    static void DrawPebbles(MeshBuilder mesh)
    {
        for (int i = 0; i < 4; i++)
        {
            var position = Angle.Direction(i * 110) * (.35f + .25f * i);
            var size = new Vector3(.3f, .18f, .26f) * (1 - .15f * i);
            mesh.SetPaint(new Colour(0x8A86BC).Mix(Palette.Night, .1f * i)).AddSphere(new Vector3(position.X, .06f, position.Y), size);
        }
    }
}
