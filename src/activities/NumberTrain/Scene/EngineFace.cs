namespace Mobbi.NumberTrain;

/// <summary>Blinking face of the engine, turned towards the camera so that both eyes are visible.</summary>
static class EngineFace
{
    /// <summary>Radius of the engine's face, in units.</summary>
    const float Radius = .6f;

    static readonly Colour ink = new(0x3A2A2C);

    /// <summary>Animated face for the front of the engine.</summary>
    public static Toy Toy { get; } = new()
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

    static RiggedModel CreateFaceRig()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddBone(Joint.Head, Joint.Body, default);
        var head = new AnimalHead
        {
            Size = Radius,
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
    static Vector3 PointOnFace(float x, float y) => Vector3.Normalize(new(x, y, 1)) * new Vector3(1, .98f, .9f) * Radius;
}
