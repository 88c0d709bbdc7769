namespace Toybox.Toys.Animals;

/// <summary>
/// Body plan for long animals such as crocodiles, snakes and seals: a chain of jointed segments, with or without short legs.
/// </summary>
public sealed record SerpentineBody : BodyPlan
{
    /// <summary>Gloss of the hide, from 0 (matt) to 1 (glossy).</summary>
    internal const float Gloss = .45f;

    /// <summary>Paint for the hide, tinted with the animal's <see cref="BodyPlan.BodyColour"/>.</summary>
    internal static readonly Paint HidePaint = Paint.Tinted.WithGloss(Gloss);

    /// <summary>Vertical scale that flattens a round shape into a flipper or tail fin.</summary>
    const float FinFlatness = .42f;

    /// <summary>Radii of up to four body segments, from shoulders to tail, in peg spacings.</summary>
    public float[] SegmentRadii { get; init; } = [.55f, .5f, .4f, .26f];

    /// <summary>Whether the body is a string of separate balls instead of one smooth shape.</summary>
    public bool IsBeaded { get; init; }

    /// <summary>Height of the body, relative to its width.</summary>
    public float HeightRatio { get; init; } = .8f;

    /// <summary>Length multiplier for the body segments.</summary>
    public float LengthFactor { get; init; } = 1;

    /// <summary>Height of the raised head above the body, in peg spacings. 0 for no neck.</summary>
    public float NeckLength { get; init; }

    /// <summary>Yaw of each body segment relative to the one before it, in degrees, for the curves of a snake.</summary>
    public float[] BendAngles { get; init; } = [0, 0, 0, 0];
    public float LegLength { get; init; }
    public float LegThickness { get; init; } = .2f;

    /// <summary>Length of the front flippers, in peg spacings. 0 for no flippers.</summary>
    public float FlipperLength { get; init; }

    /// <summary>Half extents of the hinged lower jaw, in skull radii. Zero for no separate jaw.</summary>
    public Vector3 JawSize { get; init; }

    /// <summary>Colour of every second body segment, or null for a single-coloured body.</summary>
    public Colour? SecondColour { get; init; }

    protected override AnimalHead HeadOnBody => HasJaw ? Head with { HasChin = false } : Head;

    bool HasJaw => JawSize.X > 0;

    bool HasLegs => LegLength > 0;

    bool HasFlippers => FlipperLength > 0;

    float ShoulderRadius => SegmentRadii[0];

    protected override RiggedModel BuildModel()
    {
        float hipHeight = GetHipHeight(LegLength * Proportions.Legs);
        var model = new RiggedModel { SeatHeight = ShoulderRadius * HeightRatio, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, hipHeight, ShoulderRadius));
        SerpentineSegments segments = new(this);
        segments.AddTo(model);
        AddNeck(model);
        AddHead(model, Joint.Neck, new(0, NeckLength + HeadSize * .36f, HeadSize * .7f));
        if (HasJaw) new CrocodileJaw(JawSize, Head.Size).AddTo(model, BodyColour, Proportions.Head);
        if (HasLegs) AddLegs(model, hipHeight, bodyLength: segments.GetSpacing(1));
        if (HasFlippers)
        {
            AddFlippers(model);
            AddTailFin(model, segments.LastJoint);
        }
        return model;
    }

    /// <summary>
    /// Returns the hip height above the ground. A body with legs sags slightly between them, and one without lies on the ground.
    /// </summary>
    float GetHipHeight(float legLength)
    {
        float sinkingScale = HasLegs ? .9f : 1;
        return legLength + ShoulderRadius * HeightRatio * sinkingScale;
    }

    void AddNeck(RiggedModel model)
    {
        model.AddBone(Joint.Neck, Joint.Hips, new(0, ShoulderRadius * .2f, ShoulderRadius * .5f));
        if (NeckLength > 0) model.AddPart(Joint.Neck, BuildNeck(), BodyColour);
    }

    Model BuildNeck()
    {
        Vector3 shoulder = new(0, -ShoulderRadius * .2f, -ShoulderRadius * .3f);
        Vector3 nape = new(0, NeckLength, Head.Size * .3f);
        return ShapeMesher.Build(Sdf.Capsule(shoulder, nape, ShoulderRadius * .82f, Head.Size * .62f), HidePaint);
    }

    /// <summary>Adds the short legs, which are even shorter for young animals.</summary>
    /// <param name="actualHipHeight">Hip height above the ground at the animal's age.</param>
    /// <param name="bodyLength">Distance between the forelegs and the hind legs.</param>
    void AddLegs(RiggedModel model, float actualHipHeight, float bodyLength)
    {
        float adultHipHeight = GetHipHeight(LegLength);
        var scale = GetLegScale(actualHipHeight, adultHipHeight);
        var leg = BuildLeg(adultHipHeight);
        Vector3 shoulder = new(ShoulderRadius * .92f, 0, 0);
        Vector3 hip = shoulder with { Z = -bodyLength };
        model.AddLimbPair(Joint.ForelegRight, Joint.Hips, shoulder, leg, BodyColour, scale: scale);
        model.AddLimbPair(Joint.HindlegRight, Joint.Hips, hip, leg, BodyColour, scale: scale);
    }

    Model BuildLeg(float hipHeight)
    {
        var shin = Sdf.Capsule(default, new(0, LegThickness * .8f - hipHeight, 0), LegThickness * 1.05f, LegThickness * .9f);
        var foot = Sdf.Box(LegThickness * 1.1f, LegThickness * .6f, LegThickness * 1.4f, LegThickness * .5f)
            .At(0, LegThickness * .56f - hipHeight, LegThickness * .4f);
        return ShapeMesher.Build(CutAtGround(Sdf.SmoothUnion(blendDistance: .06f, shin, foot), hipHeight), HidePaint);
    }

    void AddFlippers(RiggedModel model)
    {
        Vector3 tip = new(FlipperLength, -.02f, -FlipperLength * .45f);
        var shape = Sdf.Capsule(default, tip, FlipperLength * .26f, FlipperLength * .36f);
        var flipper = ShapeMesher.Build(shape, HidePaint).Scaled(y: FinFlatness);
        Vector3 shoulder = new(ShoulderRadius * .74f, -ShoulderRadius * .42f, .1f);
        model.AddLimbPair(Joint.ForelegRight, Joint.Hips, shoulder, flipper, BodyColour, eulerAngles: new(0, 0, -16),
            leftModel: flipper.Mirrored());
    }

    void AddTailFin(RiggedModel model, Joint joint)
    {
        Vector3 tip = new(FlipperLength * .4f, 0, -FlipperLength * .62f);
        var shape = Sdf.Capsule(default, tip, FlipperLength * .2f, FlipperLength * .3f).Mirrored().At(0, 0, -SegmentRadii[^1]);
        model.AddPart(joint, ShapeMesher.Build(shape, HidePaint).Scaled(y: FinFlatness), BodyColour);
    }
}
