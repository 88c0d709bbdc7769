namespace Mobbi.ConstructionSite;

/// <summary>3D models of the quarry, and of the earth and rocks that are dug up or broken off there. Sizes are in world units.</summary>
static class QuarryModels
{
    static readonly Colour earth = new(0x7C4A2C);
    static readonly Colour seam = new(0xA8583C);

    // Model of a boulder that consists of overlapping boxes at different angles, which results in edges and flat sides.
    public static Model Boulder { get; } = Model.Create(mesh =>
    {
        for (int i = 0; i < 3; i++)
        {
            Paint stone = new Colour(0x8494BC).Mix(Palette.Milk, .07f * i).WithGloss(.25f);
            using var box = mesh.PushTransform(new Vector3(.07f * (i - 1), 0, 0), yaw: 50 * i, pitch: 35 * i + 10, roll: 25 - 40 * i);
            mesh.SetPaint(stone).AddBox(new(.66f, .54f, .6f), edgeRadius: .12f, steps: 1);
        }
    });

    public static Model Rubble { get; } = CreateLumps(earth.Mix(Palette.Carrot, .3f),
        [new(0, 0, 0, .22f), new(.26f, -.1f, 0, .16f), new(-.24f, -.08f, -.1f, .18f), new(.05f, .22f, 0, .14f)], .03f);

    public static Model Dirt { get; } = CreateLumps(earth, [new(0, 0, 0, .24f), new(.17f, 0, .05f, .19f), new(-.17f, -.02f, 0, .2f)], .1f);

    /// <summary>3D model of clods of earth and pebbles around the hole.</summary>
    public static Model Clods { get; } = Model.Create(mesh =>
    {
        const int ClodCount = 17;
        const float GoldenAngle = 137.5f;
        Colour[] shades = [new(0xE8C890), new(0xA8602E), new(0xC98442)];
        for (int i = 0; i < ClodCount; i++)
        {
            // The remainders vary the size and the distance from clod to clod.
            float radius = .07f + .05f * (i * 7 % 5 / 4f);
            float distance = MoundSurface.Radius * (.8f + .34f * (i * 11 % 7 / 6f));
            var position = Angle.Direction(i * GoldenAngle) * distance;
            float height = distance > MoundSurface.Radius ? radius * .5f : .1f;
            mesh.SetPaint(shades[i % shades.Length])
                .AddSphere(new(position.X, height, position.Y), new Vector3(radius * 1.25f, radius, radius));
        }
    });

    /// <summary>Creates the model of a heap of excavated sand.</summary>
    public static Toy CreateHeap(Colour colour) => SiteModels.CreateProp("Heap", mesh => mesh.SetPaint(colour.WithGloss(0))
        .AddRevolved(segments: 36, edgeRadius: .3f, new(0, 0), new(2.3f, 0), new(1.25f, 1.05f), new(.4f, 1.75f), new(0, 1.85f)));

    /// <summary>Creates the model of a step in the quarry wall: a wavy ledge above darker layers of rock.</summary>
    /// <param name="wavePhase">Phase of the wave along the edge, in radians.</param>
    public static Model CreateTerrace(float height, Colour colour, float wavePhase) => Model.Create(mesh =>
    {
        const float HalfWidth = 15;
        const float Depth = 6;
        const int EdgeSteps = 60;
        const float WaveHeight = .5f;
        const float RippleHeight = .22f;
        DrawLayer(colour, thickness: .55f, top: height, inset: 0);
        DrawLayer(colour.Mix(seam, .45f), thickness: .45f, top: height - .55f, inset: .16f);
        DrawLayer(colour.Mix(seam, .12f), thickness: height - 1, top: height - 1, inset: .04f);

        void DrawLayer(Colour rock, float thickness, float top, float inset)
        {
            var frontEdge = Enumerable.Range(0, EdgeSteps + 1).Select(i => GetEdgePoint(i, inset));
            Vector2[] outline = [.. frontEdge, new(-HalfWidth, Depth), new(HalfWidth, Depth)];
            using var layer = mesh.PushTransform(new Vector3(0, top - thickness / 2, 0), pitch: 90);
            mesh.SetPaint(rock.WithGloss(0)).AddExtruded(mesh.RoundedOutline(.2f, outline), thickness, edgeRadius: .15f);
        }

        // Returns a point on the wavy front edge of the quarry wall, from the right end (0) to the left end (60).
        Vector2 GetEdgePoint(int index, float inset)
        {
            float phase = .5f * index + wavePhase;
            float x = HalfWidth * (1 - index / (EdgeSteps / 2f));
            return new(x, WaveHeight * MathF.Sin(phase) + RippleHeight * MathF.Sin(2.3f * phase + inset) + inset);
        }
    });

    public static Model DirtHole { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(earth).AddFlatRing(radius: .28f, thickness: .09f);
        mesh.SetPaint(earth.Mix(Palette.Night, .5f)).AddCylinder(radius: .26f, height: .02f, edgeRadius: .005f, segments: 16);
    });

    /// <summary>3D model of the sand in the truck bed, in toy units.</summary>
    public static Model Sand { get; } =
        Model.Create(mesh => mesh.SetPaint(earth.Mix(Palette.Straw, .35f)).AddStandingBox(new(2.6f, .9f, 4.2f), edgeRadius: .3f));

    public static Toy MoneyBag { get; } = SiteModels.CreateProp("Money bag", mesh =>
    {
        mesh.SetPaint(Palette.Leaf)
            .AddMetaballs([new(0, .6f, 0, .66f), new(0, 1.2f, 0, .22f), new(0, 1.55f, 0, .3f)], blendDistance: .2f, floor: 0);
        using (mesh.PushTransform(0, 1.27f, 0)) mesh.SetPaint(Palette.Poppy).AddFlatRing(radius: .27f, thickness: .07f);
        using (mesh.PushTransform(0, .62f, -.62f)) mesh.SetPaint(Palette.Honey).AddUprightDisc(radius: .32f, thickness: .1f);
    });

    static Model CreateLumps(Colour colour, Vector4[] balls, float blend) =>
        Model.Create(mesh => mesh.SetPaint(colour.WithGloss(.4f)).AddMetaballs(balls, blend));
}
