namespace Toybox.Toys.People;

/// <summary>3D models of headgear that encloses the whole head, with an opening for the face.</summary>
public static class FullHelmets
{
    static readonly FaceOpening spaceOpening = new(HalfWidth: .82f, HalfHeight: .66f, Height: -.04f);

    /// <summary>Knight's helmet with a raised visor and a plume.</summary>
    public static Hat Knight => field ??= CreateHelmet(new(HalfWidth: .70f, HalfHeight: .60f, Height: -.10f), (mesh, opening) =>
    {
        mesh.Paint = new Colour(0xB9C4D0).WithGloss(.9f);
        HeadShell.Helmet.DrawRim(mesh, opening, thickness: .055f);
        HeadShell.Helmet.DrawRaisedVisor(mesh, thickness: .10f, elevation: 30);
        mesh.Paint = Palette.Poppy.WithGloss(.3f);
        Vector3[] plume = [new(0, 1.02f, .1f), new(0, 1.46f, -.20f), new(0, 1.34f, -.72f), new(0, .92f, -.98f)];
        mesh.AddTube(segments: 9, t => .12f + .13f * MathF.Sin(t * MathF.PI), plume);
    });

    /// <summary>Space helmet with a visor and an antenna.</summary>
    public static Hat Space => field ??= CreateHelmet(spaceOpening, (mesh, _) =>
    {
        DrawSpaceRim(mesh);
        Vector3 antennaTip = new(1.22f, 1.16f, -.10f);
        mesh.AddTube(radius: .03f, segments: 5, new(1.18f, .1f, -.06f), antennaTip);
        mesh.Paint = Palette.Poppy.WithGloss(.8f);
        mesh.AddSphere(antennaTip with { Y = 1.20f }, radius: .08f, detail: 3);
    });

    /// <summary>Space helmet without the antenna, for narrow cabins.</summary>
    public static Hat SpaceCabin => field ??= Space with { Details = HeadBuilder.CreateHeadModel(DrawSpaceRim) };

    /// <summary>Racing helmet with a stripe and a raised visor.</summary>
    public static Hat Racing => field ??= CreateHelmet(new(HalfWidth: .78f, HalfHeight: .54f, Height: -.06f), (mesh, opening) =>
    {
        mesh.Paint = Palette.Night.WithGloss(.4f);
        HeadShell.Helmet.DrawRim(mesh, opening, thickness: .05f);
        mesh.Paint = Palette.Milk.WithGloss(.9f);
        Vector3[] stripe = [new(0, .62f, .86f), new(0, .98f, .38f), new(0, 1.02f, -.30f), new(0, .58f, -.92f), new(0, -.1f, -1.08f)];
        mesh.AddTube(radius: .10f, segments: 8, stripe);
        mesh.Paint = Palette.Night.WithGloss(1);
        HeadShell.Helmet.DrawRaisedVisor(mesh, thickness: .11f, elevation: 32);
    });

    /// <summary>Beekeeper's straw hat with a veil.</summary>
    public static Hat Beekeeper => field ??= CreateHelmet(new(HalfWidth: .84f, HalfHeight: .62f, Height: -.16f), (mesh, opening) =>
    {
        mesh.Paint = Palette.Straw.WithGloss(.2f);
        Vector2[] brimAndCrown =
            [new(.9f, -.06f), new(1.50f, -.16f), new(1.54f, -.08f), new(1.02f, .02f), new(.92f, .44f), new(.70f, .62f), new(0, .66f)];
        using (mesh.PushTransform(new Vector3(0, .50f, -.04f), pitch: -6))
            mesh.AddRevolved(segments: 30, edgeRadius: .05f, brimAndCrown);
        mesh.Paint = Palette.Night.WithGloss(.2f);
        HeadShell.Helmet.DrawRim(mesh, opening, thickness: .04f);
    });

    /// <summary>Creates a helmet that encloses the whole head, with an opening for the face.</summary>
    /// <param name="draw">Adds the details of the helmet, relative to the centre of the head.</param>
    static Hat CreateHelmet(FaceOpening opening, Action<MeshBuilder, FaceOpening> draw) => new(HeadShell.Helmet.Build(opening))
    {
        HidesHair = true, Details = HeadBuilder.CreateHeadModel(mesh => draw(mesh, opening)),
    };

    static void DrawSpaceRim(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(.9f);
        HeadShell.Helmet.DrawRim(mesh, spaceOpening, thickness: .075f);
        mesh.Paint = new Colour(0xAEB8C4).WithGloss(.7f);
        foreach (float side in Drawing.BothSides)
        {
            Vector2[] earCap = [new(0, 0), new(.24f, 0), new(.20f, .12f), new(0, .13f)];
            using (mesh.PushTransform(new Vector3(side * 1.12f, -.02f, -.04f), roll: side * -90))
                mesh.AddRevolved(segments: 14, edgeRadius: .04f, earCap);
        }
    }
}
