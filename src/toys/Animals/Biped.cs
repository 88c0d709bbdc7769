namespace Toybox.Toys.Animals;

/// <summary>
/// Skeleton and body shapes of round animals that stand on two legs, such as bears, monkeys and penguins. Biped models have the joints of
/// the small figures and use the same clips.
/// </summary>
public sealed record Biped : BodyPlan
{
    /// <summary>Half extents of the animal's pear-shaped body, in peg spacings.</summary>
    public Vector3 Body { get; init; } = new(.7f, .74f, .62f);

    /// <summary>Width of the animal's body at the shoulders, relative to its width at the hips.</summary>
    public float ShoulderTaper { get; init; } = .72f;

    public float LegLength { get; init; } = .34f;
    public float LegThickness { get; init; } = .27f;

    /// <summary>Length of the animal's feet, relative to the thickness of its legs.</summary>
    public float FootLength { get; init; } = 1.5f;
    public float ArmLength { get; init; } = .72f;
    public float ArmThickness { get; init; } = .2f;

    /// <summary>Whether the animal's arms are flat wings without elbows, as on penguins.</summary>
    public bool HasWings { get; init; }
    public TailShape Tail { get; init; } = TailShape.Stub;
    public Colour? FootColour { get; init; }
    public Colour? LimbColour { get; init; }
    public Colour? TailTipColour { get; init; }

    static readonly Vector3 armLean = new(0, 0, 28);

    Vector3 Shoulder => new(Body.X * ShoulderTaper * .84f, Body.Y * 1.2f, 0);

    protected override RiggedModel BuildModel()
    {
        float hipHeight = GetHipHeight(LegLength * Proportions.Legs);
        float headSize = Head.Size * Proportions.Head;
        var limbColour = LimbColour ?? BodyColour;
        var model = new RiggedModel { SeatHeight = .2f + Body.Y * .08f, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, hipHeight, 0));
        model.AddBone(Joint.Body, Joint.Hips, default);
        model.AddPart(Joint.Body, BuildTorso(), BodyColour);
        float neckHeight = Body.Y * 1.46f;
        Vector3 headPosition = new(0, neckHeight + headSize * .62f, .05f);
        model.AddBone(Joint.Head, Joint.Body, headPosition, scale: new(Proportions.Head));
        Head.AddTo(model, BodyColour, Proportions);
        if (HasWings) AddWings(model, limbColour);
        else AddArms(model, limbColour);
        AddLegs(model, limbColour, hipHeight);
        Vector3 tailBase = new(0, Body.Y * .28f, -Body.Z * .92f);
        model.AddBone(Joint.Tail, Joint.Body, tailBase);
        model.AddPart(Joint.Tail, Tail.CreateModel(FurPaint, TailTipColour), BodyColour);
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

    void AddWings(RiggedModel model, Colour colour)
    {
        var wing = Sdf.Ellipsoid(ArmThickness * 1.2f, ArmLength * .62f, ArmThickness * 1.5f).At(0, -ArmLength * .5f, 0);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, Shoulder, ShapeMesher.Build(wing, FurPaint).Scaled(x: .42f), colour,
            eulerAngles: armLean);
    }

    void AddArms(RiggedModel model, Colour colour)
    {
        Vector3 elbow = new(0, -ArmLength * .52f, 0);
        Vector3 wrist = new(0, -ArmLength * .42f, 0);
        var upperArm = Sdf.Capsule(default, elbow, ArmThickness * 1.05f, ArmThickness);
        var paw = Sdf.Sphere(ArmThickness * 1.14f).At(0, -ArmLength * .5f, .02f);
        var forearm = Sdf.Capsule(default, wrist, ArmThickness, ArmThickness * .95f).UnionWith(blendDistance: .06f, paw);
        var pawRegion = Sdf.Below(-ArmLength * .36f);

        model.AddLimbPair(Joint.ArmRight, Joint.Body, Shoulder, ShapeMesher.Build(upperArm, FurPaint), colour, eulerAngles: armLean);
        model.AddLimbPair(Joint.ElbowRight, Joint.ArmRight, elbow,
            ShapeMesher.Build(forearm, FurPaint, PaintRegion.Optional(FootColour, pawRegion)), colour);
        // The paws are part of the forearm's mesh. These joints have no mesh and only hold objects.
        model.AddBone(Joint.HandRight, Joint.ElbowRight, wrist);
        model.AddBone(Joint.HandLeft, Joint.ElbowLeft, wrist);
    }

    static float GetHipHeight(float legLength) => legLength + .2f;

    /// <summary>Adds the legs of a two-legged animal. A young animal has shorter legs than an adult.</summary>
    /// <param name="actualHipHeight">Height of the hips above the ground at the animal's age.</param>
    void AddLegs(RiggedModel model, Colour colour, float actualHipHeight)
    {
        float adultHipHeight = GetHipHeight(LegLength);
        Vector3 scale = new(1, actualHipHeight / adultHipHeight, 1);
        Vector3 ankle = new(0, .12f - adultHipHeight, 0);
        Vector3 footCentre = new(0, .18f - adultHipHeight, LegThickness * (FootLength - 1.05f));
        var shin = Sdf.Capsule(default, ankle, LegThickness, LegThickness * .92f);
        var foot = Sdf.Box(LegThickness * 1.1f, .2f, LegThickness * FootLength, cornerRadius: .19f).At(footCentre);
        var footRegion = Sdf.Below(.28f - adultHipHeight);
        var legShape = CutAtGround(Sdf.SmoothUnion(blendDistance: .08f, shin, foot), adultHipHeight);
        var leg = ShapeMesher.Build(legShape, FurPaint, PaintRegion.Optional(FootColour, footRegion));
        model.AddLimbPair(Joint.LegRight, Joint.Hips, new(Body.X * .48f, 0, 0), leg, colour, scale: scale);
    }
}
