namespace Mobbi.ConstructionSite;

/// <summary>3D models of the portable toilet and its door, in world units.</summary>
static class ToiletCabinModel
{
    /// <summary>Height of the toilet seat above the ground, in units.</summary>
    public const float SeatHeight = .62f;

    static readonly Colour blue = new(0x2F8FE0);

    /// <summary>3D model of the portable toilet, which is open towards +z.</summary>
    public static Model Cabin { get; } = Model.Create(mesh =>
    {
        DrawCabinWalls(mesh);
        DrawToilet(mesh);
        mesh.SetPaint(SiteModels.Steel).AddTube(radius: .07f, segments: 8, new(.45f, 2.6f, -.4f), new(.45f, 3.05f, -.4f));
    });

    /// <summary>
    /// 3D model of the toilet's door, with its hinge at x = 0. It is so low that the head of a sitting figure is visible above it.
    /// </summary>
    public static Model Door { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(blue.Mix(Palette.Milk, .15f)).AddStandingBox(.63f, .16f, 0, new(1.26f, 1.08f, .09f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(1.1f, .75f, .08f), radius: .07f);
        using (mesh.PushTransform(new Vector3(.6f, .78f, .1f), scale: .5f))
            mesh.SetPaint(Palette.Blossom).AddModel(ParticleArt.Heart, Palette.Blossom);
    });

    static void DrawCabinWalls(MeshBuilder mesh)
    {
        Paint floor = SiteModels.Steel;
        Paint backWall = Palette.Sky;
        Paint roof = Palette.Milk;
        mesh.SetPaint(floor).AddStandingBox(new(1.55f, .12f, 1.4f), edgeRadius: .04f);
        mesh.SetPaint(blue).ForBothSides(.68f, x => mesh.AddStandingBox(x, .1f, 0, new(.12f, 2.4f, 1.3f), edgeRadius: .05f));
        mesh.SetPaint(backWall).AddStandingBox(0, .1f, -.6f, new(1.4f, 2.4f, .1f), edgeRadius: .04f);
        mesh.SetPaint(blue).AddStandingBox(0, 2.25f, .6f, new(1.4f, .3f, .12f), edgeRadius: .04f);
        mesh.SetPaint(roof).AddStandingBox(0, 2.48f, 0, new(1.7f, .26f, 1.6f), edgeRadius: .12f);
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
