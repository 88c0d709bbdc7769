namespace Mobbi.Treehouse;

/// <summary>3D models of the skate park, in toy units.</summary>
static class SkateModels
{
    /// <summary>Toy units per world unit. Converts the dimensions of <see cref="HalfPipe"/>.</summary>
    public const float UnitsPerWorldUnit = 2;

    /// <summary>Height of the half-pipe's decks, in toy units.</summary>
    public const float DeckHeight = UnitsPerWorldUnit * HalfPipe.DeckHeight;

    const float PipeHalfWidth = 13;

    static readonly Colour plywood = new(0xF2C98A);
    static readonly Colour plywoodEdge = new(0xC98E4F);
    static readonly Colour steel = new(0xDCE4EA);

    /// <summary>3D model of the half-pipe, with a deck on each side.</summary>
    public static readonly Model Pipe = Model.Create(static mesh =>
    {
        const float Depth = UnitsPerWorldUnit * (HalfPipe.BackZ - HalfPipe.FrontZ);
        const float FrontZ = UnitsPerWorldUnit * HalfPipe.FrontZ;
        AddPipeBody(mesh, Depth);
        AddPlywoodLayers(mesh, FrontZ);
        mesh.SetPaint(steel.WithGloss(.8f)).ForBothSides(UnitsPerWorldUnit * HalfPipe.LipX, x =>
            mesh.AddTube(radius: .13f, segments: 8, new(x, DeckHeight, FrontZ - .05f), new(x, DeckHeight, FrontZ + Depth)));
    });

    /// <summary>3D model of the banner on the front of the half-pipe, tinted in the colour of the deck.</summary>
    public static readonly Model Banner = Model.Create(static mesh => mesh.SetPaint(Paint.Tinted.WithGloss(.3f))
        .AddStandingBox(0, 0, 0, new(5.4f, 2.5f, .16f), edgeRadius: .1f));

    public static readonly Model Pole = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.5f))
            .AddRevolved(default, segments: 12, edgeRadius: .03f, new(0, 0), new(.13f, 0), new(.1f, 6.6f), new(0, 6.6f));
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddSphere(new(0, 6.7f, 0), radius: .26f);
    });

    /// <summary>3D model of the flag's cloth, which flies to the right from the top of the pole.</summary>
    public static readonly Model Cloth = Model.Create(static mesh =>
    {
        Vector2[] topEdge = [.. Enumerable.Range(0, 13).Select(GetWavePoint)];
        var bottomEdge = topEdge.Select(static point => point.Add(y: -2.3f + .05f * point.X));
        var cloth = Outline.RoundedClosed(radius: .02f, steps: 1, [.. bottomEdge, .. topEdge.Reverse()]);
        mesh.SetPaint(Paint.Tinted.WithGloss(.3f)).AddExtruded(cloth, thickness: .16f, edgeRadius: .05f);

        static Vector2 GetWavePoint(int i) => new(.1f + .27f * i, -.05f - .16f * MathF.Sin(i * .55f));
    });

    /// <summary>3D model of a skateboard pointing along the x axis. The origin is on top, at the skater's feet.</summary>
    public static readonly Model Board = Model.Create(static mesh =>
    {
        // The outline of the deck from the side, with raised ends.
        var deck = Outline.RoundedClosed(radius: .06f, steps: 2,
            new(-1.75f, .14f), new(-1.2f, -.18f), new(1.2f, -.18f), new(1.75f, .14f),
            new(1.66f, .26f), new(1.12f, 0), new(-1.12f, 0), new(-1.66f, .26f));
        mesh.SetPaint(Paint.Tinted.WithGloss(.6f)).AddExtruded(deck, thickness: 1.3f, edgeRadius: .06f);
    });

    public static readonly Model Wheels = Model.Create(static mesh => mesh.ForBothSides(.9f, x =>
    {
        mesh.SetPaint(steel).AddBox(x, -.24f, 0, new(.18f, .16f, .9f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Milk.WithGloss(.5f));
        foreach (float z in stackalloc[] { -.5f, .5f })
            using (mesh.PushTransform(new(x, -.38f, z), pitch: 90))
                mesh.AddRevolved(default, segments: 14, edgeRadius: .04f, new(0, -.12f), new(.2f, -.12f), new(.2f, .12f), new(0, .12f));
    }));

    /// <summary>3D model of the trees on both sides of the half-pipe, with foliage that reaches into view.</summary>
    public static readonly Model Trees = Model.Create(static mesh =>
    {
        var bark = TreeParts.Bark.Mix(TreeParts.Plank, .25f);
        mesh.ForBothSides(9.6f, x => mesh.AddTrunk(foot: new(x, 0, 9), top: new(x * .97f, 15, 9), radius: 1.5f, bark));
        Clump[] leftCrowns =
        [
            new(-12.5f, 12.4f, 9, Radius: 3.4f), new(-8.2f, 13.6f, 8.4f, Radius: 3), new(-4.6f, 14.6f, 9, Radius: 2.3f),
            new(-11.5f, 17, 10, Radius: 4.6f), new(-6, 17.6f, 10, Radius: 3.6f),
        ];
        var rightCrowns = leftCrowns.Select(static crown => crown with { X = -crown.X });
        mesh.AddClumps(new(0x62B865), new(0x9ADB7C), [.. leftCrowns, .. rightCrowns]);
        // Rope between the trees.
        mesh.SetPaint(TreeParts.Bark)
            .AddTube(radius: .09f, segments: 6, new(-8.6f, 11.4f, 8.6f), new(0, 9.9f, 8.6f), new(8.6f, 11.4f, 8.6f));
    });

    static void AddPipeBody(MeshBuilder mesh, float depth)
    {
        var crossSection = Outline.RoundedClosed(radius: .05f, steps: 1,
        [
            new(-PipeHalfWidth, 0), new(PipeHalfWidth, 0), new(PipeHalfWidth, DeckHeight),
            .. GetSurfacePoints(depth: 0).Reverse(),
            new(-PipeHalfWidth, DeckHeight),
        ]);
        const float MiddleZ = UnitsPerWorldUnit * (HalfPipe.BackZ + HalfPipe.FrontZ) / 2;
        using (mesh.PushTransform(0, 0, MiddleZ))
            mesh.SetPaint(plywood.WithGloss(.25f)).AddExtruded(crossSection, depth, edgeRadius: .06f);
    }

    // Adds the visible edges of the layers of plywood below the surface.
    static void AddPlywoodLayers(MeshBuilder mesh, float frontZ)
    {
        foreach (var (depth, lightness) in new[] { (.34f, .34f), (.7f, .7f) })
        {
            var line = GetSurfacePoints(depth).Select(point => new Vector3(point, frontZ - .02f));
            mesh.SetPaint(plywoodEdge.Mix(plywood, lightness)).AddTube(radius: .055f, segments: 5, [.. line]);
        }
    }

    /// <summary>Returns points along a curve parallel to the half-pipe's surface, from left to right.</summary>
    /// <param name="depth">Distance of the curve below the surface.</param>
    static IEnumerable<Vector2> GetSurfacePoints(float depth)
    {
        const int Steps = 24;
        for (int i = 0; i <= Steps; i++)
        {
            var (feet, lean) = HalfPipe.GetPose(2f * i / Steps - 1);
            float slope = float.DegreesToRadians(lean);
            var up = new Vector2(-MathF.Sin(slope), MathF.Cos(slope));
            yield return UnitsPerWorldUnit * (feet - up * HalfPipe.SkateboardHeight) - up * depth;
        }
    }
}
