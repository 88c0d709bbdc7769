namespace Toybox.Toys.Animals;

/// <summary>
/// Body plan for robots: boxes with rounded edges, and a screen for a face. Shares its skeleton and animation clips with the figures.
/// </summary>
public sealed record Robot : BodyPlan
{
    /// <summary>Paint for the casing, tinted with the robot's <see cref="BodyPlan.BodyColour"/>.</summary>
    internal static readonly Paint Casing = Paint.Tinted.WithGloss(.6f);

    internal static readonly Colour DarkMetal = new(0x46526B);

    static readonly Paint steel = new Colour(0xB9C6D0).WithGloss(.7f);

    /// <summary>Half extents of the body, in peg spacings.</summary>
    public Vector3 BodyExtents { get; init; } = new(.5f, .46f, .4f);

    /// <summary>Half extents of the head, in peg spacings.</summary>
    public Vector3 HeadExtents { get; init; } = new(.66f, .5f, .46f);

    /// <summary>Roundness of the body and head, from 0 (sharp edges) to 1 (fully rounded).</summary>
    public float Roundness { get; init; } = .5f;
    public float LegLength { get; init; } = .42f;

    /// <summary>Whether the robot has wheels instead of legs.</summary>
    public bool HasWheels { get; init; }
    public float ArmLength { get; init; } = .62f;
    public Colour ScreenColour { get; init; } = new(0xCDEFF2);
    public Colour TrimColour { get; init; } = Palette.Honey;

    /// <summary>Picture printed on the robot's chest.</summary>
    public Badge Badge { get; init; } = Badge.Controls;

    internal Paint TrimPaint => TrimColour.WithGloss(.6f);

    internal float HipHeight => LegLength + .2f;

    protected override bool HasModelledFace => false;

    protected override RiggedModel BuildModel()
    {
        var model = CreateRig(seatHeight: .2f, HipHeight);
        AddTorso(model);
        new RobotHead(this).AddTo(model);
        AddArms(model);
        if (HasWheels) new RobotWheels(this).AddTo(model);
        else AddLegs(model);
        return model;
    }

    /// <summary>Adds the neck, and the torso with the badge on its chest.</summary>
    void AddTorso(RiggedModel model)
    {
        var torso = Model.Create(mesh =>
        {
            mesh.Paint = Casing;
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

    /// <summary>Returns the edge radius for a box of the given half extents.</summary>
    internal float GetEdgeRadius(Vector3 extents) => Roundness * MathF.Min(extents.X, MathF.Min(extents.Y, extents.Z));

    void AddArms(RiggedModel model)
    {
        // Length of the upper arm, and also of the forearm.
        float segmentLength = ArmLength * .5f;
        Vector3 segmentEnd = new(0, -segmentLength, 0);
        var upperArm = Model.Create(mesh => DrawUpperArm(mesh, elbow: segmentEnd));
        var forearm = Model.Create(mesh => DrawForearm(mesh, segmentLength));
        Vector3 shoulder = new(BodyExtents.X + .08f, BodyExtents.Y * 1.62f, 0);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, shoulder, upperArm, BodyColour, eulerAngles: new(0, 0, 14));
        model.AddLimbPair(Joint.ElbowRight, Joint.ArmRight, segmentEnd, forearm, BodyColour);
        model.AddLimbPair(Joint.HandRight, Joint.ElbowRight, segmentEnd, Model.Create(DrawGripper), BodyColour);
    }

    void DrawUpperArm(MeshBuilder mesh, Vector3 elbow)
    {
        mesh.Paint = TrimPaint;
        mesh.AddSphere(default, radius: .17f, detail: 4);
        mesh.Paint = steel;
        mesh.AddTube(radius: .1f, segments: 8, new(0, -.08f, 0), elbow);
    }

    static void DrawForearm(MeshBuilder mesh, float length)
    {
        mesh.Paint = steel;
        mesh.AddSphere(default, radius: .12f, detail: 3);
        mesh.Paint = Casing;
        mesh.AddRevolved(segments: 12, edgeRadius: .04f, new(0, -length), new(.17f, -length), new(.14f, -.04f), new(0, -.02f));
    }

    static void DrawGripper(MeshBuilder mesh)
    {
        mesh.Paint = DarkMetal.WithGloss(.5f);
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddTube(radius: .065f, segments: 6,
                new(0, -.02f, side * .05f), new(0, -.12f, side * .16f), new(0, -.26f, side * .13f), new(0, -.32f, side * .04f));
    }

    void AddLegs(RiggedModel model) =>
        model.AddLimbPair(Joint.LegRight, Joint.Hips, new(BodyExtents.X * .56f, 0, 0), Model.Create(DrawLeg), BodyColour);

    void DrawLeg(MeshBuilder mesh)
    {
        mesh.Paint = steel;
        mesh.AddPole(radius: .13f, bottom: .04f, top: .26f - HipHeight, segments: 9);
        mesh.Paint = Casing;
        using (mesh.PushTransform(0, -HipHeight, .08f)) mesh.AddStandingBox(new(.46f, .32f, .66f), edgeRadius: .12f, steps: 3);
    }
}
