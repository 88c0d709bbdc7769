using static Mobbi.SpaceExplorers.PlanetLoop;

namespace Mobbi.SpaceExplorers;

/// <summary>Models of the landscape, which are tinted in the colours of the planet, and of the objects on it.</summary>
static class PlanetModels
{
    public const float PoleHeight = 2.7f;

    /// <summary>Colours of flags and flag holes, indexed by <see cref="FlagColors"/>.</summary>
    public static readonly Colour[] FlagColours = [new(0xFFD21E), new(0xFF4B3A), new(0x8A4FE0), new(0x0C8FB4), new(0x6FD034)];

    /// <summary>
    /// Models of the icons on flags and flag holes, indexed by <see cref="FlagColors"/>. They help players who cannot distinguish the
    /// colours.
    /// </summary>
    public static readonly Model[] Icons =
    [
        CreateIcon(static mesh => Symbols.CreateStar(mesh, radius: .34f)),
        CreateIcon(static mesh => Symbols.CreateHeart(mesh, radius: .3f)),
        CreateIcon(static mesh => Outline.Circle(default, radius: .27f, segments: 24)),
        CreateIcon(static mesh => Symbols.CreatePlus(mesh, halfWidth: .28f, thickness: .1f)),
        CreateIcon(static mesh => Symbols.CreateRectangle(mesh, width: .48f, height: .48f)),
    ];

    static readonly Colour metal = new(0xDDE4F0);
    static readonly Colour darkGrey = new(0x39405F);

    /// <summary>
    /// Model of the planet's ground. It repeats the full circumference twice, so that its ends are always off the screen.
    /// </summary>
    public static readonly Model Ground = Model.Create(mesh =>
    {
        const int ColumnCount = 256;
        float[] rowDepths = [-7, -4.5f, -2.6f, -1.2f, 0, 1.2f, 2.6f, 4.2f, 6, 8.5f, 12, 16];
        mesh.Paint = Paint.Tinted.WithGloss(.08f);
        var vertices = new uint[rowDepths.Length, ColumnCount + 1];
        for (int row = 0; row < rowDepths.Length; row++)
        {
            for (int column = 0; column <= ColumnCount; column++)
            {
                float x = (column / (float)ColumnCount - .5f) * 2 * Length;
                float z = rowDepths[row];
                vertices[row, column] = mesh.AddVertex(GetPointOnGround(x, z), GetGroundNormal(x, z));
            }
        }
        for (int row = 0; row + 1 < rowDepths.Length; row++)
        {
            for (int column = 0; column < ColumnCount; column++)
            {
                mesh.AddQuad(
                    vertices[row, column], vertices[row + 1, column],
                    vertices[row + 1, column + 1], vertices[row, column + 1]);
            }
        }
    });

    /// <summary>Model of a mountain ridge directly behind the ground. Each ridge contains the planet's circumference twice.</summary>
    public static readonly Model NearRidges = CreateRidge(height: 1.6f, amplitude: .55f, peaks: 7, phase: .3f);
    public static readonly Model MiddleRidges = CreateRidge(height: 2.6f, amplitude: .9f, peaks: 5, phase: 1.9f);
    public static readonly Model FarRidges = CreateRidge(height: 4.2f, amplitude: 1.7f, peaks: 3, phase: .8f);

    public static readonly Model FlagPole = Model.Create(mesh =>
    {
        mesh.SetPaint(metal.WithGloss(1)).AddTube(radius: .075f, segments: 8, default, new(0, PoleHeight, 0));
        mesh.SetPaint(Palette.Honey.WithGloss(1)).AddSphere(new(0, PoleHeight + .08f, 0), radius: .16f, detail: 5);
    });

    public static readonly Model FlagCloth = Model.Create(mesh =>
    {
        Vector2[] corners = [new(-.78f, -.58f), new(.1f, -.48f), new(.8f, -.55f), new(.8f, .5f), new(.1f, .58f), new(-.78f, .48f)];
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        using (mesh.PushTransform(-.82f, PoleHeight - .62f, 0))
            mesh.AddExtruded(mesh.RoundedOutline(.12f, corners), thickness: .12f, edgeRadius: .05f);
    });

    /// <summary>Model of the raised rim of a flag hole, which is tinted in the colour of the hole.</summary>
    public static readonly Model FlagHoleRim = Model.Create(mesh =>
    {
        Vector2[] rimProfile =
            [new(0, -.3f), new(1.15f, -.3f), new(1.15f, .02f), new(.62f, .62f), new(.34f, .62f), new(.34f, .1f), new(0, .1f)];
        mesh.SetPaint(Paint.Tinted.WithGloss(.8f)).AddRevolved(segments: 30, edgeRadius: .1f, rimProfile);
    });

    /// <summary>Model of the white ring and the dark inside of a flag hole.</summary>
    public static readonly Model FlagHoleRing = Model.Create(mesh =>
    {
        using (mesh.PushTransform(0, .64f, 0)) mesh.SetPaint(Palette.Milk.WithGloss(1)).AddFlatRing(radius: .48f, thickness: .1f);
        using (mesh.PushTransform(0, .3f, 0))
            mesh.SetPaint(darkGrey).AddCylinder(radius: .34f, height: .05f, edgeRadius: .02f, segments: 20);
    });

    /// <summary>Model of a light beam above a flag hole, which is tinted in the colour of the hole.</summary>
    public static readonly Model FlagHoleBeam = Model.Create(mesh =>
    {
        Vector2[] beamProfile = [new(0, .5f), new(.34f, .5f), new(.5f, 5), new(0, 5)];
        mesh.SetPaint(Paint.Tinted.Unlit()).AddRevolved(segments: 20, edgeRadius: .01f, beamProfile);
    });

    public static readonly Model Crystals = Model.Create(mesh =>
    {
        Colour turquoise = new(0x3FD8C8);
        Colour pink = new(0xE86BD8);
        DrawCrystal(mesh, new(0, -.1f, 0), height: 2.6f, lean: 6, pink);
        DrawCrystal(mesh, new(-.7f, -.1f, -.2f), height: 1.7f, lean: 24, turquoise);
        DrawCrystal(mesh, new(.75f, -.1f, .1f), height: 1.9f, lean: -22, pink);
        DrawCrystal(mesh, new(.25f, -.1f, -.6f), height: 1.1f, lean: -8, pink);
    });

    /// <summary>Model of a rock arch.</summary>
    public static readonly Model Arch = CreateArch();

    public static readonly Model Hill = Model.Create(mesh =>
    {
        Vector4[] balls = [new(-1.5f, -.5f, 0, 1.5f), new(.4f, -.4f, .4f, 1.9f), new(2.2f, -.6f, .1f, 1.3f)];
        mesh.SetPaint(Paint.Tinted.WithGloss(.08f)).AddMetaballs(balls, blendDistance: .5f, detail: 9);
    });

    /// <summary>Model of a crater with a raised rim.</summary>
    public static readonly Model Crater = Model.Create(mesh =>
    {
        var craterProfile = Outline.SmoothOpen(new(2.1f, -.2f), new(1.75f, .22f), new(1.4f, .3f), new(1.05f, .1f), new(0, .02f));
        mesh.SetPaint(Paint.Tinted.WithGloss(.08f)).AddRevolved(34, craterProfile);
    });

    /// <summary>Model of the cone of a geyser.</summary>
    public static readonly Model GeyserCone = Model.Create(mesh =>
    {
        Vector2[] coneProfile =
        [
            new(0, -.4f), new(1.5f, -.4f), new(1.5f, 0), new(1, .35f),
            new(.66f, .95f), new(.42f, .95f), new(.36f, .25f), new(0, .25f),
        ];
        mesh.SetPaint(Paint.Tinted.WithGloss(.1f)).AddRevolved(segments: 26, edgeRadius: .1f, coneProfile);
        using (mesh.PushTransform(0, .7f, 0))
            mesh.SetPaint(darkGrey).AddCylinder(radius: .4f, height: .05f, edgeRadius: .02f, segments: 18);
    });

    /// <summary>Model of a weather mast with a solar panel.</summary>
    public static readonly Model WeatherMast = Model.Create(mesh =>
    {
        mesh.SetPaint(metal).AddTube(radius: .1f, segments: 8, new(0, -.2f, 0), new(0, 3.4f, 0));
        mesh.ForBothSides(.7f, x => mesh.AddTube(radius: .06f, segments: 6, new(x, -.2f, 0), new(0, 1.6f, 0)));
        mesh.SetPaint(ShuttleModels.Orange.WithGloss(1)).AddSphere(new(0, 3.5f, 0), radius: .22f, detail: 5);
        Vector3 solarPanelSize = new(2.4f, .1f, .9f);
        using (mesh.PushTransform(new Vector3(0, 2.5f, 0), roll: 12))
            mesh.SetPaint(new Colour(0x2E6FE0).WithGloss(1)).AddBox(solarPanelSize, edgeRadius: .04f, steps: 1);
    });

    static Model CreateIcon(Func<MeshBuilder, Outline> createOutline) =>
        Model.Create(mesh => mesh.SetPaint(Palette.Milk.WithGlow(.3f)).AddExtruded(createOutline(mesh), thickness: .24f, edgeRadius: .05f));

    static Vector3 GetGroundNormal(float x, float z)
    {
        const float SampleDistance = .3f;
        float slopeX = GetHeight(x - SampleDistance, z) - GetHeight(x + SampleDistance, z);
        float slopeZ = GetHeight(x, z - SampleDistance) - GetHeight(x, z + SampleDistance);
        return new Vector3(slopeX, 2 * SampleDistance, slopeZ).Normalized();
    }

    static Model CreateRidge(float height, float amplitude, int peaks, float phase) => Model.Create(mesh =>
    {
        const int Segments = 220;
        const float BottomY = -4;
        const float Width = 2 * Length;
        var outline = new Vector2[Segments + 3];
        for (int i = 0; i <= Segments; i++)
        {
            float x = Width * (.5f - i / (float)Segments);
            float angle = x / Length * MathF.Tau;
            float wave = MathF.Sin(peaks * angle + phase) + .4f * MathF.Sin((2 * peaks + 1) * angle + 2 * phase);
            outline[i] = new(x, height + amplitude * wave);
        }
        outline[Segments + 1] = new(-Width / 2, BottomY);
        outline[Segments + 2] = new(Width / 2, BottomY);
        mesh.SetPaint(Paint.Tinted.WithGloss(0)).AddExtruded(mesh.RoundedOutline(.02f, outline), thickness: .6f, edgeRadius: .1f);
    });

    static Model CreateArch()
    {
        var ring = Sdf.Torus(radius: 1.9f, tubeRadius: .75f).Rotated(x: 90).At(0, .4f, 0);
        var leftFoot = Sdf.Sphere(.9f).At(-1.9f, .2f, 0);
        var rightFoot = Sdf.Sphere(.8f).At(1.9f, .1f, 0);
        var aboveGround = Sdf.HalfSpace(-Vector3.UnitY, height: .4f);
        var arch = ring.UnionWith(.3f, leftFoot, rightFoot).IntersectedWith(.1f, aboveGround);
        return ShapeMesher.Build(arch, Paint.Tinted.WithGloss(.1f), [], cellSize: .16f);
    }

    /// <summary>Draws one of the crystals that grow on the planet.</summary>
    /// <param name="lean">Angle from the vertical, in degrees. Positive angles lean to the left.</param>
    static void DrawCrystal(MeshBuilder mesh, Vector3 position, float height, float lean, Colour colour)
    {
        Vector2[] profile = [new(0, 0), new(.36f, 0), new(.42f, height * .7f), new(0, height)];
        using (mesh.PushTransform(position, roll: lean))
            mesh.SetPaint(colour.WithGloss(1)).AddRevolved(segments: 6, edgeRadius: .05f, profile);
    }
}
