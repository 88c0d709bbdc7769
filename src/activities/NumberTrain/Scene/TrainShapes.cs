namespace Mobbi.NumberTrain;

/// <summary>Models of the train, in world units. They are drawn from the side, with the x axis pointing forwards.</summary>
static class TrainShapes
{
    /// <summary>Height of the top of a carriage's base plate above the rails, in units.</summary>
    public const float PlateHeight = .98f;

    /// <summary>Height of the engine's roof, in units.</summary>
    public const float RoofHeight = 2.62f;

    /// <summary>Height of the driver's seat, in units.</summary>
    public const float DriverSeatHeight = .74f;

    /// <summary>Height of the underside of the engine's roof, in units.</summary>
    public const float RoofBottom = RoofHeight - Grid.LayerHeight;

    /// <summary>X coordinate of the centre of the engine's cab.</summary>
    public const float CabX = -.66f;

    /// <summary>Radius of the train's wheels, in units.</summary>
    public const float WheelRadius = .34f;

    /// <summary>Position of the engine's face, relative to the engine.</summary>
    public static readonly Vector3 FacePosition = new(1.3f, 1.2f, 0);

    /// <summary>Position of the lower end of the funnel, relative to the engine.</summary>
    public static readonly Vector3 FunnelPosition = new(.78f, 1.66f, 0);

    /// <summary>Half the width of a cargo box, in units.</summary>
    public const float BoxHalfWidth = .58f;

    /// <summary>Height of a cargo box, in units.</summary>
    public const float BoxHeight = 1.36f;

    const float PlateDepth = 1.24f;

    /// <summary>Half the length of a carriage's plate, in units.</summary>
    const float HalfWidth = 1.5f * Grid.PegSpacing - .01f;

    /// <summary>Radius of the engine's face, in units.</summary>
    const float FaceRadius = .6f;

    /// <summary>Height of the engine's boiler, measured at its axis, in units.</summary>
    const float BoilerY = 1.2f;

    static readonly Colour iron = Palette.Night.Mix(Palette.Straw, .12f);
    static readonly Colour ink = new(0x3A2A2C);

    /// <summary>Model of the engine without its face, funnel, wheels and roof.</summary>
    public static readonly Model Engine = Model.Create(static mesh =>
    {
        AddUnderframe(mesh, -1.3f, 1.5f);
        DrawBoiler(mesh);
        DrawCab(mesh);
        DrawCabPosts(mesh);
        DrawBoilerFittings(mesh);
        DrawBumper(mesh);
    });

    public static readonly Model Chimney = Model.Create(static mesh =>
    {
        mesh.SetPaint(iron.WithGloss(.6f));
        mesh.AddRevolved(segments: 20, edgeRadius: .04f,
            new(.15f, 0), new(.13f, .3f), new(.25f, .62f), new(.27f, .74f), new(.18f, .74f), new(.14f, .5f), new(0, .5f));
        mesh.SetPaint(Palette.Poppy);
        mesh.AddRevolved(new(0, .52f, 0), segments: 20, edgeRadius: .02f, new(.19f, 0), new(.245f, 0), new(.275f, .1f), new(.2f, .1f));
    });

    /// <summary>Model of the frame of a carriage without its wheels and plate.</summary>
    public static readonly Model Carriage = Model.Create(static mesh =>
    {
        AddUnderframe(mesh, -1.16f, 1.16f);
        // Coupling of the carriage.
        mesh.SetPaint(iron);
        mesh.AddTube(radius: .06f, segments: 8, new(1.1f, .5f, 0), new(1.62f, .5f, 0));
        mesh.SetPaint(Palette.Honey);
        mesh.AddSphere(new(1.62f, .5f, 0), radius: .11f, detail: 4);
    });

    /// <summary>Model of the plate of a carriage, with three large pegs in a row.</summary>
    public static readonly Model Plate = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted);
        mesh.AddStandingBox(new(2 * HalfWidth, Grid.LayerHeight, PlateDepth), Grid.EdgeRadius);
        mesh.AddPegs(width: 3, depth: 1, Grid.LayerHeight + Grid.Gap);
        mesh.SetPaint(Palette.Milk);
        foreach (float x in stackalloc[] { -Grid.PegSpacing, 0, Grid.PegSpacing })
            mesh.AddDot(new(x, Grid.LayerHeight / 2, -PlateDepth / 2), -Vector3.UnitZ, radius: .1f, detail: 3);
    });

    /// <summary>Model of the roof of the engine, with two large pegs.</summary>
    public static readonly Model RoofPlate = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey);
        mesh.AddStandingBox(new(2 * Grid.PegSpacing - .02f, Grid.LayerHeight, PlateDepth), Grid.EdgeRadius);
        mesh.AddPegs(width: 2, depth: 1, Grid.LayerHeight + Grid.Gap);
    });

    /// <summary>Model of two wheels on an axle along the x axis. Their spokes show the rotation.</summary>
    public static readonly Model Wheels = Model.Create(static mesh =>
    {
        DrawWheel(mesh, side: -1);
        DrawWheel(mesh, side: 1);
    });

    /// <summary>Model of one half of a cargo box, with a window. It is open towards the other half.</summary>
    public static readonly Model RearCabin = Model.Create(static mesh =>
    {
        Vector2[] wall = [new(-BoxHalfWidth, 0), new(BoxHalfWidth, 0), new(BoxHalfWidth, BoxHeight), new(-BoxHalfWidth, BoxHeight)];
        var window = mesh.RoundedOutline(.16f, new(-.38f, .34f), new(.4f, .34f), new(.4f, 1.16f), new(-.38f, 1.16f));
        var windowFrame = mesh.RoundedOutline(.2f, new(-.43f, .29f), new(.45f, .29f), new(.45f, 1.21f), new(-.43f, 1.21f));
        mesh.SetPaint(Paint.Tinted);
        using (mesh.PushTransform(0, 0, -.6f)) mesh.AddExtruded(mesh.RoundedOutline(.05f, wall), thickness: .08f, edgeRadius: .03f, window);
        using (mesh.PushTransform(0, 0, .6f)) mesh.AddExtruded(mesh.RoundedOutline(.05f, wall), thickness: .08f, edgeRadius: .03f);
        mesh.AddStandingBox(-BoxHalfWidth + .04f, 0, 0, new(.08f, BoxHeight, 1.2f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk);
        using (mesh.PushTransform(0, 0, -.65f)) mesh.AddExtruded(windowFrame, thickness: .05f, edgeRadius: .02f, window);
    });

    /// <summary>Model of the second half of a cargo box, a mirror image of <see cref="RearCabin"/>.</summary>
    public static readonly Model FrontCabin = RearCabin.Mirrored();

    /// <summary>Model of the lid of a cargo box. It extends along the x axis from its hinge at the origin.</summary>
    public static readonly Model Lid = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted);
        mesh.AddStandingBox(BoxHalfWidth, 0, 0, new(2 * BoxHalfWidth, .12f, 1.34f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Milk);
        mesh.AddStandingBox(BoxHalfWidth, .1f, 0, new(.7f, .05f, .8f), edgeRadius: .02f);
        // Knob of the lid.
        mesh.SetPaint(Palette.Honey);
        mesh.AddSphere(new(2 * BoxHalfWidth - .1f, .1f, -.4f), radius: .08f, detail: 3);
    });

    /// <summary>Model of the blinking face of the engine. It is turned towards the camera, so that both eyes are visible.</summary>
    public static Toy Face { get; } = new()
    {
        Name = "Face",
        RiggedModel = CreateFaceRig(),
        Controller = CreateFaceController(),
        HasProceduralAnimation = true,
        CollisionShapes = [],
    };

    static AnimatorController CreateFaceController()
    {
        var trembling = Clip.Loop("Running", seconds: 2, static (pose, t) => pose.Squash(Joint.Head, .025f * Curves.SineWave(t, 1)));
        return new("Engine", new("Face", AnimatorState.Else(trembling)), AnimalControllers.Eyelids)
        {
            Bools = ["EyesOpen = 1"],
            Triggers = ["EyeBlink"],
        };
    }

    static void AddUnderframe(MeshBuilder mesh, float startX, float endX)
    {
        float centreX = (startX + endX) / 2;
        float length = endX - startX;
        mesh.SetPaint(iron);
        mesh.AddStandingBox(centreX, .36f, 0, new(length, .2f, .84f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Honey);
        mesh.AddStandingBox(centreX, .5f, 0, new(length + .06f, .1f, 1.1f), edgeRadius: .04f);
    }

    static void DrawBoiler(MeshBuilder mesh)
    {
        mesh.SetPaint(Paint.Tinted);
        using (mesh.PushTransform(new Vector3(-.1f, BoilerY, 0), roll: -90))
            mesh.AddRevolved(segments: 30, edgeRadius: .08f, new(0, 0), new(.52f, 0), new(.52f, 1.2f), new(0, 1.2f));
        mesh.AddStandingBox(.55f, .62f, 0, new(1.5f, .24f, 1), edgeRadius: .08f);
    }

    // Adds the cab of the engine to the mesh. It is open at both sides, so that the driver is visible.
    static void DrawCab(MeshBuilder mesh)
    {
        mesh.SetPaint(Paint.Tinted);
        mesh.AddStandingBox(CabX, .6f, .52f, new(1.2f, 1.5f, .1f), edgeRadius: .05f);
        mesh.AddStandingBox(-.12f, .6f, 0, new(.1f, .78f, 1.1f), edgeRadius: .04f);
        mesh.AddStandingBox(CabX, .6f, -.52f, new(1.2f, .42f, .1f), edgeRadius: .05f);
    }

    static void DrawCabPosts(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        foreach (float x in stackalloc[] { CabX - .54f, CabX + .54f })
            foreach (float z in stackalloc[] { -.5f, .5f })
                mesh.AddTube(radius: .05f, segments: 8, new(x, .9f, z), new(x, RoofBottom + .03f, z));
    }

    // Adds the geometry of the two bands around the boiler, and the dome on top of it.
    static void DrawBoilerFittings(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        foreach (float x in stackalloc[] { .12f, .95f })
        {
            using var _ = mesh.PushTransform(new Vector3(x, BoilerY, 0), roll: -90);
            mesh.AddRevolved(segments: 30, edgeRadius: .03f, new(.5f, 0), new(.56f, 0), new(.56f, .12f), new(.5f, .12f));
        }
        mesh.AddSphere(new(.36f, 1.74f, 0), new Vector3(.19f, .2f, .19f), detail: 5);
    }

    // Adds the geometry of the bumper of the engine, which is curved like a smile.
    static void DrawBumper(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        mesh.AddTube(segments: 9, radius: static t => .07f + .035f * MathF.Sin(t * MathF.PI),
            new(1.5f, .5f, -.52f), new(1.68f, .44f, -.25f), new(1.72f, .43f, 0), new(1.68f, .44f, .25f), new(1.5f, .5f, .52f));
    }

    /// <summary>Adds one of the two wheels of an axle to the mesh.</summary>
    /// <param name="side">-1 for the left wheel, or 1 for the right wheel.</param>
    static void DrawWheel(MeshBuilder mesh, int side)
    {
        const float HalfTrackWidth = .475f;
        using var _ = mesh.PushTransform(new Vector3(side * HalfTrackWidth, 0, 0), roll: -90 * side);
        DrawTyre(mesh);
        // Spokes and rim.
        mesh.SetPaint(Paint.Tinted);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(0, .07f, 0, yaw: i * 60)) mesh.AddBox(new(.5f, .05f, .07f), edgeRadius: .02f, steps: 1);
        mesh.AddRevolved(segments: 16, edgeRadius: .02f, new(.24f, .04f), new(.29f, .04f), new(.29f, .11f), new(.24f, .11f));
        // Hub.
        mesh.SetPaint(Palette.Honey);
        mesh.AddSphere(new(0, .1f, 0), radius: .07f, detail: 3);
    }

    static void DrawTyre(MeshBuilder mesh)
    {
        mesh.SetPaint(iron.WithGloss(.5f));
        mesh.AddRevolved(segments: 24, edgeRadius: .03f,
            new(0, -.06f), new(WheelRadius * 1.12f, -.06f), new(WheelRadius * 1.1f, -.02f), new(WheelRadius, 0),
            new(WheelRadius, .09f), new(.27f, .09f), new(.25f, .04f), new(0, .04f));
    }

    static RiggedModel CreateFaceRig()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddBone(Joint.Head, Joint.Body, default);
        var head = new AnimalHead
        {
            Size = FaceRadius,
            SkullSize = new(1, .98f, .9f),
            SnoutSize = default,
            Nose = Toybox.Toys.Animals.Nose.None,
            SmileWidth = 0,
            EyeDirection = new(.4f, .2f, .88f),
            EyeSize = .26f,
        };
        head.AddTo(model, Palette.Ocean.Mix(Palette.Sky, .3f));
        model.AddPart(Joint.Head, Model.Create(DrawFeatures));
        return model;
    }

    // Adds the geometry of the mouth, the nose and the cheeks of the engine's face.
    static void DrawFeatures(MeshBuilder mesh)
    {
        Vector3[] mouth = [.. Angle.DirectionsBetween(205, 335, steps: 8)
            .Select(static direction => PointOnFace(.5f * direction.X, .02f + .55f * direction.Y))];
        mesh.SetPaint(ink);
        mesh.AddTube(radius: .036f, segments: 6, mouth);
        mesh.SetPaint(Palette.Poppy);
        mesh.AddSphere(PointOnFace(0, -.08f), new Vector3(.11f, .1f, .1f), detail: 4);
        mesh.SetPaint(Palette.Blossom.WithGloss(.3f));
        foreach (float x in stackalloc[] { -.74f, .74f }) mesh.AddSphere(PointOnFace(x, -.2f) * .95f, radius: .1f, detail: 3);
    }

    // Returns a point on the surface of the engine's face.
    static Vector3 PointOnFace(float x, float y) => Vector3.Normalize(new(x, y, 1)) * new Vector3(1, .98f, .9f) * FaceRadius;
}
