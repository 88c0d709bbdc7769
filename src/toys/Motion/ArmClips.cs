namespace Toybox.Toys.Motion;

using static Toybox.Joint;

/// <summary>
/// Animation clips and animator layers that raise one arm, with any held object, on top of other animations. The clip's time sets the
/// height of the arm, from 0 (hanging down) to 1 (raised).
/// </summary>
public static class ArmClips
{
    public static readonly Joint[] Right = [ArmRight, ElbowRight, HandRight];
    public static readonly Joint[] Left = [ArmLeft, ElbowLeft, HandLeft];

    public static readonly Clip LiftRight = Clip.Once("LiftRight", seconds: 1, (pose, t) => Lift(pose, t, ArmRight, ElbowRight, side: 1));
    public static readonly Clip LiftLeft = Clip.Once("LiftLeft", seconds: 1, (pose, t) => Lift(pose, t, ArmLeft, ElbowLeft, side: -1));

    /// <summary>
    /// Creates an animator layer that raises the right arm by a parameter:
    /// <c>AnimalControllers.Person.With(ArmClips.CreateRightArmLayer("armLift"))</c>. The layer has no effect until it gets a weight. To
    /// fade it in with the parameter, set <see cref="AnimatorLayer.WeightParameter"/>.
    /// </summary>
    /// <param name="amount">Name of the animator parameter that sets the height of the arm, from 0 to 1.</param>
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
