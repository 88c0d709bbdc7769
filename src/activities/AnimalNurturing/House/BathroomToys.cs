namespace Mobbi.AnimalNurturing;

/// <summary>3D models for the bathroom in the pet's house, with their fronts facing the viewer.</summary>
static class BathroomToys
{
    /// <summary>Height of the platform under the tub and the toilet, in units.</summary>
    public const float PlatformHeight = .55f;

    /// <summary>Height of the shower head above the platform, in units.</summary>
    public const float ShowerHeight = 5.9f;

    static readonly Colour enamel = new(0xF4F8FA);
    static readonly Colour foam = new(0xF0F2F5);
    static readonly Colour steel = new(0xB8C8D4);

    public static readonly Toy ShowerHead = new() { Name = "Shower head", Model = Model.Create(DrawShowerHead) };

    /// <summary>3D model of the shower: a pole with a shower head.</summary>
    public static readonly Model ShowerPole = Model.Create(DrawShowerPole);

    /// <summary>3D model of an oval tub full of foam.</summary>
    public static readonly Model Tub = Model.Create(static mesh =>
    {
        using (mesh.PushScale(1.18f, 1, .86f)) DrawTubWithWater(mesh);
        DrawFoam(mesh);
        DrawTubFeet(mesh);
    });

    /// <summary>3D model of the platform under the tub and the toilet.</summary>
    public static readonly Model Step = Model.Create(DrawStep);

    static void DrawShowerHead(MeshBuilder mesh)
    {
        (float X, float Y)[] drops = [(-.46f, .72f), (0, .62f), (.46f, .72f), (-.25f, .24f), (.25f, .24f)];
        mesh.SetPaint(steel.WithGloss(.8f)).AddTube(radius: .09f, segments: 10, new(.05f, 1.9f, .2f), new(0, 1.75f, 0), new(0, 1.42f, 0));
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddRevolved(new(0, 1.05f, 0), segments: 30, edgeRadius: .06f, new(0, 0), new(.72f, 0),
            new(.66f, .18f), new(.2f, .42f), new(0, .42f));
        mesh.SetPaint(new Colour(0x4FB4EE).WithGloss(.7f));
        foreach (var (x, y) in drops) DrawWaterDrop(mesh, x, y);
    }

    static void DrawWaterDrop(MeshBuilder mesh, float x, float y)
    {
        mesh.AddSphere(new(x, y, 0), radius: .12f, detail: 6);
        mesh.AddTube(7, static t => .11f * (1 - t), new(x, y, 0), new(x, y + .28f, 0));
    }

    static void DrawShowerPole(MeshBuilder mesh)
    {
        const float PoleZ = .9f;
        const float BendHeight = ShowerHeight + .6f;
        mesh.SetPaint(steel.WithGloss(.8f));
        mesh.AddTube(radius: .1f, segments: 12,
        [
            new(0, 0, PoleZ),
            new(0, ShowerHeight + .1f, PoleZ),
            new(0, BendHeight, .6f),
            new(0, BendHeight, 0),
            new(0, ShowerHeight + .3f, 0),
        ]);
        mesh.SetPaint(Palette.Honey.WithGloss(.6f));
        mesh.AddRevolved(new(0, ShowerHeight, 0), segments: 30, edgeRadius: .06f, new(0, 0), new(.72f, 0), new(.66f, .14f),
            new(.2f, .34f), new(0, .34f));
    }

    static void DrawTubWithWater(MeshBuilder mesh)
    {
        const float RimRadius = 1.86f;
        const float RimHeight = 1.56f;
        const float InnerHeight = 1.2f;
        const float WaterBottom = 1.18f;
        const float WaterRadius = 1.45f;
        const float WaterDepth = .1f;
        mesh.SetPaint(enamel.WithGloss(.7f));
        mesh.AddRevolved(segments: 44, edgeRadius: .12f,
        [
            new(0, 0), new(1.35f, 0), new(1.72f, 1.35f), new(RimRadius, 1.4f),
            new(RimRadius, RimHeight), new(1.52f, RimHeight), new(1.46f, InnerHeight), new(0, InnerHeight),
        ]);
        mesh.SetPaint(new Colour(0x8FDCF0).WithGloss(.8f));
        mesh.AddRevolved(new(0, WaterBottom, 0), segments: 36, edgeRadius: .02f, new(0, 0), new(WaterRadius, 0),
            new(WaterRadius, WaterDepth), new(0, WaterDepth));
    }

    static void DrawFoam(MeshBuilder mesh)
    {
        const float FoamHeight = 1.34f;
        (float X, float Z, float Radius)[] bubbles =
        [
            (-1.4f, -.3f, .34f), (-1, -.8f, .3f), (-.4f, -1, .36f), (.3f, -1, .3f),
            (.9f, -.85f, .37f), (1.4f, -.3f, .32f), (-1.3f, .4f, .36f), (1.3f, .4f, .35f),
        ];
        mesh.SetPaint(foam);
        foreach (var (x, z, radius) in bubbles) mesh.AddSphere(new(x, FoamHeight, z), radius, detail: 6);
    }

    static void DrawTubFeet(MeshBuilder mesh)
    {
        Vector3 footRadii = new(.26f, .2f, .26f);
        mesh.SetPaint(Palette.Honey.WithGloss(.5f));
        mesh.ForBothSides(1.1f, x => mesh.AddSphere(new(x, .08f, -.7f), footRadii, detail: 6));
    }

    static void DrawStep(MeshBuilder mesh)
    {
        const float Width = 15;
        const float Depth = 4.4f;
        const float EdgeHeight = .16f;
        mesh.SetPaint(new Colour(0xDDF3F2).WithGloss(.4f));
        mesh.AddStandingBox(0, 0, 0, new(Width, PlatformHeight, Depth), edgeRadius: .1f);
        mesh.SetPaint(new Colour(0x7FD0D0).WithGloss(.4f));
        mesh.AddStandingBox(0, PlatformHeight - EdgeHeight, -Depth / 2, new(Width, EdgeHeight, .14f), edgeRadius: .04f);
    }
}
