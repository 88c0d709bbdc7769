namespace Mobbi.SpaceExplorers;

/// <summary>3D models of the shuttle's parts. The nose points along the x-axis, and the window and doors face the camera.</summary>
static class ShuttleModels
{
    /// <summary>Local x coordinate of the shuttle's tail.</summary>
    public const float TailX = -4.6f;

    /// <summary>Distance from the shuttle's centre line to the hinge of each cargo door, in units.</summary>
    public const float HingeDistance = 1.4f;

    /// <summary>Local x coordinate of the centre of the cargo doors.</summary>
    public const float DoorX = -1.58f;

    /// <summary>Local x coordinate of the centre of the shuttle's window.</summary>
    public const float WindowX = 2.35f;

    const float WallThickness = .3f;
    const float Radius = 2;
    const float DoorLength = 1.75f;

    /// <summary>Local x coordinate behind which the hull is painted in the tail colour.</summary>
    const float TailPaintX = -3.75f;

    /// <summary>Local x coordinate of the stripe in front of the shuttle's tail.</summary>
    const float StripeX = -3.7f;

    public static readonly Colour Orange = new(0xFF6A2B);
    public static readonly Colour Teal = new(0x1FA9A6);

    static readonly Colour white = new(0xFBF8F0);
    static readonly Colour steel = new(0x8C98B4);
    static readonly Colour darkBlue = new(0x2B3350);

    static readonly Shape body = Sdf.Capsule(new(-3.4f, 0, 0), new(2, 0, 0), Radius * .9f, Radius)
        .UnionWith(.6f, Sdf.Ellipsoid(3.1f, 1.86f, 1.86f).At(2.2f, 0, 0))
        .IntersectedWith(.3f, Sdf.HalfSpace(-Vector3.UnitX, -TailX - .5f));

    static readonly Shape doorway = Sdf.Box(DoorLength, HingeDistance, 3, cornerRadius: .45f).At(DoorX, 0, -3.2f);
    static readonly Shape window = Sdf.Cylinder(radius: 1.12f, 2, cornerRadius: .05f).Rotated(x: 90).At(WindowX, 0, -2);
    static readonly Shape cabinPartition = Sdf.Box(.14f, 3, 3, cornerRadius: .05f).At(.42f, 0, 0);
    static readonly Shape interior = body.Inflated(-WallThickness).SubtractedBy(.05f, cabinPartition);
    static readonly Shape shell = body.SubtractedBy(.05f, interior);

    static readonly Shape openings = Sdf.SmoothUnion(0, doorway, window);

    static readonly Colour cabinLight = new(0xFFD9A0);

    /// <summary>Paint regions on the shuttle's hull: the tail, the stripe in front of it, and the inner walls.</summary>
    static readonly PaintRegion[] hullPaint =
    [
        new(Sdf.HalfSpace(-Vector3.UnitX, height: TailPaintX), Orange.WithGloss(1)),
        new(Sdf.Box(.3f, 4, 4, cornerRadius: .05f).At(StripeX, 0, 0), Teal.WithGloss(1)),
        new(body.Inflated(-.12f), cabinLight.WithGlow(.3f, coloured: true)),
    ];

    public static readonly Model Hull = ShapeMesher.Build(shell.SubtractedBy(.1f, openings), white.WithGloss(1), hullPaint, cellSize: .15f);

    /// <summary>3D model of the upper cargo door, with its pivot at the shuttle's centre.</summary>
    public static readonly Model UpperDoor = CreateDoor(side: 1);

    /// <summary>3D model of the lower cargo door, with its pivot at the shuttle's centre.</summary>
    public static readonly Model LowerDoor = CreateDoor(side: -1);

    /// <summary>3D model of the shuttle's fins, engine nozzles, window frame and antenna.</summary>
    public static readonly Model HullFittings = Model.Create(mesh =>
    {
        DrawFins(mesh);
        DrawFinStars(mesh);
        DrawEngineNozzles(mesh);
        DrawWindowFrame(mesh);
        DrawAntenna(mesh);
    });

    public static readonly Model Glass = Model.Create(mesh =>
    {
        Vector3 radii = new(1.15f, 1.15f, .5f);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f)).AddSphere(default, radii, detail: 7);
    });

    /// <summary>3D models of the flame's tongues, from outermost to innermost, pointing along the negative x-axis.</summary>
    public static readonly Model[] FlameTongues =
    [
        CreateFlameTongue(radius: 1.25f, length: 3.6f, new(0xFF5A1C)),
        CreateFlameTongue(radius: .88f, length: 2.6f, new(0xFFB01C)),
        CreateFlameTongue(radius: .5f, length: 1.6f, new(0xFFF6C8)),
    ];

    /// <summary>
    /// 3D model of the two axles and their wheels for rolling the shuttle on its side, with the pivot at the shuttle's centre.
    /// </summary>
    public static readonly Model Wheels = Model.Create(mesh =>
    {
        DrawUndercarriage(mesh, x: -1.7f);
        DrawUndercarriage(mesh, x: 2);
    });

    /// <summary>Creates the model of a curved cargo door.</summary>
    /// <param name="side">Door to create: 1 for the upper one, -1 for the lower one.</param>
    static Model CreateDoor(float side) => Model.Create(mesh =>
    {
        int steps = mesh.GetStepCount(10, min: 5);
        float middle = side * 23.5f;
        var panel = Angle.RingSector(inner: 1.88f, outer: 2.1f, middle - 22.5f, middle + 22.5f, steps);
        var stripe = Angle.RingSector(inner: 2, outer: 2.16f, middle - 9, middle + 9, steps);
        using (mesh.PushTransform(DoorX, 0, 0, yaw: 90))
        {
            mesh.SetPaint(new Colour(0xFFFDF8).WithGloss(1));
            mesh.AddExtruded(mesh.RoundedOutline(.05f, panel), 2 * DoorLength - .1f, edgeRadius: .06f);
            mesh.SetPaint(Teal.WithGloss(1));
            mesh.AddExtruded(mesh.RoundedOutline(.03f, stripe), 2 * DoorLength - 1, edgeRadius: .04f);
        }
    });

    static Model CreateFlameTongue(float radius, float length, Colour colour) => Model.Create(mesh =>
    {
        int segments = mesh.GetStepCount(20, min: 10);
        Vector2[] profile =
        [
            new(0, -.2f),
            new(radius * .75f, .1f),
            new(radius, length * .3f),
            new(radius * .55f, length * .68f),
            new(0, length),
        ];
        using (mesh.PushTransform(Vector3.Zero, roll: 90))
            mesh.SetPaint(colour.Unlit()).AddRevolved(segments, mesh.CreateSmoothProfile(profile));
    });

    static void DrawFins(MeshBuilder mesh)
    {
        Vector2[] corners = [new(-1.2f, 1.5f), new(-3.9f, 3.9f), new(-5.4f, 3.9f), new(-4.5f, 1.3f)];
        mesh.SetPaint(Orange.WithGloss(1));
        foreach (float pitch in stackalloc[] { 0f, 180 })
        {
            using (mesh.PushTransform(Vector3.Zero, pitch: pitch))
                mesh.AddExtruded(mesh.RoundedOutline(.35f, corners), thickness: .5f, edgeRadius: .2f);
        }
    }

    static void DrawFinStars(MeshBuilder mesh)
    {
        mesh.SetPaint(white.WithGloss(1));
        foreach (float side in stackalloc[] { -1f, 1 })
        {
            using (mesh.PushTransform(-4.15f, side * 3.1f, -.16f))
                mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .42f), thickness: .3f, edgeRadius: .06f);
        }
    }

    static void DrawEngineNozzles(MeshBuilder mesh)
    {
        (float Y, float Z)[] positions = [(-.85f, 0), (.85f, 0), (0, .8f), (0, -.8f)];
        Vector2[] nozzleProfile = [new(0, 0), new(.42f, 0), new(.72f, .8f), new(.58f, .8f), new(.3f, .2f), new(0, .2f)];
        mesh.SetPaint(steel.WithGloss(.8f));
        foreach (var (y, z) in positions)
        {
            using (mesh.PushTransform(new Vector3(TailX + .45f, y, z), roll: 90))
                mesh.AddRevolved(segments: 18, edgeRadius: .06f, nozzleProfile);
        }
    }

    /// <summary>Adds the frame of the shuttle's window to the mesh, as a tube that follows the surface of the hull.</summary>
    static void DrawWindowFrame(MeshBuilder mesh)
    {
        const float FrameRadius = 1.14f;
        int segments = mesh.GetStepCount(30, min: 14);
        var frame = Angle.DirectionsBetween(0, 360, segments).Select(direction =>
        {
            Vector3 start = new(WindowX + FrameRadius * direction.X, FrameRadius * direction.Y, 0);
            return body.FindSurfacePoint(start, -Vector3.UnitZ);
        });
        mesh.SetPaint(Palette.Honey.WithGloss(1)).AddTube(radius: .17f, segments: 9, [.. frame]);
    }

    static void DrawAntenna(MeshBuilder mesh)
    {
        mesh.SetPaint(darkBlue).AddTube(radius: .09f, segments: 7, new(5, 0, 0), new(5.75f, 0, 0));
        mesh.SetPaint(Palette.Honey.Unlit()).AddSphere(new(5.85f, 0, 0), radius: .24f, detail: 4);
    }

    /// <summary>Adds an axle with two pairs of wheels to the mesh.</summary>
    /// <param name="x">Local x coordinate of the axle.</param>
    static void DrawUndercarriage(MeshBuilder mesh, float x)
    {
        Vector3 strutSize = new(.7f, .9f, 2.6f);
        Vector3 bogieSize = new(2.4f, .4f, 1.6f);
        mesh.SetPaint(steel.WithGloss(.5f));
        mesh.AddBox(x, -2.35f, 0, strutSize, edgeRadius: .2f);
        mesh.AddBox(x, -2.9f, 0, bogieSize, edgeRadius: .16f);
        foreach (float z in stackalloc[] { -1.15f, 1.15f })
        {
            DrawWheel(mesh, x - .85f, z);
            DrawWheel(mesh, x + .85f, z);
        }
    }

    static void DrawWheel(MeshBuilder mesh, float x, float z)
    {
        Vector2[] tyreProfile = [new(0, -.3f), new(.74f, -.3f), new(.74f, .3f), new(0, .3f)];
        Vector2[] hubcapProfile = [new(0, -.36f), new(.36f, -.36f), new(.36f, .36f), new(0, .36f)];
        using (mesh.PushTransform(new Vector3(x, -3.25f, z), pitch: 90))
        {
            mesh.SetPaint(darkBlue.WithGloss(.3f)).AddRevolved(segments: 24, edgeRadius: .16f, tyreProfile);
            mesh.SetPaint(Palette.Honey.WithGloss(1)).AddRevolved(segments: 18, edgeRadius: .08f, hubcapProfile);
        }
    }
}
