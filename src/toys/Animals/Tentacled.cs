namespace Toybox.Toys.Animals;

/// <summary>The plan of those who are all head and arms: octopuses and jellyfish. Eight arms hang on the joints of arms and legs.</summary>
public sealed record Tentacled : BodyPlan
{
    static readonly (Joint Joint, float Around)[] armJoints =
        [(Joint.ForelegRight, 22), (Joint.ArmRight, 68), (Joint.LegRight, 112), (Joint.HindlegRight, 158)];

    /// <summary>How far the arms reach, and how thick they are.</summary>
    public float ArmLength { get; init; } = .95f;
    public float ArmThickness { get; init; } = .20f;

    /// <summary>Arms that hang down straight and end in the water, not on the ground.</summary>
    public bool HasHangingArms { get; init; }

    static readonly Paint wet = Paint.Tinted.Shine(.5f);

    protected override RiggedModel BuildModel()
    {
        float head = Head.Size * Proportions.Head;
        float rim = HasHangingArms ? ArmLength * 1.1f : ArmThickness * 2.2f;
        var model = new RiggedModel { SeatHeight = rim, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, rim, 0));
        model.AddBone(Joint.Body, Joint.Hips, default);
        model.AddBone(Joint.Head, Joint.Body, new(0, head * Head.SkullSize.Y * (HasHangingArms ? .5f : .78f), 0),
            size: new(Proportions.Head));
        Head.Build(model, Fur, Proportions);
        float t = ArmThickness;
        float out1 = head * .62f;
        var arm = ShapeMesher.Build(HasHangingArms
            ? Sdf.CapsuleChain(t, t * .5f, default, new(0, -ArmLength * .35f, .06f), new(0, -ArmLength * .70f, -.04f),
            new(0, -ArmLength, .08f))
            : Sdf.CapsuleChain(t, t * .42f, new(0, t * .8f, -out1 * .5f), new(0, -t * .9f, .18f), new(0, t - rim, ArmLength * .46f),
                new(0, t * 1.2f - rim, ArmLength * .74f), new(0, t * 3 - rim, ArmLength * .86f)), wet,
            PaintRegion.Optional(Belly, Sdf.HalfSpace(Vector3.UnitY, HasHangingArms ? -9 : t * .55f - rim), .5f));
        foreach (var (joint, around) in armJoints)
        {
            var direction = Angle.Direction(90 - around);
            model.AddPair(joint, Joint.Hips, new Vector3(direction.X, 0, direction.Y) * out1, arm, Fur, lean: new(0, around, 0));
        }
        return model;
    }
}
