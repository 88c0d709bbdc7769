namespace Toybox.Toys.Animals;

/// <summary>Skeleton and body shapes of octopuses and jellyfish: a head with eight arms, which use the joints of arms and legs.</summary>
public sealed record TentacledBody : BodyPlan
{
    const float Gloss = .5f;

    /// <summary>Distance of the arms from the middle of the body, relative to the skull's radius.</summary>
    const float ArmDistanceFraction = .62f;

    // Joints of the arms on the right, with their angles from the front in degrees.
    static readonly (Joint Joint, float Angle)[] armJoints =
        [(Joint.ForelegRight, 22), (Joint.ArmRight, 68), (Joint.LegRight, 112), (Joint.HindlegRight, 158)];

    static readonly Paint wetSkin = Paint.Tinted.WithGloss(Gloss);

    /// <summary>Approximate length of each arm from the body to the tip, in peg spacings.</summary>
    public float ArmLength { get; init; } = .95f;
    public float ArmThickness { get; init; } = .2f;

    /// <summary>Whether the octopus's arms hang straight down in the water instead of resting on the ground.</summary>
    public bool HasHangingArms { get; init; }

    float HipHeight => HasHangingArms ? ArmLength * 1.1f : ArmThickness * 2.2f;

    /// <summary>Height of the centre of the head above the hips, relative to half the height of the skull.</summary>
    float HeadHeightFraction => HasHangingArms ? .5f : .78f;

    protected override RiggedModel BuildModel()
    {
        var model = CreateRig(seatHeight: HipHeight, HipHeight);
        AddHead(model, Joint.Body, new(0, HeadSize * Head.SkullSize.Y * HeadHeightFraction, 0));
        AddArms(model);
        return model;
    }

    void AddArms(RiggedModel model)
    {
        var arm = HasHangingArms ? BuildHangingArm() : BuildRestingArm();
        float armDistance = HeadSize * ArmDistanceFraction;
        foreach (var (joint, angle) in armJoints)
        {
            var direction = Angle.Direction(90 - angle);
            Vector3 position = new Vector3(direction.X, 0, direction.Y) * armDistance;
            model.AddLimbPair(joint, Joint.Hips, position, arm, BodyColour, eulerAngles: new(0, angle, 0));
        }
    }

    Model BuildHangingArm()
    {
        var arm = Sdf.CapsuleChain(ArmThickness, ArmThickness * .5f,
            default, new(0, -ArmLength * .35f, .06f), new(0, -ArmLength * .7f, -.04f), new(0, -ArmLength, .08f));
        return ShapeMesher.Build(arm, wetSkin);
    }

    /// <summary>Builds an octopus's arm that bends down to the ground, and up again at its tip.</summary>
    Model BuildRestingArm()
    {
        Vector3 shoulder = new(0, ArmThickness * .8f, Head.Size * ArmDistanceFraction * -.5f);
        Vector3 bend = new(0, -ArmThickness * .9f, .18f);
        Vector3 ground = new(0, ArmThickness - HipHeight, ArmLength * .46f);
        Vector3 curl = new(0, ArmThickness * 1.2f - HipHeight, ArmLength * .74f);
        Vector3 tip = new(0, ArmThickness * 3 - HipHeight, ArmLength * .86f);
        var arm = Sdf.CapsuleChain(ArmThickness, ArmThickness * .42f, shoulder, bend, ground, curl, tip);
        var underside = PaintRegion.Optional(BellyColour, Sdf.Below(ArmThickness * .55f - HipHeight), gloss: Gloss);
        return ShapeMesher.Build(arm, wetSkin, underside);
    }
}
