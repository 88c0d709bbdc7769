namespace Toybox.Toys.Animals;

/// <summary>
/// Body plan for crabs: a flat shell with a smile, eyes on stalks, claws on the arm joints and three thin legs on each side.
/// </summary>
public sealed record CrabBody : BodyPlan
{
    public Vector3 Body { get; init; } = new(.82f, .54f, .6f);
    public float LegLength { get; init; } = .3f;
    public float ClawSize { get; init; } = 1;

    const float Gloss = .6f;

    static readonly Paint shellPaint = Paint.Tinted.WithGloss(Gloss);

    protected override bool HasModelledFace => false;

    protected override RiggedModel BuildModel()
    {
        float bodyHeight = LegLength + Body.Y * .7f;
        var model = CreateRig(seatHeight: Body.Y * .9f, hipHeight: bodyHeight);
        var shell = Sdf.Ellipsoid(Body.X, Body.Y, Body.Z);
        var underside = PaintRegion.Optional(BellyColour, Sdf.Below(-Body.Y * .3f), gloss: Gloss);
        model.AddPart(Joint.Body, ShapeMesher.Build(shell, shellPaint, [.. ScaleRegions(Pattern, gloss: Gloss), .. underside]), BodyColour);
        model.AddPart(Joint.Body, CreateSmile(shell));
        AddEyes(model);
        AddClaws(model);
        AddLegs(model, bodyHeight);
        return model;
    }

    static Model CreateSmile(Shape shell)
    {
        Vector3[] points = [.. Enumerable.Range(-2, 5).Select(FindPoint)];
        return Model.Create(mesh => mesh.SetPaint(Ink).AddTube(radius: .038f, segments: 5, points));

        // Returns a point on the line of the mouth by its index. Point 0 is in the middle, and the corners are higher.
        Vector3 FindPoint(int i) => shell.FindSurfacePoint(default, new(i * .14f, -.1f + .035f * i * i, 1));
    }

    /// <summary>Adds the head joint with two stalked eyes.</summary>
    void AddEyes(RiggedModel model)
    {
        Vector3 eyePosition = new(.27f, .36f, .05f);
        var stalks = Sdf.Capsule(new(.2f, -.15f, -.05f), eyePosition, radius: .08f, endRadius: .08f).Mirrored();
        var eyeballs = Sdf.Sphere(.23f).At(eyePosition).Mirrored();
        model.AddBone(Joint.Head, Joint.Body, new(0, Body.Y * .8f, Body.Z * .45f));
        model.AddPart(Joint.Head, ShapeMesher.Build(stalks, shellPaint), BodyColour);
        model.AddPart(Joint.Head, ShapeMesher.Build(eyeballs, Palette.Milk));
        AnimalEyes.AddPair(model, eyeballs, eyePosition, new(-.1f, .02f, 1), size: .145f);
    }

    void AddClaws(RiggedModel model)
    {
        const float ArmRadius = .11f;
        Vector3 elbow = new(.34f, .22f, .24f);
        var arm = ShapeMesher.Build(Sdf.Capsule(default, elbow, radius: ArmRadius, endRadius: ArmRadius), shellPaint);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, new(Body.X * .78f, Body.Y * .1f, Body.Z * .5f), arm, BodyColour,
            leftModel: arm.Mirrored());
        var claw = CreateClaw();
        model.AddLimbPair(Joint.ElbowRight, Joint.ArmRight, elbow, claw, BodyColour, eulerAngles: new(12, 0, -14),
            leftModel: claw.Mirrored());
    }

    Model CreateClaw()
    {
        var palm = Sdf.Ellipsoid(.27f, .24f, .19f).At(0, .22f, 0);
        var largePincer = Sdf.CapsuleChain(radius: .13f, endRadius: .05f, new(.14f, .34f, 0), new(.17f, .52f, .02f), new(.04f, .66f, .05f));
        var smallPincer =
            Sdf.CapsuleChain(radius: .1f, endRadius: .045f, new(-.16f, .32f, 0), new(-.17f, .46f, .02f), new(-.08f, .57f, .05f));
        return ShapeMesher.Build(Sdf.SmoothUnion(blendDistance: .05f, palm, largePincer, smallPincer).Scaled(ClawSize), shellPaint);
    }

    void AddLegs(RiggedModel model, float bodyHeight)
    {
        (Joint Joint, float Forward)[] legs = [(Joint.ForelegRight, .28f), (Joint.LegRight, -.02f), (Joint.HindlegRight, -.32f)];
        foreach (var (joint, forward) in legs)
        {
            Vector3 knee = new(.34f, .14f, forward * .4f);
            Vector3 foot = new(.5f, .055f + Body.Y * .3f - bodyHeight, forward * .6f);
            var leg = ShapeMesher.Build(Sdf.CapsuleChain(radius: .09f, endRadius: .055f, default, knee, foot), shellPaint);
            model.AddLimbPair(joint, Joint.Hips, new(Body.X * .72f, -Body.Y * .3f, forward), leg, BodyColour, leftModel: leg.Mirrored());
        }
    }
}
