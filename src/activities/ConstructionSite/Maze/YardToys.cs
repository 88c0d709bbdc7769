namespace Mobbi.ConstructionSite;

/// <summary>Models of the buildings and building materials in the construction yard.</summary>
static class YardToys
{
    public static readonly Colour Concrete = new(0x5FC4C8);

    public static readonly Paint LampGlass = new Colour(0xFFF2C0).Unlit();

    static readonly Colour sand = new(0xE9B46C);
    static readonly Colour wood = new(0xF0B468);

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

    public static Toy Floodlight { get; } = SiteModels.CreateProp("Floodlight", mesh =>
    {
        mesh.SetPaint(Palette.Carrot).AddStandingBox(new(1.5f, .5f, 1.2f), edgeRadius: .15f);
        mesh.SetPaint(SiteModels.Steel).AddTube(radius: .13f, segments: 8, new(0, .4f, 0), new(0, 1.7f, 0));
        mesh.ForBothSides(.66f, x =>
        {
            mesh.SetPaint(Palette.Carrot).AddBox(x, 2, 0, new(1.2f, 1, .5f), edgeRadius: .15f);
            mesh.SetPaint(LampGlass).AddBox(x, 2, -.2f, new(.95f, .76f, .2f), edgeRadius: .09f);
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
}
