namespace Mobbi.ConstructionSite;

/// <summary>3D models of the portable toilet and its door, in world units.</summary>
static class ToiletCabinModel
{
    /// <summary>Height of the toilet seat above the ground, in units.</summary>
    public const float SeatHeight = .62f;

    public const float DoorWidth = 1.26f;

    /// <summary>Height of the underside of the roof above the ground, in units.</summary>
    public const float RoofHeight = 2.48f;

    /// <summary>Width of the roof along the x axis, in units.</summary>
    public const float RoofWidth = 1.7f;

    /// <summary>Depth of the roof along the z axis, in units.</summary>
    public const float RoofDepth = 1.6f;

    static readonly Colour blue = new(0x2F8FE0);

    /// <summary>3D model of the portable toilet, with its opening towards +z.</summary>
    public static Model Cabin { get; } = Model.Create(mesh =>
    {
        DrawCabinWalls(mesh);
        DrawToilet(mesh);
        DrawVentPipe(mesh);
    });

    /// <summary>3D model of the toilet's door, with its hinge at x = 0. The head of a seated character is visible above it.</summary>
    public static Model Door { get; } = Model.Create(mesh =>
    {
        const float Bottom = .16f;
        const float DecalHeight = .78f;
        mesh.SetPaint(blue.Mix(Palette.Milk, .15f)).AddStandingBox(DoorWidth / 2, Bottom, 0, new(DoorWidth, 1.08f, .09f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(1.1f, .75f, .08f), radius: .07f);
        using (mesh.PushTransform(new Vector3(.6f, DecalHeight, .1f), scale: .5f))
            mesh.SetPaint(Palette.Blossom).AddModel(ParticleArt.Heart, Palette.Blossom);
    });

    static void DrawCabinWalls(MeshBuilder mesh)
    {
        const float FloorHeight = .1f;
        const float WallHeight = 2.4f;
        const float InnerWidth = 1.4f;
        const float LintelHeight = .3f;
        mesh.SetPaint(SiteModels.Steel).AddStandingBox(new(1.55f, .12f, InnerWidth), edgeRadius: .04f);
        mesh.SetPaint(blue).ForBothSides(.68f, x =>
            mesh.AddStandingBox(x, FloorHeight, 0, new(.12f, WallHeight, 1.3f), edgeRadius: .05f));
        mesh.SetPaint(Palette.Sky).AddStandingBox(0, FloorHeight, -.6f, new(InnerWidth, WallHeight, .1f), edgeRadius: .04f);
        mesh.SetPaint(blue).AddStandingBox(0, 2.25f, .6f, new(InnerWidth, LintelHeight, .12f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, RoofHeight, 0, new(RoofWidth, .26f, RoofDepth), edgeRadius: .12f);
    }

    static void DrawVentPipe(MeshBuilder mesh)
    {
        Vector3 bottom = new(.45f, RoofHeight + .12f, -.4f);
        mesh.SetPaint(SiteModels.Steel).AddTube(radius: .07f, segments: 8, bottom, bottom with { Y = 3.05f });
    }

    static void DrawToilet(MeshBuilder mesh)
    {
        const float RimHeight = SeatHeight - .1f;
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(new(0, .1f, -.05f), segments: 22, edgeRadius: .05f, new(0, 0), new(.25f, 0), new(.24f, .25f), new(.4f, RimHeight),
            new(0, RimHeight));
        mesh.AddStandingBox(0, .65f, -.45f, new(.7f, .55f, .22f), edgeRadius: .06f);
    }
}
