namespace Toybox.Toys.Animals;

/// <summary>The plan of starfish: a soft star that stands on two of its points and waves with two others.</summary>
public sealed record StarfishBody : BodyPlan
{
    public float Reach { get; init; } = .78f;
    public float Thick { get; init; } = .34f;

    const float Lean = 24;

    static readonly Paint wet = Paint.Tinted.Shine(.4f);

    public StarfishBody() => Head = new() { Size = .56f, Skull = new(1, 1, .72f), Snout = default, Nose = Nose.None, SnoutDrop = .16f };

    protected override RiggedModel Make()
    {
        float hip = Reach * .86f;
        var model = new RiggedModel { SeatHeight = .30f, UnitSize = Measure };
        model.AddBone(Joint.Hips, Joint.Root, new(0, hip, 0));
        model.AddBone(Joint.Body, Joint.Hips, default);
        model.AddBone(Joint.Head, Joint.Body, new(0, .16f, .04f), size: new(Proportions.Head));
        Head.Build(model, Fur, Proportions);
        model.Add(Joint.Head, Cast(Point(90, Reach * 1.02f)), Fur);
        var arm = Cast(Point(0, Reach));
        model.AddPair(Joint.ArmRight, Joint.Body, new(.26f, .18f, 0), arm, Fur, lean: new(0, 0, 12), left: arm.Mirrored());
        // It leans out, and its tip reaches the ground.
        var leg = Cast(Point(-90, (hip - Thick * .4f) / MathF.Cos(float.DegreesToRadians(Lean)) + Thick * .38f));
        model.AddPair(Joint.LegRight, Joint.Hips, new(.20f, 0, 0), leg, Fur, lean: new(0, 0, Lean), left: leg.Mirrored());
        return model;
    }

    Shape Point(float way, float length)
    {
        var tip = Angle.Direction(way) * (length - Thick * .38f);
        return Sdf.Capsule(default, new(tip, 0), Thick, Thick * .40f);
    }

    Model Cast(Shape point) => ShapeMesher.Build(point, wet, Coats(Pattern, shine: .4f)).Flattened(z: .78f);
}
