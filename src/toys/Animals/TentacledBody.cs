namespace Toybox.Toys.Animals;

/// <summary>Body plan for octopuses and jellyfish: a head with eight arms. The arms use the joints of arms and legs.</summary>
public sealed record TentacledBody : BodyPlan
{
    const float Gloss = .5f;

    /// <summary>Distance of the arms from the centre of the body, in skull radii.</summary>
    const float ArmDistanceFraction = .62f;

    // Joints of the arms on the right, with their angles from the front in degrees.
    static readonly (Joint Joint, float Angle)[] armJoints =
        [(Joint.ForelegRight, 22), (Joint.ArmRight, 68), (Joint.LegRight, 112), (Joint.HindlegRight, 158)];

    static readonly Paint wetSkin = Paint.Tinted.WithGloss(Gloss);

    /// <summary>Approximate length of the arms, in peg spacings.</summary>
    public float ArmLength { get; init; } = .95f;
    public float ArmThickness { get; init; } = .2f;

    /// <summary>Whether the arms hang straight down, as in water, instead of resting on the ground.</summary>
    public bool HasHangingArms { get; init; }

    float HipHeight => HasHangingArms ? ArmLength * 1.1f : ArmThickness * 2.2f;

    /// <summary>Height of the head's centre above the hips, as a fraction of half the skull's height.</summary>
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

    /// <summary>Builds an arm that rests on the ground and curls up at the tip.</summary>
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
