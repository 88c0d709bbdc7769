namespace Toybox.Toys.Animals;

/// <summary>
/// Skeleton and body shapes of robots: boxes with rounded edges, and a screen for a face. The skeleton is that of the small figures, so
/// robots can play their animation clips.
/// </summary>
public sealed record Robot : BodyPlan
{
    static readonly Paint steel = new Colour(0xB9C6D0).WithGloss(.7f);
    static readonly Paint casing = Paint.Tinted.WithGloss(.6f);
    static readonly Colour dark = new(0x46526B);

    /// <summary>Half extents of the robot's body, in peg spacings.</summary>
    public Vector3 BodyExtents { get; init; } = new(.5f, .46f, .4f);

    /// <summary>Half extents of the robot's head, in peg spacings.</summary>
    public Vector3 HeadExtents { get; init; } = new(.66f, .5f, .46f);

    /// <summary>Roundness of the robot's edges, from 0 for sharp edges to 1 for a ball.</summary>
    public float Roundness { get; init; } = .5f;
    public float LegLength { get; init; } = .42f;

    /// <summary>Whether the robot rolls on wheels instead of walking.</summary>
    public bool HasWheels { get; init; }
    public float ArmLength { get; init; } = .62f;
    public Colour ScreenColour { get; init; } = new(0xCDEFF2);
    public Colour TrimColour { get; init; } = Palette.Honey;

    /// <summary>Picture printed on the robot's chest.</summary>
    public Badge Badge { get; init; } = Badge.Controls;

    float HipHeight => LegLength + .2f;

    float ScreenWidth => HeadExtents.X * 1.66f;

    protected override RiggedModel BuildModel()
    {
        float hip = HipHeight;
        var model = new RiggedModel { SeatHeight = .2f, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, hip, 0));
        model.AddBone(Joint.Body, Joint.Hips, default);
        AddTorso(model);
        AddHead(model);
        AddArms(model);
        if (HasWheels) AddWheels(model);
        else AddLegs(model, hip);
        return model;
    }

    /// <summary>Adds the robot's torso with the picture on the chest, and the neck.</summary>
    void AddTorso(RiggedModel model)
    {
        var torso = Model.Create(mesh =>
        {
            mesh.Paint = casing;
            using (mesh.PushTransform(0, BodyExtents.Y, 0))
                mesh.AddBox(BodyExtents * 2, GetEdgeRadius(BodyExtents), steps: 4);
        });
        var neck = Model.Create(mesh =>
        {
            mesh.Paint = steel;
            mesh.AddPole(radius: .17f, bottom: BodyExtents.Y * 1.9f, top: BodyExtents.Y * 2 + .16f, segments: 10);
        });
        model.AddPart(Joint.Body, torso, BodyColour);
        model.AddPart(Joint.Body, neck);
        var chest = torso.CutFront(p => new(.5f - p.X / (BodyExtents.X * 1.7f), 1.02f - p.Y / (BodyExtents.Y * 1.9f)));
        model.Decals.Add(new(Joint.Body, chest, BadgeSheet.Sheet, (int)Badge));
    }

    float GetEdgeRadius(Vector3 extents) => Roundness * MathF.Min(extents.X, MathF.Min(extents.Y, extents.Z));

    void AddHead(RiggedModel model)
    {
        model.AddBone(Joint.Head, Joint.Body, new(0, BodyExtents.Y * 2 + HeadExtents.Y + .06f, 0));
        var skull = Model.Create(mesh =>
        {
            mesh.Paint = casing;
            mesh.AddBox(HeadExtents * 2, GetEdgeRadius(HeadExtents), steps: 4);
        });
        var screen = Model.Create(DrawScreen);
        model.AddPart(Joint.Head, skull, BodyColour);
        model.AddPart(Joint.Head, screen);
        float faceSize = MathF.Min(ScreenWidth, HeadExtents.Y * 1.72f);
        var face = screen.CutFront(p => new(.5f - p.X / faceSize, .53f - p.Y / faceSize));
        model.PrintedFace = new(face, FaceSheet.Open, FaceSheet.Shut);
        model.AddLimbPair(Joint.EarRight, Joint.Head, new(HeadExtents.X, 0, 0), Model.Create(mesh => DrawEar(mesh, side: 1)),
            leftModel: Model.Create(mesh => DrawEar(mesh, side: -1)));
    }

    void DrawScreen(MeshBuilder mesh)
    {
        mesh.Paint = ScreenColour.WithGloss(.5f);
        using (mesh.PushTransform(0, 0, HeadExtents.Z))
            mesh.AddBox(new(ScreenWidth, HeadExtents.Y * 1.54f, .1f), edgeRadius: .05f * (1 + Roundness));
    }

    void DrawEar(MeshBuilder mesh, float side)
    {
        mesh.Paint = TrimColour.WithGloss(.6f);
        using (mesh.PushTransform(new Vector3(side * .02f, 0, 0), roll: side * -90))
            mesh.AddRevolved(segments: 14, edgeRadius: .04f, new(0, 0), new(.19f, 0), new(.15f, .13f), new(0, .15f));
    }

    void AddArms(RiggedModel model)
    {
        float segmentLength = ArmLength * .5f;
        Vector3 elbow = new(0, -segmentLength, 0);
        // Both segments of the arm have the same length.
        Vector3 wrist = elbow;
        var upperArm = Model.Create(mesh => DrawUpperArm(mesh, elbow));
        var forearm = Model.Create(mesh => DrawForearm(mesh, segmentLength));
        Vector3 shoulder = new(BodyExtents.X + .08f, BodyExtents.Y * 1.62f, 0);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, shoulder, upperArm, BodyColour, eulerAngles: new(0, 0, 14));
        model.AddLimbPair(Joint.ElbowRight, Joint.ArmRight, elbow, forearm, BodyColour);
        model.AddLimbPair(Joint.HandRight, Joint.ElbowRight, wrist, Model.Create(DrawGripper), BodyColour);
    }

    void DrawUpperArm(MeshBuilder mesh, Vector3 elbow)
    {
        mesh.Paint = TrimColour.WithGloss(.6f);
        mesh.AddSphere(default, radius: .17f, detail: 4);
        mesh.Paint = steel;
        mesh.AddTube(radius: .1f, segments: 8, new(0, -.08f, 0), elbow);
    }

    static void DrawForearm(MeshBuilder mesh, float length)
    {
        mesh.Paint = steel;
        mesh.AddSphere(default, radius: .12f, detail: 3);
        mesh.Paint = casing;
        mesh.AddRevolved(segments: 12, edgeRadius: .04f, new(0, -length), new(.17f, -length), new(.14f, -.04f), new(0, -.02f));
    }

    static void DrawGripper(MeshBuilder mesh)
    {
        mesh.Paint = dark.WithGloss(.5f);
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddTube(radius: .065f, segments: 6,
                new(0, -.02f, side * .05f), new(0, -.12f, side * .16f), new(0, -.26f, side * .13f), new(0, -.32f, side * .04f));
    }

    void AddLegs(RiggedModel model, float hip)
    {
        var leg = Model.Create(mesh =>
        {
            mesh.Paint = steel;
            mesh.AddPole(radius: .13f, bottom: .04f, top: .26f - hip, segments: 9);
            mesh.Paint = casing;
            using (mesh.PushTransform(0, -hip, .08f)) mesh.AddStandingBox(new(.46f, .32f, .66f), edgeRadius: .12f, steps: 3);
        });
        model.AddLimbPair(Joint.LegRight, Joint.Hips, new(BodyExtents.X * .56f, 0, 0), leg, BodyColour);
    }

    void AddWheels(RiggedModel model)
    {
        float radius = HipHeight * .62f;
        model.AddPart(Joint.Hips, Model.Create(DrawChassis));
        var wheel = Model.Create(mesh => DrawWheel(mesh, radius));
        model.AddWheels(Joint.WheelBackRight, BodyExtents.X * .92f, forwardOffset: 0, radius, wheel);
    }

    void DrawChassis(MeshBuilder mesh)
    {
        mesh.Paint = dark.WithGloss(.5f);
        using (mesh.PushTransform(0, -.06f, 0))
            mesh.AddBox(new(BodyExtents.X * 1.3f, .26f, BodyExtents.Z * 1.7f), edgeRadius: .1f);
    }

    void DrawWheel(MeshBuilder mesh, float radius)
    {
        mesh.Paint = dark.WithGloss(.2f);
        using (mesh.PushTransform(new Vector3(-.12f, 0, 0), roll: -90))
            mesh.AddCylinder(radius: radius, height: .24f, edgeRadius: .07f, segments: 20);

        mesh.Paint = TrimColour.WithGloss(.6f);
        using (mesh.PushTransform(new Vector3(.1f, 0, 0), roll: -90))
            mesh.AddRevolved(segments: 16, edgeRadius: .03f, new(0, 0), new(radius * .6f, 0), new(radius * .5f, .06f), new(0, .07f));
        foreach (var direction in Angle.Directions(4))
            mesh.AddSphere(new(.14f, direction.X * radius * .34f, direction.Y * radius * .34f), radius: .04f, detail: 1);
    }
}
