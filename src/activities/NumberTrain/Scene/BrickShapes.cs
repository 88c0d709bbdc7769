namespace Mobbi.NumberTrain;

/// <summary>3D models for number bricks and cargo bricks. Each is one peg wide, with a peg on top.</summary>
static class BrickShapes
{
    /// <summary>Height of a number brick without its peg, in units.</summary>
    public const float NumberHeight = 2 * Grid.LayerHeight;

    /// <summary>Height of a cargo brick without its peg, in units.</summary>
    public const float CargoHeight = .84f;

    const float Width = Grid.PegSpacing - Grid.Gap;

    /// <summary>3D models of the number bricks 0 to 9, indexed by number. The number is on the front and the back.</summary>
    public static readonly Model[] NumberBricks = [.. Enumerable.Range(0, 10).Select(CreateNumberBrick)];

    /// <summary>Colours of the number bricks, indexed by number.</summary>
    public static readonly Colour[] NumberColours =
    [
        Palette.Night, Palette.Poppy, Palette.Ocean, Palette.Leaf, Palette.Carrot, Palette.Plum, Palette.Lagoon, Palette.Berry,
        Palette.Ocean.Mix(Palette.Night, .4f), Palette.Pine,
    ];

    /// <summary>3D models of the cargo bricks: crates and barrels. There are enough for the longest row to have no duplicates.</summary>
    public static readonly Model[] CargoBricks =
    [
        CreateCrate(static mesh => mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .27f), thickness: .07f, edgeRadius: .02f)),
        CreateBarrel(DrawHoops),
        CreateCrate(static mesh => mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .25f), thickness: .07f, edgeRadius: .02f)),
        CreateCrate(DrawSlats),
        CreateBarrel(DrawDots),
        CreateCrate(DrawSmilingFace),
        CreateCrate(static mesh => mesh.AddUprightRing(radius: .22f, thickness: .05f)),
        CreateBarrel(DrawStar),
        CreateCrate(DrawCross),
    ];

    static Model CreateNumberBrick(int number) => Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddStandingBox(new(Width, NumberHeight - Grid.Gap, Width), edgeRadius: .12f);
        mesh.AddPegs(width: 1, depth: 1, NumberHeight);
        mesh.Paint = Palette.Milk;
        char digit = (char)('0' + number);
        foreach (float yaw in stackalloc[] { 0f, 180 })
        {
            using var side = mesh.PushTransform(Vector3.Zero, yaw);
            using var surface = mesh.PushTransform(0, .1f, -Width / 2);
            using var flattening = mesh.PushScale(z: .5f);
            mesh.AddGlyph(digit, height: .74f, thickness: .1f);
        }
    });

    /// <summary>Creates the 3D model of a crate with the same symbol on all four sides.</summary>
    static Model CreateCrate(Action<MeshBuilder> drawSymbol) => Model.Create(mesh =>
    {
        const float CrateWidth = .76f;
        mesh.Paint = Paint.Tinted;
        mesh.AddStandingBox(new(CrateWidth, CargoHeight - Grid.Gap, CrateWidth), edgeRadius: .09f);
        mesh.AddPegs(width: 1, depth: 1, CargoHeight);
        mesh.Paint = Palette.Milk;
        foreach (float yaw in stackalloc[] { 0f, 90, 180, 270 })
        {
            using var side = mesh.PushTransform(Vector3.Zero, yaw);
            using var surface = mesh.PushTransform(0, CargoHeight / 2 - .02f, -CrateWidth / 2);
            drawSymbol(mesh);
        }
    });

    static Model CreateBarrel(Action<MeshBuilder> drawDecoration) => Model.Create(mesh =>
    {
        const float Top = CargoHeight - Grid.Gap;
        mesh.Paint = Paint.Tinted;
        mesh.AddRevolved(segments: 26, edgeRadius: .06f, new(0, 0), new(.32f, 0), new(.385f, .25f), new(.385f, .58f),
            new(.32f, Top), new(0, Top));
        mesh.AddPegs(width: 1, depth: 1, CargoHeight);
        mesh.Paint = Palette.Milk;
        drawDecoration(mesh);
    });

    static void DrawHoops(MeshBuilder mesh)
    {
        foreach (float y in stackalloc[] { .16f, .56f })
            mesh.AddRevolved(new(0, y, 0), segments: 24, edgeRadius: .015f, new(.36f, 0), new(.4f, 0), new(.4f, .07f), new(.36f, .07f));
    }

    // Adds the slats of a crate to the mesh: two horizontal ones and a vertical one.
    static void DrawSlats(MeshBuilder mesh)
    {
        foreach (int side in stackalloc[] { -1, 1 }) mesh.AddBox(0, side * .2f, 0, new(.6f, .09f, .06f), edgeRadius: .02f, steps: 1);
        mesh.AddBox(0, 0, 0, new(.09f, .6f, .06f), edgeRadius: .02f, steps: 1);
    }

    static void DrawDots(MeshBuilder mesh)
    {
        foreach (var direction in Angle.Directions(8))
            mesh.AddDot(new(direction.X * .37f, .4f, direction.Y * .37f), new(direction.X, 0, direction.Y), radius: .09f);
    }

    static void DrawSmilingFace(MeshBuilder mesh)
    {
        mesh.ForBothSides(.16f, x => mesh.AddSphere(new(x, .1f, 0), new Vector3(.09f, .11f, .05f), detail: 4));
        mesh.AddSmile(new(0, -.08f, -.02f), halfWidth: .17f, thickness: .03f);
    }

    static void DrawStar(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .4f, -.37f));
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .2f), thickness: .08f, edgeRadius: .02f);
    }

    static void DrawCross(MeshBuilder mesh)
    {
        foreach (float angle in stackalloc[] { 45f, -45 })
            using (mesh.PushTransform(Vector3.Zero, roll: angle)) mesh.AddBox(new(.72f, .08f, .06f), edgeRadius: .02f, steps: 1);
    }
}
