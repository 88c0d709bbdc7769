namespace Toybox.Toys.Animals;

/// <summary>Body plan for four-legged animals.</summary>
public sealed record Quadruped : BodyPlan
{
    public Vector3 Body { get; init; } = new(.54f, .52f, .74f);
    public float LegLength { get; init; } = .42f;
    public float LegThickness { get; init; } = .22f;
    public float NeckLength { get; init; }

    /// <summary>Angle of the neck from the vertical, in degrees. At 90, the neck points straight ahead.</summary>
    public float NeckAngle { get; init; } = 40;

    /// <summary>Neck thickness at the shoulders, relative to the height of the body.</summary>
    public float NeckThickness { get; init; } = .62f;
    public TailShape Tail { get; init; } = TailShape.Stub;

    /// <summary>Painted pattern on the neck, relative to the neck joint. Null to continue the pattern of the body.</summary>
    public PaintRegion[]? NeckPattern { get; init; }

    /// <summary>Thigh radius of animals that hop or sit, in peg spacings. 0 for plain hind legs.</summary>
    public float HaunchRadius { get; init; }

    /// <summary>Flipper length, in peg spacings. 0 for legs instead of flippers.</summary>
    public float FlipperLength { get; init; }

    /// <summary>Colour of the half-folded wings, or null for no wings.</summary>
    public Colour? WingColour { get; init; }
    public Colour? FootColour { get; init; }
    public Colour? TailTipColour { get; init; }

    // Position of the neck joint, relative to the centre of the body.
    Vector3 NeckRoot => new(0, Body.Y * .42f, Body.Z - Body.Y * .62f);

    protected override RiggedModel BuildModel()
    {
        float legLength = LegLength * Proportions.Legs;
        float bodyHeight = legLength + Body.Y * .82f;
        var model = CreateRig(seatHeight: Body.Y * .95f, hipHeight: bodyHeight);
        model.AddPart(Joint.Body, BuildTorso(), BodyColour);
        AddNeckAndHead(model);
        AddTail(model);
        if (WingColour is { } wingColour) AddWings(model, wingColour);
        if (FlipperLength > 0) AddFlippers(model);
        else AddLegs(model, GetHipHeight(legLength), bodyHeight);
        return model;
    }

    Model BuildTorso()
    {
        float endLength = Body.Y * 1.05f;
        var trunk = Sdf.SmoothUnion(Body.Y * .6f,
            Sdf.Ellipsoid(Body.X * .98f, Body.Y * .94f, Body.Z * .8f),
            Sdf.Ellipsoid(Body.X, Body.Y, endLength).At(0, 0, Body.Z - Body.Y),
            Sdf.Ellipsoid(Body.X * 1.02f, Body.Y * .98f, endLength).At(0, -.02f, Body.Y - Body.Z));
        var belly = Sdf.Ellipsoid(Body.X * .74f, Body.Y * .8f, Body.Z * .9f).At(0, -Body.Y * .66f, 0);
        return ShapeMesher.Build(trunk, FurPaint, [.. ScaleRegions(Pattern), .. PaintRegion.Optional(BellyColour, belly)]);
    }

    void AddNeckAndHead(RiggedModel model)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(NeckAngle));
        Vector3 direction = new(0, cos, sin);
        model.AddBone(Joint.Neck, Joint.Body, NeckRoot);
        if (NeckLength > 0) model.AddPart(Joint.Neck, BuildNeck(direction), BodyColour);
        AddHead(model, Joint.Neck, direction * NeckLength + new Vector3(0, HeadSize * .55f, HeadSize * .42f));
    }

    Model BuildNeck(Vector3 direction)
    {
        var nape = direction * (NeckLength + Head.Size * .3f);
        var neck = Sdf.Capsule(-direction * .1f, nape, Body.Y * NeckThickness, Head.Size * .5f);
        var pattern = NeckPattern ?? Pattern.Select(region => region with { Region = region.Region.At(-NeckRoot) });
        return ShapeMesher.Build(neck, FurPaint, ScaleRegions(pattern));
    }

    void AddTail(RiggedModel model)
    {
        model.AddBone(Joint.Tail, Joint.Body, new(0, Body.Y * .45f, -Body.Z * .93f));
        model.AddPart(Joint.Tail, Tail.CreateModel(FurPaint, TailTipColour), BodyColour);
    }

    void AddWings(RiggedModel model, Colour colour)
    {
        var wing = Model.Create(new MembraneWing(.92f, colour, BodyColour).Draw);
        Vector3 shoulder = new(Body.X * .42f, Body.Y * .8f, Body.Z * .18f);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, shoulder, wing, eulerAngles: new(-14, 28, 12), leftModel: wing.Mirrored());
    }

    void AddFlippers(RiggedModel model)
    {
        Vector3 shoulder = new(Body.X * .72f, -Body.Y * .34f, Body.Z * .56f);
        Vector3 hip = shoulder with { Z = -Body.Z * .66f };
        var foreFlipper = BuildFlipper(1);
        var hindFlipper = BuildFlipper(.62f);
        model.AddLimbPair(Joint.ForelegRight, Joint.Hips, shoulder, foreFlipper, BodyColour, eulerAngles: new(0, 0, -14),
            leftModel: foreFlipper.Mirrored());
        model.AddLimbPair(Joint.HindlegRight, Joint.Hips, hip, hindFlipper, BodyColour, eulerAngles: new(0, 26, -12),
            leftModel: hindFlipper.Mirrored());
    }

    /// <summary>Builds a right flipper. The left one is its mirror image.</summary>
    /// <param name="size">Length multiplier for <see cref="FlipperLength"/>.</param>
    Model BuildFlipper(float size)
    {
        Vector3 tip = new(FlipperLength * size, 0, -FlipperLength * size * .5f);
        return ShapeMesher.Build(Sdf.Capsule(default, tip, FlipperLength * .24f, FlipperLength * size * .34f), FurPaint).Scaled(y: .42f);
    }

    float GetHipHeight(float legLength) => legLength * .85f + Body.Y * .47f;

    /// <summary>Adds the legs, which are shorter for young animals.</summary>
    /// <param name="actualHipHeight">Height of the leg joints above the ground at the animal's age.</param>
    /// <param name="bodyHeight">Height of the body's centre above the ground.</param>
    void AddLegs(RiggedModel model, float actualHipHeight, float bodyHeight)
    {
        float adultHipHeight = GetHipHeight(LegLength);
        var scale = GetLegScale(actualHipHeight, adultHipHeight);
        float sideInset = LegThickness * .95f;
        float endInset = LegThickness * 1.25f;
        Vector3 shoulder = new(Body.X - sideInset, actualHipHeight - bodyHeight, Body.Z - endInset);
        Vector3 hip = shoulder with { Z = -shoulder.Z };
        QuadrupedLeg leg = new(LegThickness, adultHipHeight, FootColour);
        var foreleg = leg.Build();
        var hindleg = HaunchRadius > 0 ? leg.BuildWithHaunch(HaunchRadius) : foreleg;
        model.AddLimbPair(Joint.ForelegRight, Joint.Hips, shoulder, foreleg, BodyColour, scale: scale);
        model.AddLimbPair(Joint.HindlegRight, Joint.Hips, hip, hindleg, BodyColour, scale: scale);
    }
}
