namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Arms that are lifted with what they hold, whatever the rest does. Their time is how far: 0 hangs, 1 is straight up.</summary>
static class ArmClips
{
    public static readonly Joint[] Right = [ArmRight, ElbowRight, HandRight], Left = [ArmLeft, ElbowLeft, HandLeft];

    public static readonly Clip LiftRight = Clip.Once("LiftRight", 1, (pose, t) => Lift(pose, t, ArmRight, ElbowRight, 1)),
        LiftLeft = Clip.Once("LiftLeft", 1, (pose, t) => Lift(pose, t, ArmLeft, ElbowLeft, -1));

    static void Lift(Pose pose, float amount, Joint shoulder, Joint elbow, float side)
    {
        pose.Turn(shoulder, x: -135 * amount, y: side * 34 * amount);
        pose.Turn(elbow, x: -44 * (1 - amount));
    }
}
