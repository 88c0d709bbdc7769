namespace Toybox.Toys.Animals;

/// <summary>Skeleton and body shapes of octopuses and jellyfish: a head with eight arms, which use the joints of arms and legs.</summary>
public sealed record TentacledBody : BodyPlan
{
    static readonly (Joint Joint, float Angle)[] armJoints =
        [(Joint.ForelegRight, 22), (Joint.ArmRight, 68), (Joint.LegRight, 112), (Joint.HindlegRight, 158)];
    const float Gloss = .5f;

    static readonly Paint wetSkin = Paint.Tinted.WithGloss(Gloss);

    /// <summary>Horizontal reach of the octopus's arms, in peg spacings.</summary>
    public float ArmLength { get; init; } = .95f;
    public float ArmThickness { get; init; } = .2f;

    /// <summary>Whether the octopus's arms hang straight down in the water instead of resting on the ground.</summary>
    public bool HasHangingArms { get; init; }

    protected override RiggedModel BuildModel()
    {
        float headSize = Head.Size * Proportions.Head;
        float hip = HasHangingArms ? ArmLength * 1.1f : ArmThickness * 2.2f;
        var model = new RiggedModel { SeatHeight = hip, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, hip, 0));
        model.AddBone(Joint.Body, Joint.Hips, default);
        float headHeight = headSize * Head.SkullSize.Y * (HasHangingArms ? .5f : .78f);
        model.AddBone(Joint.Head, Joint.Body, new(0, headHeight, 0), scale: new(Proportions.Head));
        Head.AddTo(model, BodyColour, Proportions);

        float armDistance = headSize * .62f;
        var arm = HasHangingArms ? BuildHangingArm() : BuildRestingArm(hip, armDistance);
        foreach (var (joint, angle) in armJoints)
        {
            var direction = Angle.Direction(90 - angle);
            model.AddLimbPair(joint, Joint.Hips, new Vector3(direction.X, 0, direction.Y) * armDistance, arm, BodyColour,
                eulerAngles: new(0, angle, 0));
        }
        return model;
    }

    Model BuildHangingArm()
    {
        var arm = Sdf.CapsuleChain(ArmThickness, ArmThickness * .5f,
            default, new(0, -ArmLength * .35f, .06f), new(0, -ArmLength * .7f, -.04f), new(0, -ArmLength, .08f));
        return ShapeMesher.Build(arm, wetSkin);
    }

    /// <summary>Builds an octopus's arm that bends down to the ground, and up again at its tip.</summary>
    Model BuildRestingArm(float hip, float armDistance)
    {
        Vector3 shoulder = new(0, ArmThickness * .8f, -armDistance * .5f);
        Vector3 bend = new(0, -ArmThickness * .9f, .18f);
        Vector3 ground = new(0, ArmThickness - hip, ArmLength * .46f);
        Vector3 curl = new(0, ArmThickness * 1.2f - hip, ArmLength * .74f);
        Vector3 tip = new(0, ArmThickness * 3 - hip, ArmLength * .86f);
        var arm = Sdf.CapsuleChain(ArmThickness, ArmThickness * .42f, shoulder, bend, ground, curl, tip);
        var underside = PaintRegion.Optional(BellyColour, Sdf.Below(ArmThickness * .55f - hip), gloss: Gloss);
        return ShapeMesher.Build(arm, wetSkin, underside);
    }
}
