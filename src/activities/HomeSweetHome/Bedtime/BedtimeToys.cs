namespace Mobbi.HomeSweetHome;

/// <summary>3D models for the bedtime sub-scene, such as the night light, in toy units.</summary>
static class BedtimeToys
{
    /// <summary>3D model of the front edge of the partition wall between the nursery and the living room.</summary>
    public static readonly Model Partition = Model.Create(static mesh =>
    {
        const float Depth = 2.6f;
        mesh.SetPaint(Palette.Milk.Mix(new(0xC9A8E0), .3f).WithGloss(.25f));
        mesh.AddStandingBox(0, 0, -Depth / 2, new(.5f, 16, Depth), edgeRadius: .2f);
        mesh.SetPaint(Palette.Milk.WithGloss(.35f));
        mesh.AddStandingBox(0, 0, -Depth / 2 - .05f, new(.8f, .7f, Depth + .2f), edgeRadius: .12f);
    });

    /// <summary>Night light in the shape of a star sleeping on a cloud.</summary>
    public static readonly Toy StarLamp = new()
    {
        Name = "Star lamp",
        Model = Model.Create(static mesh =>
        {
            DrawCloud(mesh);
            DrawStar(mesh);
            DrawSleepingFace(mesh);
        }),
    };

    /// <summary>3D model of a star of light that the night light projects onto the wall.</summary>
    public static readonly Model StarOfLight = Model.Create(static mesh =>
    {
        const float TipRadius = .8f;
        const float NotchRadius = .46f;
        Vector2[] corners =
            [.. Angle.Directions(10, startAngle: 90).Select(static (direction, i) => direction * (i % 2 == 0 ? TipRadius : NotchRadius))];
        mesh.SetPaint(new Colour(0xFFF0B8).Unlit());
        mesh.AddExtruded(mesh.RoundedOutline(.2f, corners), thickness: .02f, edgeRadius: .005f);
    });

    public static readonly Toy Candle = new()
    {
        Name = "Candle",
        Model = Model.Create(static mesh =>
        {
            // Saucer.
            mesh.SetPaint(Palette.Honey.WithGloss(.5f));
            mesh.AddRevolved(segments: 18, edgeRadius: .04f, new(0, 0), new(.3f, 0), new(.34f, .12f), new(0, .12f));
            mesh.SetPaint(Palette.Milk.WithGloss(.3f));
            mesh.AddRevolved(segments: 16, edgeRadius: .04f, new(0, .1f), new(.15f, .1f), new(.15f, .8f), new(0, .8f));
        }),
    };

    static void DrawCloud(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Sky, .15f).WithGloss(.3f));
        foreach (var (x, size) in new[] { (-.55f, .3f), (0, .42f), (.55f, .3f) })
            mesh.AddSphere(new(x, size * .7f, 0), new Vector3(size * 1.2f, size, size), detail: 6);
    }

    static void DrawStar(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xFFD75E).Unlit());
        using var _ = mesh.PushTransform(0, 1.55f, 0);
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 1.05f), thickness: .5f, edgeRadius: .2f);
    }

    static void DrawSleepingFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa);
        mesh.ForBothSides(.26f, x => DrawClosedEye(mesh, x));
        mesh.AddSmile(new(0, 1.42f, -.29f), halfWidth: .13f, thickness: .035f);
        // Cheeks.
        mesh.SetPaint(Palette.Blossom.Unlit());
        mesh.ForBothSides(.44f, x => mesh.AddSphere(new(x, 1.42f, -.25f), new Vector3(.1f, .07f, .03f), detail: 4));
    }

    static void DrawClosedEye(MeshBuilder mesh, float x) =>
        mesh.AddTube(radius: .035f, segments: 6, new(x - .11f, 1.62f, -.28f), new(x, 1.55f, -.3f), new(x + .11f, 1.62f, -.28f));
}
