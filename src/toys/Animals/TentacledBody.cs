namespace Toybox.Toys.Animals;

/// <summary>Body plan of octopuses and jellyfish: a head with eight arms, which use the joints of arms and legs.</summary>
public sealed record TentacledBody : BodyPlan
{
    static readonly (Joint Joint, float Angle)[] armJoints =
        [(Joint.ForelegRight, 22), (Joint.ArmRight, 68), (Joint.LegRight, 112), (Joint.HindlegRight, 158)];

    /// <summary>Horizontal reach of the arms.</summary>
    public float ArmLength { get; init; } = .95f;
    public float ArmThickness { get; init; } = .20f;

    /// <summary>Whether the arms hang straight down in the water instead of resting on the ground.</summary>
    public bool HasHangingArms { get; init; }

    static readonly Paint wet = Paint.Tinted.WithGloss(.5f);

    protected override RiggedModel BuildModel()
    {
        float head = Head.Size * Proportions.Head;
        float rim = HasHangingArms ? ArmLength * 1.1f : ArmThickness * 2.2f;
        var model = new RiggedModel { SeatHeight = rim, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, rim, 0));
        model.AddBone(Joint.Body, Joint.Hips, default);
        model.AddBone(Joint.Head, Joint.Body, new(0, head * Head.SkullSize.Y * (HasHangingArms ? .5f : .78f), 0),
            size: new(Proportions.Head));
        Head.AddTo(model, Fur, Proportions);
        float t = ArmThickness;
        float armDistance = head * .62f;
        var armShape = HasHangingArms
            ? Sdf.CapsuleChain(t, t * .5f, default, new(0, -ArmLength * .35f, .06f), new(0, -ArmLength * .70f, -.04f),
                new(0, -ArmLength, .08f))
            : Sdf.CapsuleChain(t, t * .42f, new(0, t * .8f, -armDistance * .5f), new(0, -t * .9f, .18f),
                new(0, t - rim, ArmLength * .46f), new(0, t * 1.2f - rim, ArmLength * .74f), new(0, t * 3 - rim, ArmLength * .86f));
        var arm = ShapeMesher.Build(armShape, wet,
            PaintRegion.Optional(Belly, Sdf.HalfSpace(Vector3.UnitY, HasHangingArms ? -9 : t * .55f - rim), .5f));
        foreach (var (joint, angle) in armJoints)
        {
            var direction = Angle.Direction(90 - angle);
            model.AddLimbPair(joint, Joint.Hips, new Vector3(direction.X, 0, direction.Y) * armDistance, arm, Fur, lean: new(0, angle, 0));
        }
        return model;
    }
}
