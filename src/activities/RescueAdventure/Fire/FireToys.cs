namespace Mobbi.RescueAdventure;

/// <summary>Models of the fire station and its equipment, in toy units.</summary>
static class FireToys
{
    public const float DoorWidth = 2.5f;
    public const float DoorHeight = 4.3f;

    /// <summary>Width of the fire station's window with the shutter, in toy units.</summary>
    public const float WindowWidth = 2.3f;

    public const float WindowHeight = 2.3f;

    /// <summary>X coordinate of the fire station's small door, relative to the middle of the station, in toy units.</summary>
    public const float DoorX = -6.6f;

    /// <summary>X coordinate of the fire station's window with the shutter, relative to the middle of the station, in toy units.</summary>
    public const float ShutterX = -3.2f;

    /// <summary>
    /// X coordinate of the fire station's gate and of the window above it, relative to the middle of the station, in toy units.
    /// </summary>
    public const float GateX = 6;

    public const float GateWidth = 6;
    public const float GateHeight = 5;

    /// <summary>Height of the window sill behind the fire station's shutter, in toy units.</summary>
    public const float SillHeight = 4.6f;

    /// <summary>Height of the window sill above the fire station's gate, in toy units.</summary>
    public const float UpperSillHeight = 6.3f;

    /// <summary>Width of the window above the fire station's gate, in toy units.</summary>
    public const float UpperWindowWidth = WindowWidth + .5f;

    public const float DrumHeight = 1.5f;

    const float StationHeight = 9.8f;

    /// <summary>Distance from the middle of the fire station to its left and right ends, in toy units.</summary>
    const float StationHalfWidth = 15;

    static readonly Colour brick = new(0xA4688A);
    static readonly Colour trim = new(0xC9C2DC);
    static readonly Colour dark = new(0x1C2250);
    static readonly Colour red = new(0xC8342E);
    static readonly Colour lamplight = new(0xFFDF9A);

    /// <summary>
    /// Openings in the front wall of the fire station: the door, the window with the shutter, the gate, and the window above the gate.
    /// </summary>
    static readonly Opening[] openings =
    [
        new(DoorX, Bottom: 0, DoorWidth, DoorHeight),
        new(ShutterX, SillHeight, WindowWidth, WindowHeight),
        new(GateX, Bottom: 0, GateWidth, GateHeight),
        new(GateX, UpperSillHeight, UpperWindowWidth, WindowHeight),
    ];

    /// <summary>
    /// Model of the front of the station, facing the camera. The door, the gate and the windows are openings with rooms behind them.
    /// </summary>
    public static readonly Model Station = Model.Create(static mesh =>
    {
        DrawWall(mesh);
        mesh.SetPaint(trim.WithGloss(.3f));
        DrawCornice(mesh);
        DrawLedge(mesh);
        foreach (var opening in openings) DrawFrame(mesh, opening);
        DrawBadge(mesh);
        DrawRoundWindow(mesh);
        DrawFairyLights(mesh);
        DrawProtrudingBricks(mesh);
        DrawRooms(mesh);
    });

    /// <summary>Model of the fire station's small door. Its origin is the lower left corner, at the hinge.</summary>
    public static readonly Model Door = CreateLeaf(red, DoorWidth, DoorHeight, static mesh =>
    {
        mesh.SetPaint(Palette.Honey).AddSphere(new(DoorWidth - .42f, 1.9f, -.22f), radius: .15f, detail: 4);
        mesh.SetPaint(lamplight.WithGlow(.6f))
            .AddExtruded(Outline.Circle(new(DoorWidth / 2, 3.1f), radius: .52f, segments: 20), thickness: .3f, edgeRadius: .03f);
    });

    /// <summary>Model of the fire station's window shutter. Its origin is the lower left corner, at the hinge.</summary>
    public static readonly Model Shutter = CreateLeaf(new(0x3E62B8), WindowWidth, WindowHeight, static mesh =>
    {
        mesh.SetPaint(new Colour(0x7FA0E8));
        for (int slat = 0; slat < 4; slat++)
            mesh.AddBox(WindowWidth / 2, .4f + .5f * slat, -.13f, new(WindowWidth - .6f, .2f, .12f), edgeRadius: .04f);
    });

    /// <summary>Model of the metal drum with holes, in which the fire burns.</summary>
    public static readonly Model Drum = Model.Create(static mesh =>
    {
        DrawDrumBody(mesh);
        DrawGlowingHoles(mesh);
        DrawFirewood(mesh);
    });

    /// <summary>Model of the red alarm bell on a white plate.</summary>
    public static readonly Model Alarm = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: -90);
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .98f, height: .16f, edgeRadius: .06f);
        var bell = mesh.CreateSmoothProfile(new(.78f, .16f), new(.8f, .26f), new(.7f, .48f), new(.42f, .66f), new(0, .74f));
        mesh.SetPaint(red.WithGloss(.8f)).AddRevolved(32, bell);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, .78f, 0), radius: .17f, detail: 5);
    });

    /// <summary>Model of the nozzle of a fire hose. It points along the z axis.</summary>
    public static readonly Model Nozzle = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.SetPaint(Palette.Honey.WithGloss(.9f)).AddRevolved(segments: 18, edgeRadius: .03f, new(0, .7f), new(.17f, .7f),
            new(.13f, .45f), new(.2f, .32f), new(.2f, -.1f), new(0, -.1f));
        mesh.SetPaint(red).AddRevolved(segments: 18, edgeRadius: .03f, new(0, .32f), new(.26f, .32f), new(.26f, .12f), new(0, .12f));
        mesh.AddRevolved(segments: 18, edgeRadius: .03f, new(0, .75f), new(.24f, .75f), new(.24f, .6f), new(0, .6f));
    });

    /// <summary>Texture of a puddle, seen from above.</summary>
    public static readonly Texture Puddle = Texture.FromSvg("""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>
          <path d='M50 6 C74 2 97 22 93 48 C99 72 78 97 52 93 C28 98 4 78 8 52 C2 26 26 4 50 6Z' fill='#8fb8ff' fill-opacity='.42'/>
          <path d='M26 34 C32 22 46 17 58 19' stroke='#fff' stroke-opacity='.75' stroke-width='6' stroke-linecap='round' fill='none'/>
        </svg>
        """, width: 128, height: 128);

    /// <summary>
    /// Opening in the front wall of the fire station, in toy units. X is its centre, relative to the middle of the station.
    /// </summary>
    readonly record struct Opening(float X, float Bottom, float Width, float Height);

    /// <summary>Creates the model of a door or a window shutter.</summary>
    static Model CreateLeaf(Colour colour, float width, float height, Action<MeshBuilder> addDetails) => Model.Create(mesh =>
    {
        mesh.SetPaint(colour.WithGloss(.4f)).AddStandingBox(width / 2, .04f, 0, new(width - .06f, height - .08f, .2f), edgeRadius: .06f);
        addDetails(mesh);
    });

    static void DrawWall(MeshBuilder mesh)
    {
        const float Thickness = .7f;
        var outline = mesh.RoundedOutline(.1f, new(-StationHalfWidth, -.2f), new(StationHalfWidth, -.2f),
            new(StationHalfWidth, StationHeight), new(-StationHalfWidth, StationHeight));
        Outline[] holes = [.. openings.Select(opening => CreateHole(mesh, opening))];
        mesh.SetPaint(brick.WithGloss(.12f)).AddExtruded(outline, Thickness, edgeRadius: .08f, holes);
    }

    static Outline CreateHole(MeshBuilder mesh, Opening opening)
    {
        float left = opening.X - opening.Width / 2;
        float right = opening.X + opening.Width / 2;
        float top = opening.Bottom + opening.Height;
        return mesh.RoundedOutline(.05f, new(left, opening.Bottom), new(right, opening.Bottom), new(right, top), new(left, top));
    }

    static void DrawCornice(MeshBuilder mesh) =>
        mesh.AddBox(0, StationHeight + .1f, -.1f, new(2 * StationHalfWidth + .4f, .5f, 1.2f), edgeRadius: .12f);

    /// <summary>Adds the ledge along the front wall of the fire station, which the door and the gate interrupt, to the mesh.</summary>
    static void DrawLedge(MeshBuilder mesh)
    {
        DrawSection(-StationHalfWidth, DoorX - DoorWidth / 2);
        DrawSection(DoorX + DoorWidth / 2, GateX - GateWidth / 2);
        DrawSection(GateX + GateWidth / 2, StationHalfWidth);

        void DrawSection(float left, float right) =>
            mesh.AddBox((left + right) / 2, SillHeight - 1.1f, -.36f, new(right - left, .2f, .14f), edgeRadius: .05f);
    }

    /// <summary>Adds the frame around an opening in the fire station's wall to the mesh. Windows also have a sill.</summary>
    static void DrawFrame(MeshBuilder mesh, Opening opening)
    {
        var (x, bottom, width, height) = opening;
        mesh.ForBothSides(width / 2 + .12f,
            side => mesh.AddBox(x + side, bottom + height / 2, -.36f, new(.26f, height + .1f, .2f), edgeRadius: .07f));
        mesh.AddBox(x, bottom + height + .14f, -.38f, new(width + .62f, .3f, .26f), edgeRadius: .08f);
        bool isWindow = bottom > 0;
        if (isWindow) mesh.AddBox(x, bottom - .1f, -.42f, new(width + .62f, .24f, .5f), edgeRadius: .08f);
    }

    /// <summary>Adds the badge of the fire brigade to the mesh: a drop of water on a round plate.</summary>
    static void DrawBadge(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(2, 7.25f, -.42f);
        mesh.AddSymbolPlate(1.1f, Palette.Honey, Palette.Ocean, static (mesh, radius) => Symbols.CreateDrop(mesh, .72f * radius));
    }

    /// <summary>Adds the fire station's lit round window under the roof, with a cross of glazing bars, to the mesh.</summary>
    static void DrawRoundWindow(MeshBuilder mesh)
    {
        const float BarLength = 1.8f;
        using var _ = mesh.PushTransform(-7.2f, 7.1f, -.38f);
        mesh.SetPaint(lamplight.WithGlow(.6f))
            .AddExtruded(Outline.Circle(default, radius: .95f, segments: 24), thickness: .1f, edgeRadius: .03f);
        mesh.SetPaint(trim.WithGloss(.3f));
        mesh.AddBox(0, 0, -.06f, new(BarLength, .14f, .12f), edgeRadius: .04f);
        mesh.AddBox(0, 0, -.06f, new(.14f, BarLength, .12f), edgeRadius: .04f);
        using var upright = mesh.PushTransform(Vector3.Zero, pitch: -90);
        mesh.AddFlatRing(radius: .98f, thickness: .15f, segments: 28);
    }

    static void DrawFairyLights(MeshBuilder mesh)
    {
        const float HalfSpan = 4.2f;
        for (float x = -12.6f; x < StationHalfWidth; x += 2 * HalfSpan)
        {
            Vector3 left = new(x - HalfSpan, StationHeight - .2f, -.6f);
            Vector3 right = new(x + HalfSpan, StationHeight - .2f, -.6f);
            var bulbs = Lights.CreateSaggingLine(left, right, .75f, 11);
            mesh.AddFairyLights(bulbs, Palette.Honey, Palette.Blossom, Palette.Sky, Palette.Lime);
        }
    }

    /// <summary>Adds the few bricks that protrude from the wall of the fire station to the mesh.</summary>
    static void DrawProtrudingBricks(MeshBuilder mesh)
    {
        (float X, float Y)[] positions =
        [
            (-9.6f, 6.2f), (-8.4f, 8.1f), (-9.1f, 2.4f), (-5.6f, 7.2f), (-4.7f, 2), (-3.9f, 2.5f), (-1.3f, 8.3f), (-.5f, 7.8f),
            (1.7f, 6.7f), (2.4f, 7.2f), (1.9f, 1.6f), (9.8f, 7.9f), (10.4f, 3), (9.9f, 5.6f), (3, 8.6f), (-6.9f, 5.6f),
        ];
        mesh.SetPaint(brick.Mix(Palette.Milk, .12f).WithGloss(.12f));
        foreach (var (x, y) in positions) mesh.AddBox(x, y, -.36f, new(.95f, .42f, .1f), edgeRadius: .04f);
    }

    /// <summary>
    /// Adds the back walls of the rooms behind the openings to the mesh: the rooms behind the door and the windows are lit, and the garage
    /// behind the gate is dark.
    /// </summary>
    static void DrawRooms(MeshBuilder mesh)
    {
        const float RoomDepth = 2.6f;
        const float GarageDepth = 8;
        const float WindowMiddle = WindowHeight / 2;
        mesh.SetPaint(new Colour(0xFFCF7A).WithGlow(.75f));
        mesh.AddBox(DoorX, DoorHeight / 2, RoomDepth, new(DoorWidth + 2.6f, DoorHeight + 1, .2f), edgeRadius: .02f);
        mesh.AddBox(ShutterX, SillHeight + WindowMiddle, RoomDepth, new(WindowWidth + 2.6f, WindowHeight + 2, .2f), edgeRadius: .02f);
        mesh.AddBox(GateX, UpperSillHeight + WindowMiddle, RoomDepth, new(WindowWidth + 3, WindowHeight + 2, .2f), edgeRadius: .02f);
        mesh.SetPaint(dark).AddBox(GateX, GateHeight / 2, GarageDepth, new(GateWidth + 8, GateHeight + 3, .2f), edgeRadius: .02f);
    }

    static void DrawDrumBody(MeshBuilder mesh)
    {
        const float OuterRadius = 1.02f;
        const float InnerRadius = .86f;
        const float AshHeight = DrumHeight - .35f;
        mesh.SetPaint(new Colour(0x4A6FB4).WithGloss(.5f)).AddRevolved(segments: 28, edgeRadius: .08f, new(0, 0), new(OuterRadius, 0),
            new(OuterRadius, DrumHeight), new(InnerRadius, DrumHeight), new(InnerRadius, AshHeight), new(0, AshHeight));
        mesh.SetPaint(new Colour(0x7C9CD8).WithGloss(.6f));
        foreach (float hoopHeight in stackalloc[] { .12f, .8f, DrumHeight })
        {
            using var _ = mesh.PushTransform(0, hoopHeight, 0);
            mesh.AddFlatRing(radius: 1.03f, thickness: .08f, segments: 28);
        }
    }

    static void DrawGlowingHoles(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xFFA03A).Unlit());
        foreach (float angle in stackalloc[] { -50f, 0, 50 })
        {
            using var _ = mesh.PushTransform(Vector3.Zero, yaw: angle);
            mesh.AddSphere(new(0, .42f, -1), new Vector3(.15f, .15f, .07f), detail: 4);
        }
    }

    static void DrawFirewood(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa);
        DrawLog(-.35f, .2f, lean: 16);
        DrawLog(.38f, .1f, lean: -20);
        DrawLog(.02f, .45f, lean: 4);

        void DrawLog(float x, float z, float lean)
        {
            using var _ = mesh.PushTransform(new Vector3(x, DrumHeight - .5f, z), roll: lean);
            mesh.AddStandingBox(new(.26f, 1.15f, .26f), edgeRadius: .06f);
        }
    }
}
