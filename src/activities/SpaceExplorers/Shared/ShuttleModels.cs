namespace Mobbi.SpaceExplorers;

/// <summary>Models of the shuttle's parts. The nose points along the x axis, and the window and the doors face the camera.</summary>
static class ShuttleModels
{
    /// <summary>Local x coordinate of the tail.</summary>
    public const float TailX = -4.6f;

    /// <summary>Distance between the centre line of the shuttle and the hinge of each door, in units.</summary>
    public const float HingeDistance = 1.4f;

    /// <summary>Local x coordinate of the centre of the doors.</summary>
    public const float DoorX = -1.58f;

    /// <summary>Local x coordinate of the centre of the window.</summary>
    public const float WindowX = 2.35f;

    const float WallThickness = .3f;
    const float Radius = 2;
    const float DoorLength = 1.75f;

    public static readonly Colour Orange = new(0xFF6A2B);
    public static readonly Colour Teal = new(0x1FA9A6);

    static readonly Colour white = new(0xFBF8F0);
    static readonly Colour steel = new(0x8C98B4);
    static readonly Colour dark = new(0x2B3350);

    static readonly Shape body = Sdf.Capsule(new(-3.4f, 0, 0), new(2, 0, 0), Radius * .9f, Radius)
        .UnionWith(.6f, Sdf.Ellipsoid(3.1f, 1.86f, 1.86f).At(2.2f, 0, 0)).Intersect(.3f, Sdf.HalfSpace(-Vector3.UnitX, -TailX - .5f));

    static readonly Shape doorway = Sdf.Box(DoorLength, HingeDistance, 3, .45f).At(DoorX, 0, -3.2f);
    static readonly Shape window = Sdf.Cylinder(1.12f, 2, .05f).Rotated(x: 90).At(WindowX, 0, -2);

    // Hull, with a partition between the cabin and the cargo bay.
    static readonly Shape shell =
        body.Subtract(.05f, body.Inflated(-WallThickness).Subtract(.05f, Sdf.Box(.14f, 3, 3, .05f).At(.42f, 0, 0)));

    public static readonly Model Hull = ShapeMesher.Build(shell.Subtract(.1f, Sdf.SmoothUnion(0, doorway, window)), white.WithGloss(1),
    [
        new(Sdf.HalfSpace(-Vector3.UnitX, -3.75f), Orange.WithGloss(1)),
        new(Sdf.Box(.3f, 4, 4, .05f).At(-3.7f, 0, 0), Teal.WithGloss(1)),
        new(body.Inflated(-.12f), new Colour(0xFFD9A0).WithGlow(.3f, coloured: true)),
    ], grain: .15f);

    /// <summary>Model of the upper half of the cargo doors. Its pivot is the centre of the shuttle.</summary>
    public static readonly Model UpperDoor = CreateDoor(1);

    /// <summary>Model of the lower half of the cargo doors. Its pivot is the centre of the shuttle.</summary>
    public static readonly Model LowerDoor = CreateDoor(-1);

    /// <summary>Model of the fins, the engine nozzles, the window frame and the antenna.</summary>
    public static readonly Model Fins = Model.Create(mesh =>
    {
        mesh.Paint = Orange.WithGloss(1);
        foreach (float side in stackalloc[] { 0f, 180 })
            using (mesh.PushTransform(Vector3.Zero, pitch: side))
                mesh.AddExtruded(mesh.RoundedOutline(.35f, new(-1.2f, 1.5f), new(-3.9f, 3.9f), new(-5.4f, 3.9f), new(-4.5f, 1.3f)), .5f,
                    .2f);
        mesh.Paint = white.WithGloss(1);
        foreach (float side in stackalloc[] { -1f, 1 })
            using (mesh.PushTransform(-4.15f, side * 3.1f, -.16f)) mesh.AddExtruded(Symbols.CreateStar(mesh, .42f), .3f, .06f);
        // Engine nozzles.
        foreach (var (y, z) in new[] { (-.85f, 0f), (.85f, 0), (0, .8f), (0, -.8f) })
            using (mesh.PushTransform(new Vector3(TailX + .45f, y, z), roll: 90))
            {
                mesh.Paint = steel.WithGloss(.8f);
                mesh.AddRevolved(18, .06f, new(0, 0), new(.42f, 0), new(.72f, .8f), new(.58f, .8f), new(.3f, .2f), new(0, .2f));
            }
        mesh.Paint = Palette.Honey.WithGloss(1);
        mesh.AddTube(.17f, 9, [.. Angle.DirectionsBetween(0, 360, mesh.GetStepCount(30, min: 14)).Select(direction =>
            body.FindSurfacePoint(new(WindowX + 1.14f * direction.X, 1.14f * direction.Y, 0), -Vector3.UnitZ))]);
        mesh.Paint = dark;
        mesh.AddTube(.09f, 7, new(5, 0, 0), new(5.75f, 0, 0));
        mesh.Paint = Palette.Honey.Unlit();
        mesh.AddSphere(new(5.85f, 0, 0), .24f, detail: 4);
    });

    public static readonly Model Glass = Model.Create(mesh =>
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .5f);
        mesh.AddSphere(default, new Vector3(1.15f, 1.15f, .5f), detail: 7);
    });

    /// <summary>Models of the flame's tongues, from the outermost to the innermost. They point along the negative x axis.</summary>
    public static readonly Model[] FlameTongues =
    [
        CreateFlameTongue(1.25f, 3.6f, new(0xFF5A1C)), CreateFlameTongue(.88f, 2.6f, new(0xFFB01C)),
        CreateFlameTongue(.5f, 1.6f, new(0xFFF6C8)),
    ];

    /// <summary>Model of two axles with the wheels on which the lying shuttle rolls. The pivot is the centre of the shuttle.</summary>
    public static readonly Model Wheels = Model.Create(mesh =>
    {
        foreach (float x in stackalloc[] { -1.7f, 2 })
        {
            mesh.Paint = steel.WithGloss(.5f);
            mesh.AddBox(x, -2.35f, 0, new(.7f, .9f, 2.6f), .2f);
            mesh.AddBox(x, -2.9f, 0, new(2.4f, .4f, 1.6f), .16f);
            foreach (float z in stackalloc[] { -1.15f, 1.15f })
                foreach (float sideOffset in stackalloc[] { -.85f, .85f })
                    using (mesh.PushTransform(x + sideOffset, -3.25f, z))
                    using (mesh.PushTransform(Vector3.Zero, pitch: 90))
                    {
                        mesh.Paint = dark.WithGloss(.3f);
                        mesh.AddRevolved(24, .16f, new(0, -.3f), new(.74f, -.3f), new(.74f, .3f), new(0, .3f));
                        mesh.Paint = Palette.Honey.WithGloss(1);
                        mesh.AddRevolved(18, .08f, new(0, -.36f), new(.36f, -.36f), new(.36f, .36f), new(0, .36f));
                    }
        }
    });

    /// <summary>Returns the model of a curved door, as a section of a ring that is extruded along the shuttle.</summary>
    /// <param name="side">1 for the upper door, -1 for the lower door.</param>
    static Model CreateDoor(float side) => Model.Create(mesh =>
    {
        float middle = side * 23.5f;
        float half = 22.5f;
        int steps = mesh.GetStepCount(10, min: 5);
        Vector2[] Arc(float radius, float fromAngle, float toAngle) =>
            [.. Angle.DirectionsBetween(fromAngle, toAngle, steps).Select(direction => direction * radius)];
        mesh.Paint = new Colour(0xFFFDF8).WithGloss(1);
        using (mesh.PushTransform(DoorX, 0, 0, yaw: 90))
            mesh.AddExtruded(mesh.RoundedOutline(.05f,
                [.. Arc(2.1f, middle - half, middle + half), .. Arc(1.88f, middle + half, middle - half)]),
                2 * DoorLength - .1f, .06f);
        mesh.Paint = Teal.WithGloss(1);
        using (mesh.PushTransform(DoorX, 0, 0, yaw: 90))
            mesh.AddExtruded(mesh.RoundedOutline(.03f, [.. Arc(2.16f, middle - 9, middle + 9), .. Arc(2, middle + 9, middle - 9)]),
                2 * DoorLength - 1, .04f);
    });

    static Model CreateFlameTongue(float radius, float length, Colour colour) => Model.Create(mesh =>
    {
        mesh.Paint = colour.Unlit();
        using (mesh.PushTransform(Vector3.Zero, roll: 90))
            mesh.AddRevolved(mesh.GetStepCount(20, min: 10), mesh.CreateSmoothProfile(
                new(0, -.2f), new(radius * .75f, .1f), new(radius, length * .3f), new(radius * .55f, length * .68f), new(0, length)));
    });
}
