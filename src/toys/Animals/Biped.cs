namespace Toybox.Toys.Animals;

/// <summary>
/// Body plan for round animals that stand on two legs, such as bears, monkeys and penguins. Shares its joints and animation clips with the
/// figures.
/// </summary>
public sealed record Biped : BodyPlan
{
    /// <summary>Half extents of the pear-shaped body, in peg spacings.</summary>
    public Vector3 Body { get; init; } = new(.7f, .74f, .62f);

    /// <summary>Shoulder width as a fraction of hip width.</summary>
    public float ShoulderTaper { get; init; } = .72f;

    public float LegLength { get; init; } = .34f;
    public float LegThickness { get; init; } = .27f;

    /// <summary>Foot length, relative to the thickness of the legs.</summary>
    public float FootLength { get; init; } = 1.5f;
    public float ArmLength { get; init; } = .72f;
    public float ArmThickness { get; init; } = .2f;

    /// <summary>Whether the arms are flat wings without elbows, like those of a penguin.</summary>
    public bool HasWings { get; init; }
    public TailShape Tail { get; init; } = TailShape.Stub;
    public Colour? FootColour { get; init; }
    public Colour? LimbColour { get; init; }
    public Colour? TailTipColour { get; init; }

    const float SoleHeight = .2f;

    static readonly Vector3 armLean = new(0, 0, 28);

    Vector3 Shoulder => new(Body.X * ShoulderTaper * .84f, Body.Y * 1.2f, 0);

    Colour ArmAndLegColour => LimbColour ?? BodyColour;

    protected override RiggedModel BuildModel()
    {
        float hipHeight = GetHipHeight(LegLength * Proportions.Legs);
        var model = CreateRig(seatHeight: .2f + Body.Y * .08f, hipHeight);
        model.AddPart(Joint.Body, BuildTorso(), BodyColour);
        float neckHeight = Body.Y * 1.46f;
        AddHead(model, Joint.Body, new(0, neckHeight + HeadSize * .62f, .05f));
        if (HasWings) AddWings(model);
        else AddArms(model);
        AddLegs(model, hipHeight);
        AddTail(model);
        return model;
    }

    Model BuildTorso()
    {
        var trunk = Sdf.Ellipsoid(Body.X, Body.Y, Body.Z)
            .Tapered(bottom: -Body.Y * .4f, bottomScale: 1.06f, top: Body.Y, topScale: ShoulderTaper)
            .At(0, Body.Y * .76f, 0);
        var belly = Sdf.Ellipsoid(Body.X * .72f, Body.Y * .76f, Body.Z).At(0, Body.Y * .68f, Body.Z * .75f);
        return ShapeMesher.Build(trunk, FurPaint, [.. ScaleRegions(Pattern), .. PaintRegion.Optional(BellyColour, belly)]);
    }

    void AddWings(RiggedModel model)
    {
        var shape = Sdf.Ellipsoid(ArmThickness * 1.2f, ArmLength * .62f, ArmThickness * 1.5f).At(0, -ArmLength * .5f, 0);
        var wing = ShapeMesher.Build(shape, FurPaint).Scaled(x: .42f);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, Shoulder, wing, ArmAndLegColour, eulerAngles: armLean);
    }

    void AddArms(RiggedModel model)
    {
        const float UpperArmFraction = .52f, ForearmFraction = .42f;
        Vector3 elbow = new(0, -ArmLength * UpperArmFraction, 0);
        Vector3 wrist = new(0, -ArmLength * ForearmFraction, 0);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, Shoulder, BuildUpperArm(elbow), ArmAndLegColour, eulerAngles: armLean);
        model.AddLimbPair(Joint.ElbowRight, Joint.ArmRight, elbow, BuildForearm(wrist), ArmAndLegColour);
        // Add joints without meshes for holding objects. The paws are part of the forearm's mesh.
        model.AddBone(Joint.HandRight, Joint.ElbowRight, wrist);
        model.AddBone(Joint.HandLeft, Joint.ElbowLeft, wrist);
    }

    Model BuildUpperArm(Vector3 elbow) =>
        ShapeMesher.Build(Sdf.Capsule(default, elbow, ArmThickness * 1.05f, ArmThickness), FurPaint);

    Model BuildForearm(Vector3 wrist)
    {
        // Distances from the elbow, relative to the length of the arm.
        const float PawCentre = .5f, PawStart = .36f;
        var paw = Sdf.Sphere(ArmThickness * 1.14f).At(0, -ArmLength * PawCentre, .02f);
        var forearm = Sdf.Capsule(default, wrist, ArmThickness, ArmThickness * .95f).UnionWith(blendDistance: .06f, paw);
        var pawRegion = Sdf.Below(-ArmLength * PawStart);
        return ShapeMesher.Build(forearm, FurPaint, PaintRegion.Optional(FootColour, pawRegion));
    }

    static float GetHipHeight(float legLength) => legLength + SoleHeight;

    /// <summary>Adds the legs, which are shorter for young animals.</summary>
    /// <param name="actualHipHeight">Hip height above the ground at the animal's age, in peg spacings.</param>
    void AddLegs(RiggedModel model, float actualHipHeight)
    {
        float adultHipHeight = GetHipHeight(LegLength);
        model.AddLimbPair(Joint.LegRight, Joint.Hips, new(Body.X * .48f, 0, 0), BuildLeg(adultHipHeight), ArmAndLegColour,
            scale: GetLegScale(actualHipHeight, adultHipHeight));
    }

    Model BuildLeg(float hipHeight)
    {
        // Heights of the parts of the leg above the ground.
        const float AnkleHeight = .12f, FootCentreHeight = .18f, FootTop = .28f;
        Vector3 ankle = new(0, AnkleHeight - hipHeight, 0);
        Vector3 footCentre = new(0, FootCentreHeight - hipHeight, LegThickness * (FootLength - 1.05f));
        var shin = Sdf.Capsule(default, ankle, LegThickness, LegThickness * .92f);
        var foot = Sdf.Box(LegThickness * 1.1f, .2f, LegThickness * FootLength, cornerRadius: .19f).At(footCentre);
        var footRegion = Sdf.Below(FootTop - hipHeight);
        var leg = CutAtGround(Sdf.SmoothUnion(blendDistance: .08f, shin, foot), hipHeight);
        return ShapeMesher.Build(leg, FurPaint, PaintRegion.Optional(FootColour, footRegion));
    }

    void AddTail(RiggedModel model)
    {
        model.AddBone(Joint.Tail, Joint.Body, new(0, Body.Y * .28f, -Body.Z * .92f));
        model.AddPart(Joint.Tail, Tail.CreateModel(FurPaint, TailTipColour), BodyColour);
    }
}
