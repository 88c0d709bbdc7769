namespace Toybox.Toys.Motion;

using static Toybox.Joint;

/// <summary>
/// Animation clips and layers that raise one arm, with the object in its hand, in addition to any other animation. The clip's time is the
/// height of the arm, from 0 for hanging down to 1 for straight up.
/// </summary>
public static class ArmClips
{
    public static readonly Joint[] Right = [ArmRight, ElbowRight, HandRight];
    public static readonly Joint[] Left = [ArmLeft, ElbowLeft, HandLeft];

    public static readonly Clip LiftRight = Clip.Once("LiftRight", seconds: 1, (pose, t) => Lift(pose, t, ArmRight, ElbowRight, side: 1));
    public static readonly Clip LiftLeft = Clip.Once("LiftLeft", seconds: 1, (pose, t) => Lift(pose, t, ArmLeft, ElbowLeft, side: -1));

    /// <summary>
    /// Creates an animator layer that raises the right arm by a parameter:
    /// <c>AnimalControllers.Person.With(ArmClips.CreateRightArmLayer("armLift"))</c>. The weight of the layer is 0 at first. Increase the
    /// weight, or set <see cref="AnimatorLayer.WeightParameter"/> to fade in with the parameter.
    /// </summary>
    /// <param name="amount">Name of the parameter, whose value is the height of the arm from 0 to 1.</param>
    public static AnimatorLayer CreateRightArmLayer(string amount) => Arm("Right arm", LiftRight, Right, amount);

    /// <inheritdoc cref="CreateRightArmLayer"/>
    public static AnimatorLayer CreateLeftArmLayer(string amount) => Arm("Left arm", LiftLeft, Left, amount);

    static AnimatorLayer Arm(string name, Clip lift, Joint[] joints, string amount) =>
        new(name, AnimatorState.Else(lift) with { TimeParameter = amount }) { Joints = joints, Weight = 0 };

    static void Lift(Pose pose, float amount, Joint shoulder, Joint elbow, float side)
    {
        pose.Rotate(shoulder, x: -135 * amount, y: side * 34 * amount);
        pose.Rotate(elbow, x: -44 * (1 - amount));
    }
}
