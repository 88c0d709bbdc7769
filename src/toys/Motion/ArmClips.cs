namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Arms that are lifted with what they hold, whatever the rest does. Their time is how far: 0 hangs, 1 is straight up.</summary>
public static class ArmClips
{
    public static readonly Joint[] Right = [ArmRight, ElbowRight, HandRight];
    public static readonly Joint[] Left = [ArmLeft, ElbowLeft, HandLeft];

    public static readonly Clip LiftRight = Clip.Once("LiftRight", 1, (pose, t) => Lift(pose, t, ArmRight, ElbowRight, 1));
    public static readonly Clip LiftLeft = Clip.Once("LiftLeft", 1, (pose, t) => Lift(pose, t, ArmLeft, ElbowLeft, -1));

    /// <summary>
    /// Lifts one arm over all else, as far as a number of the animator says: <c>AnimalMoves.Person.With(ArmClips.RightArm("armLift"))</c>.
    /// The layer fades in by its weight, which is 0 at first, or with the number by <see cref="AnimatorLayer.WeightParameter"/>.
    /// </summary>
    public static AnimatorLayer RightArm(string amount) => Arm("Right arm", LiftRight, Right, amount);

    /// <inheritdoc cref="RightArm"/>
    public static AnimatorLayer LeftArm(string amount) => Arm("Left arm", LiftLeft, Left, amount);

    static AnimatorLayer Arm(string name, Clip lift, Joint[] joints, string amount) =>
        new(name, AnimatorState.Else(lift) with { TimeParameter = amount }) { Joints = joints, Weight = 0 };

    static void Lift(Pose pose, float amount, Joint shoulder, Joint elbow, float side)
    {
        pose.Turn(shoulder, x: -135 * amount, y: side * 34 * amount);
        pose.Turn(elbow, x: -44 * (1 - amount));
    }
}
