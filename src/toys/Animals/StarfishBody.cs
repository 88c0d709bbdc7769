namespace Toybox.Toys.Animals;

/// <summary>Body plan for starfish: a soft star that stands on two of its points.</summary>
public sealed record StarfishBody : BodyPlan
{
    public float PointLength { get; init; } = .78f;
    public float Thickness { get; init; } = .34f;

    /// <summary>Outward lean of the legs, in degrees.</summary>
    const float Lean = 24;

    // Radius of the tip of an arm or leg, as a fraction of the thickness at its base.
    const float TipRadiusFraction = .4f;

    // Distance between the centre of a tip and its end, as a fraction of the thickness at the base of the arm or leg.
    const float TipLengthFraction = .38f;

    const float Gloss = .4f;

    static readonly Paint wetSkin = Paint.Tinted.WithGloss(Gloss);

    public StarfishBody() =>
        Head = new() { Size = .56f, SkullSize = new(1, 1, .72f), SnoutSize = default, Nose = Nose.None, SnoutDrop = .16f };

    protected override RiggedModel BuildModel()
    {
        float hipHeight = PointLength * .86f;
        var model = CreateRig(seatHeight: .3f, hipHeight);
        AddHead(model, Joint.Body, new(0, .16f, .04f));
        model.AddPart(Joint.Head, BuildPoint(CreatePointShape(90, PointLength * 1.02f)), BodyColour);
        var arm = BuildPoint(CreatePointShape(0, PointLength));
        model.AddLimbPair(Joint.ArmRight, Joint.Body, new(.26f, .18f, 0), arm, BodyColour, eulerAngles: new(0, 0, 12),
            leftModel: arm.Mirrored());
        var leg = BuildPoint(CreatePointShape(-90, GetLegLength(hipHeight)));
        model.AddLimbPair(Joint.LegRight, Joint.Hips, new(.2f, 0, 0), leg, BodyColour, eulerAngles: new(0, 0, Lean),
            leftModel: leg.Mirrored());
        return model;
    }

    // Returns the length of a leg. A leaning leg is longer than the height of the hip, so that its tip touches the ground.
    float GetLegLength(float hipHeight) =>
        (hipHeight - Thickness * TipRadiusFraction) / MathF.Cos(float.DegreesToRadians(Lean)) + Thickness * TipLengthFraction;

    Shape CreatePointShape(float angle, float length)
    {
        var tip = Angle.Direction(angle) * (length - Thickness * TipLengthFraction);
        return Sdf.Capsule(default, new(tip, 0), Thickness, Thickness * TipRadiusFraction);
    }

    Model BuildPoint(Shape point) => ShapeMesher.Build(point, wetSkin, ScaleRegions(Pattern, gloss: Gloss)).Scaled(z: .78f);
}
