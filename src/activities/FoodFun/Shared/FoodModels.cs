namespace Mobbi.FoodFun;

/// <summary>3D models and shapes shared by several sub-scenes of the food play set.</summary>
static class FoodModels
{
    /// <summary>3D model of a hot food surface that emits steam.</summary>
    public static readonly Model SteamingTop =
        Model.Create(static mesh => mesh.AddCylinder(radius: .7f, height: .05f, edgeRadius: .02f, segments: 10));

    /// <summary>3D model of a whisk, three units long, with the origin at the top.</summary>
    public static readonly Model Whisk = Model.Create(static mesh =>
    {
        const int LoopCount = 6;
        mesh.SetPaint(new Colour(0xD8E0EC)).AddTube(radius: .18f, segments: 8, default, new(0, -1, 0));
        for (int loop = 0; loop < LoopCount; loop++)
        {
            using var _ = mesh.PushTransform(Vector3.Zero, yaw: loop * 360 / LoopCount);
            mesh.AddTube(radius: .07f, segments: 6, new(.1f, -.9f, 0), new(.6f, -1.7f, 0), new(.75f, -2.4f, 0), new(0, -3, 0));
        }
    });

    /// <summary>Adds a swirl of whipped cream or batter to the mesh, as a stack of rings that get smaller towards the top.</summary>
    public static void AddSwirl(this MeshBuilder mesh, Vector3 position, float radius)
    {
        for (int i = 0; i < 4; i++)
        {
            float width = 1 - .24f * i;
            mesh.AddSphere(position.Add(y: i * .25f * radius), new Vector3(width, .3f, width) * radius, detail: 5);
        }
    }

    /// <summary>Adds a round paper doily to the mesh, one unit wide and facing the camera.</summary>
    public static void AddDoily(this MeshBuilder mesh, Colour paper) => mesh.SetPaint(paper.WithGloss(.15f))
        .AddExtruded(CreateScallopedCircle(mesh, radius: .47f, 14, depth: .03f), thickness: .04f, edgeRadius: .015f);

    /// <summary>Creates the outline of a scalloped circle.</summary>
    /// <param name="waves">Number of waves around the circle.</param>
    /// <param name="depth">Amplitude of the waves.</param>
    public static Outline CreateScallopedCircle(MeshBuilder mesh, float radius, int waves, float depth)
    {
        int pointCount = waves * mesh.GetStepCount(6, min: 4);
        var points = Angle.Directions(pointCount)
            .Select((direction, i) => direction * (radius + depth * MathF.Sin(i * MathF.Tau * waves / pointCount)));
        return Outline.SmoothClosed([.. points]);
    }

    /// <summary>Adds an open bowl with a pale interior to the mesh. It stands at the mesh builder's current origin.</summary>
    public static void AddOpenBowl(this MeshBuilder mesh, float radius, float height, Colour glaze)
    {
        using var _ = mesh.PushScale(radius, height, radius);
        var outside = mesh.CreateSmoothProfile(new(.42f, .04f), new(.72f, .22f), new(.93f, .6f), new(1, .97f));
        var inside = mesh.CreateSmoothProfile(new(.95f, .97f), new(.87f, .6f), new(.6f, .25f), new(0, .16f));
        mesh.SetPaint(glaze).AddRevolved(40, outside);
        mesh.AddRevolved(segments: 32, edgeRadius: .02f, new(0, 0), new(.5f, 0), new(.48f, .1f), new(0, .1f));
        mesh.SetPaint(Palette.Milk).AddRevolved(40, inside);
        using (mesh.PushTransform(0, .97f, 0)) mesh.AddFlatRing(radius: .975f, thickness: .05f, segments: 40);
    }
}
