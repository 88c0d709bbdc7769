using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.AmusementPark;

/// <summary>3D models of the fair: the food stand, the table and the roller coaster.</summary>
static class FairToys
{
    public const float CounterHeight = 1.75f;

    const float StandWidth = 6.4f;

    /// <summary>Positions of the stools relative to the dining table, in model units.</summary>
    public static readonly Vector3[] StoolPositions = [new(-2.5f, 0, -.3f), new(.3f, 0, -2.5f)];

    static readonly Colour cream = new(0xFFF1D6);
    static readonly Colour red = new(0xE2574C);

    /// <summary>3D model of the food stand, with an open front.</summary>
    public static Toy FoodStand { get; } = CreateToy("Food stand", static mesh =>
    {
        DrawCounter(mesh);
        DrawBackWall(mesh);
        DrawPosts(mesh);
        DrawAwning(mesh);
    });

    public static Toy Shelf { get; } = CreateToy("Shelf", static mesh =>
    {
        mesh.SetPaint(ParkToys.Oak).AddStandingBox(0, 0, 0, new(1.5f, CounterHeight, 1), edgeRadius: .08f);
    });

    public static Toy Table { get; } = CreateToy("Table", static mesh =>
    {
        DrawTableLeg(mesh);
        DrawTableTop(mesh);
        foreach (var position in StoolPositions) DrawStool(mesh, position);
    });

    public static Toy CoasterCar { get; } = CreateToy("Coaster car", static mesh =>
    {
        mesh.SetPaint(red).AddBox(0, .35f, 0, new(.9f, .6f, 1.5f), edgeRadius: .2f);
        mesh.SetPaint(ParkToys.Brass).AddBox(0, .1f, 0, new(1, .14f, 1.6f), edgeRadius: .06f);
        mesh.SetPaint(cream).AddSphere(new(0, .95f, -.1f), new Vector3(.34f), detail: 7);
    });

    /// <summary>Creates the 3D model of a roller coaster track along a path, with supports below the rails.</summary>
    public static Model CreateRails(IReadOnlyList<Vector3> path) => Model.Create(mesh =>
    {
        const int FirstSupport = 3;
        const int SupportSpacing = 7;
        const float MinSupportHeight = .6f;
        mesh.SetPaint(cream);
        foreach (float side in (float[])[-.3f, .3f])
            mesh.AddTube(radius: .1f, segments: 6, [.. path.Select(position => position + new Vector3(0, 0, side))]);
        mesh.SetPaint(new Colour(0xD98A6A));
        for (int i = FirstSupport; i < path.Count; i += SupportSpacing)
        {
            var top = path[i];
            if (top.Y > MinSupportHeight) mesh.AddTube(radius: .11f, segments: 6, top with { Y = 0 }, top);
        }
    });

    static void DrawCounter(MeshBuilder mesh)
    {
        mesh.SetPaint(cream).AddStandingBox(0, 0, -1.1f, new(StandWidth, CounterHeight - .15f, .5f), edgeRadius: .12f);
        mesh.SetPaint(ParkToys.Oak).AddStandingBox(0, CounterHeight - .2f, -1.2f, new(StandWidth + .4f, .2f, 1.1f), edgeRadius: .08f);
        DrawCounterStripes(mesh);
    }

    static void DrawCounterStripes(MeshBuilder mesh)
    {
        const float StripeWidth = .8f;
        const float StripeInterval = 2 * StripeWidth;
        mesh.SetPaint(red);
        for (int stripe = 0; stripe < 4; stripe++)
            mesh.AddBox(-2.4f + stripe * StripeInterval, .75f, -1.38f, new(StripeWidth, 1.35f, .08f), edgeRadius: .04f);
    }

    static void DrawBackWall(MeshBuilder mesh) =>
        mesh.SetPaint(cream.Mix(ParkToys.Oak, .25f)).AddStandingBox(0, 0, 1.6f, new(StandWidth, 5.4f, .3f), edgeRadius: .1f);

    static void DrawPosts(MeshBuilder mesh)
    {
        mesh.SetPaint(ParkToys.Brass);
        foreach (float x in (float[])[-3.1f, 3.1f]) mesh.AddTube(radius: .12f, segments: 8, new(x, 0, -1.5f), new(x, 5.1f, -1.5f));
    }

    // Adds the awning of the food stand, which slopes and has stripes in two colours. Its front edge hangs down.
    static void DrawAwning(MeshBuilder mesh)
    {
        const float StripeWidth = .9f;
        const float Gap = .02f;
        for (int stripe = 0; stripe < 8; stripe++)
        {
            float x = -3.15f + stripe * StripeWidth;
            mesh.SetPaint(stripe % 2 == 0 ? red : cream);
            using (mesh.PushTransform(new Vector3(x, 5.35f, -.2f), pitch: -14)) mesh.AddBox(new(StripeWidth, .16f, 4.4f), edgeRadius: .06f);
            using (mesh.PushTransform(x, 4.78f, -2.36f)) mesh.AddBox(new(StripeWidth - Gap, .6f, .1f), edgeRadius: .05f);
        }
    }

    static void DrawTableLeg(MeshBuilder mesh)
    {
        const float Height = 1.5f;
        Vector2[] profile = [new(0, 0), new(.9f, 0), new(.25f, .3f), new(.2f, Height), new(0, Height)];
        mesh.SetPaint(cream).AddRevolved(default, segments: 30, edgeRadius: .08f, profile);
    }

    static void DrawTableTop(MeshBuilder mesh)
    {
        const float Radius = 1.9f;
        const float Thickness = .18f;
        Vector2[] profile = [new(0, 0), new(Radius, 0), new(Radius, Thickness), new(0, Thickness)];
        mesh.SetPaint(red).AddRevolved(new(0, 1.45f, 0), segments: 40, edgeRadius: .07f, profile);
    }

    static void DrawStool(MeshBuilder mesh, Vector3 position)
    {
        const float LegHeight = .8f;
        const float CushionRadius = .75f;
        const float CushionThickness = .16f;
        var cushionPosition = position + new Vector3(0, .78f, 0);
        Vector2[] legProfile = [new(0, 0), new(.7f, 0), new(.5f, LegHeight), new(0, LegHeight)];
        Vector2[] cushionProfile = [new(0, 0), new(CushionRadius, 0), new(CushionRadius, CushionThickness), new(0, CushionThickness)];
        mesh.SetPaint(ParkToys.Oak).AddRevolved(position, segments: 28, edgeRadius: .08f, legProfile);
        mesh.SetPaint(cream).AddRevolved(cushionPosition, segments: 28, edgeRadius: .05f, cushionProfile);
    }
}
