using Toybox.Toys.Scenery;

namespace Mobbi.ConstructionSite;

/// <summary>Models of the crane, the sign and the street in the house building scene, in world units.</summary>
static class BuildModels
{
    /// <summary>Z coordinate of the kerb between the pavement and the road.</summary>
    const float KerbZ = -1.5f;

    public const float BoomLength = 10.4f;

    static readonly Paint road = new Colour(0x9AA4B8).WithGloss(.1f);
    static readonly Paint chalk = new Colour(0xE0E4EC).WithGloss(.1f);
    static readonly Paint concrete = new Colour(0xEFE2D2).WithGloss(.1f);

    static readonly (float X, float Z)[] daisies =
        [(-3.8f, 1.9f), (-3.6f, -.6f), (-3.9f, .6f), (-1.6f, 2.1f), (.9f, 2.3f), (3.7f, 1.5f), (3.9f, .1f), (3.5f, -1.2f)];

    public static Model House { get; } = MachineModels.CreateBody(Palette.Honey, hasRoof: true);

    public static Model Boom { get; } = Model.Create(mesh =>
    {
        const float BoomScale = 1.4f;
        using (mesh.PushTransform(Vector3.Zero, scale: BoomScale))
            mesh.AddModel(MachineModels.CreateBoom(BoomLength / BoomScale, Palette.Honey.Mix(Palette.Milk, .4f)));
    });

    /// <summary>Model of the crane's hook, which hangs down from its origin.</summary>
    public static Model Hook { get; } = Model.Create(mesh =>
    {
        Vector3[] bend =
        [
            new(0, -.5f, 0), new(.03f, -.68f, 0), new(.27f, -.82f, 0),
            new(.25f, -1.1f, 0), new(0, -1.18f, 0), new(-.24f, -1.02f, 0),
        ];
        mesh.SetPaint(Palette.Poppy).AddBox(0, -.22f, 0, new(.66f, .58f, .4f), edgeRadius: .17f, steps: 3);
        using (mesh.PushTransform(0, -.22f, -.18f)) mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .14f, thickness: .06f);
        mesh.SetPaint(SiteModels.Rubber).AddTube(radius: .085f, segments: 8, bend);
    });

    public static Model Sign { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .4f))
            .ForBothSides(.6f, x => mesh.AddStandingBox(x, 0, .12f, new(.14f, 2, .14f), edgeRadius: .04f));
        mesh.SetPaint(Palette.Straw).AddBox(0, 1.55f, .04f, new(1.85f, 1.7f, .1f), edgeRadius: .05f);
    });

    public static Model Crate { get; } = Model.Create(mesh => mesh.SetPaint(Palette.Lagoon).AddStandingBox(new(1.1f), edgeRadius: .1f));

    /// <summary>Texture of the sign's blueprint paper, with a grid.</summary>
    public static Texture BlueprintSheet { get; } = Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 140 128'>
        <rect x='2' y='2' width='136' height='124' rx='9' fill='#BFE4FA' stroke='#FFFAEE' stroke-width='4'/>
        <path stroke='#FFFFFF' stroke-opacity='.6' stroke-width='.6' d='{GetGridPath()}'/>
        </svg>
        """, width: 700, height: 640);

    /// <summary>
    /// Creates the model of the street: a road with a kerb and chalk drawings, and a lawn with the foundation of the house.
    /// </summary>
    /// <param name="plot">Position of the house.</param>
    public static Model CreateStreet(Vector3 plot) => BackdropParts.CreateModel(mesh =>
    {
        // The upper layers are drawn first, so that the covered parts of lower layers are not drawn.
        using (mesh.PushTransform(plot.X, 0, plot.Z))
        {
            DrawFoundation(mesh);
            DrawLawn(mesh);
        }
        DrawKerbAndPavement(mesh);
        using (mesh.PushTransform(-4.9f, 0, -2.7f)) DrawChalkSun(mesh);
        using (mesh.PushTransform(4.5f, 0, -2.6f)) DrawHopscotch(mesh);
        AddSlab(mesh, road, new(0, .05f, KerbZ - 8), width: 60, depth: 16, edgeRadius: .02f);
    });

    /// <summary>Model of a fence of boards behind the building plot, along the x axis.</summary>
    public static Model Hoarding => field ??= Model.Create(mesh =>
    {
        const float BoardSpacing = 2.4f;
        for (int i = -12; i < 12; i++)
        {
            var boardColour = i % 2 == 0 ? Palette.Sky : Palette.Milk;
            mesh.SetPaint(boardColour).AddBox(i * BoardSpacing + 1.2f, .95f, 0, new(2.25f, 1.5f, .12f), edgeRadius: .05f, steps: 1);
            mesh.SetPaint(Palette.Honey).AddBox(i * BoardSpacing, .95f, -.05f, new(.24f, 1.9f, .24f), edgeRadius: .06f, steps: 1);
        }
    });

    /// <summary>Creates the model of an unfinished house behind a scaffold.</summary>
    public static Model CreateScaffold(Colour walls) => Model.Create(mesh =>
    {
        DrawUnfinishedHouse(mesh, walls);
        DrawPoles(mesh);
        DrawPlatform(mesh, height: 1.9f);
        DrawPlatform(mesh, height: 3.7f);
    });

    static string GetGridPath() => string.Concat(Enumerable.Range(1, 9).Select(i => $"M{14 * i} 4V124M4 {14 * i - 6}H136"));

    /// <summary>Adds the foundation of the house, with a row of bricks along its edge and two slabs in front of the door.</summary>
    static void DrawFoundation(MeshBuilder mesh)
    {
        Paint bricks = Palette.Poppy.WithGloss(.1f);
        Paint doorstep = new Colour(0xF4D9B4).WithGloss(.1f);
        foreach (int side in stackalloc[] { -1, 1 })
        {
            for (int i = -5; i <= 5; i++)
                AddSlab(mesh, bricks, new(i * .55f, .12f, side * 1.3f), width: .34f, depth: .1f, edgeRadius: .02f);
            for (int i = -2; i <= 2; i++)
                AddSlab(mesh, bricks, new(side * 2.95f, .12f, i * .5f), width: .1f, depth: .34f, edgeRadius: .02f);
        }
        for (int i = 0; i < 2; i++) AddSlab(mesh, doorstep, new(i * 1.3f - .65f, .1f, -1.88f), width: 1.24f, depth: .56f, edgeRadius: .06f);
        AddSlab(mesh, concrete, new(0, .1f, 0), width: 6.4f, depth: 3.2f, edgeRadius: .08f);
    }

    static void DrawLawn(MeshBuilder mesh)
    {
        foreach (var (x, z) in daisies)
        {
            using var daisy = mesh.PushTransform(x, 0, z);
            mesh.SetPaint(Palette.Honey).AddCylinder(radius: .06f, height: .14f, segments: 7);
            mesh.SetPaint(Palette.Milk).AddCylinder(radius: .13f, height: .1f, segments: 7);
        }
        Paint grass = new Colour(0xB0D68A).WithGloss(.1f);
        AddSlab(mesh, grass, new(0, .05f, .3f), width: 8.4f, depth: 4.6f, edgeRadius: .04f);
    }

    static void DrawKerbAndPavement(MeshBuilder mesh)
    {
        for (int i = -15; i < 15; i++) AddSlab(mesh, concrete, new(i * 2 + 1, .12f, KerbZ), width: 1.96f, depth: .36f, edgeRadius: .08f);
        for (int i = -20; i < 20; i++)
            AddSlab(mesh, concrete, new(i * 1.5f + .75f, .07f, KerbZ + .52f), width: 1.46f, depth: .62f, edgeRadius: .04f);
    }

    static void DrawChalkSun(MeshBuilder mesh)
    {
        const int RayCount = 9;
        mesh.SetPaint(chalk).AddCylinder(radius: .34f, height: .07f);
        for (int i = 0; i < RayCount; i++)
        {
            using var ray = mesh.PushTransform(0, 0, 0, yaw: i * 360f / RayCount);
            AddSlab(mesh, chalk, new(0, .07f, .62f), width: .09f, depth: .3f, edgeRadius: .01f);
        }
    }

    /// <summary>Adds the chalk lines of a hopscotch court, with one and two squares in turn.</summary>
    static void DrawHopscotch(MeshBuilder mesh)
    {
        const float SquareSize = .68f;
        for (int row = 0; row < 4; row++)
        {
            float x = row * SquareSize;
            if (row % 2 == 0) DrawSquare(x, 0);
            else mesh.ForBothSides(SquareSize / 2, z => DrawSquare(x, z));
        }

        void DrawSquare(float x, float z)
        {
            AddSlab(mesh, road, new(x, .08f, z), width: .58f, depth: .58f, edgeRadius: .01f);
            AddSlab(mesh, chalk, new(x, .07f, z), width: .7f, depth: .7f, edgeRadius: .01f);
        }
    }

    static void AddSlab(MeshBuilder mesh, Paint paint, Vector3 position, float width, float depth, float edgeRadius)
    {
        using var slab = mesh.PushTransform(position);
        mesh.SetPaint(paint).AddBoxTop(width, depth, edgeRadius);
    }

    static void DrawUnfinishedHouse(MeshBuilder mesh, Colour walls)
    {
        mesh.Paint = walls;
        mesh.AddBox(0, 1.8f, 0, new(5, 3.6f, 2), edgeRadius: .08f, steps: 1);
        mesh.AddBox(-1, 4, 0, new(3, .8f, 2), edgeRadius: .08f, steps: 1);
        mesh.AddBox(-1.75f, 4.8f, 0, new(1.5f, .8f, 2), edgeRadius: .08f, steps: 1);
        mesh.Paint = Palette.Ocean;
        for (int window = -1; window <= 1; window++) mesh.AddBox(window * 1.7f, 2.7f, -1, new(.8f, .95f, .1f), edgeRadius: .04f, steps: 1);
    }

    static void DrawPoles(MeshBuilder mesh)
    {
        mesh.Paint = SiteModels.Steel;
        for (int i = 0; i < 4; i++) mesh.AddBox(i * 1.8f - 2.7f, 2.8f, -1.6f, new(.14f, 5.6f, .14f), edgeRadius: .05f, steps: 1);
    }

    /// <summary>Adds a platform of the scaffold with its railing.</summary>
    static void DrawPlatform(MeshBuilder mesh, float height)
    {
        mesh.SetPaint(Palette.Honey).AddBox(0, height, -1.35f, new(5.9f, .16f, .7f), edgeRadius: .04f, steps: 1);
        mesh.SetPaint(SiteModels.Steel).AddBox(0, height + 1.5f, -1.6f, new(5.6f, .1f, .1f), edgeRadius: .04f, steps: 1);
    }
}
