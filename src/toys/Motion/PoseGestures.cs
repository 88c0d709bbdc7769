using static Toybox.Curves;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;

/// <summary>Gestures of people and animals from which animation clips are composed.</summary>
public static class PoseGestures
{
    /// <summary>Enlarges a person's arm or leg during a gesture, because short limbs are hard to see beside a large head.</summary>
    public static void ReachOut(this Pose pose, Joint limb, float amount) =>
        pose.Scale(limb, 1 + .25f * amount, 1 + .45f * amount, 1 + .25f * amount);

    /// <summary>Enlarges both arms of a person during a gesture.</summary>
    public static void ReachOut(this Pose pose, float amount)
    {
        pose.ReachOut(ArmRight, amount);
        pose.ReachOut(ArmLeft, amount);
    }

    /// <summary>Swings two limbs in opposite directions, like the legs of a walking figure. Angles are in degrees.</summary>
    /// <param name="x">Angle of the right limb. The left limb swings by the opposite angle.</param>
    /// <param name="z">Angle by which both limbs are spread sideways.</param>
    /// <param name="centre">Angle around which both limbs swing.</param>
    public static void SwingPair(this Pose pose, JointPair limbs, float x, float z = 0, float centre = 0)
    {
        pose.Rotate(limbs.Right, centre + x, 0, z);
        pose.Rotate(limbs.Left, centre - x, 0, -z);
    }

    /// <summary>Spreads two limbs and tilts both to the same side, like the arms of a figure that sways. Angles are in degrees.</summary>
    /// <param name="spread">Angle by which each limb is raised to its own side.</param>
    /// <param name="sway">Angle by which both limbs are tilted to the same side.</param>
    public static void SwayPair(this Pose pose, JointPair limbs, float x, float spread, float sway)
    {
        pose.Rotate(limbs.Right, x, 0, spread + sway);
        pose.Rotate(limbs.Left, x, 0, -spread + sway);
    }

    /// <summary>Raises the right limb of a pair while a value is positive, and the left limb while it is negative.</summary>
    /// <param name="side">Side and degree of the movement: from -1 for the left limb to 1 for the right limb.</param>
    /// <param name="x">Maximum angle to the front or back, in degrees.</param>
    /// <param name="z">Maximum angle to the side, in degrees.</param>
    public static void RaiseInTurn(this Pose pose, JointPair limbs, float side, float x = 0, float z = 0)
    {
        float rightAmount = MathF.Max(0, side);
        float leftAmount = MathF.Max(0, -side);
        pose.Rotate(limbs.Right, x * rightAmount, 0, z * rightAmount);
        pose.Rotate(limbs.Left, x * leftAmount, 0, -z * leftAmount);
    }

    /// <summary>Puts one of a person's hands on the hip.</summary>
    public static void PutHandOnHip(this Pose pose, Joint arm, float amount)
    {
        var (elbow, side) = arm == ArmLeft ? (ElbowLeft, -1) : (ElbowRight, 1);
        pose.Rotate(arm, x: 6 * amount, z: side * 38 * amount);
        pose.Rotate(elbow, x: -14 * amount, z: side * -92 * amount);
    }

    /// <summary>Wags an animal's tail. The middle and the tip of the tail follow with a delay.</summary>
    /// <param name="angle">Amplitude in degrees.</param>
    /// <param name="frequency">Wags per second.</param>
    public static void WagTail(this Pose pose, float time, float angle, float frequency)
    {
        pose.Rotate(Tail, y: angle * SineWave(time, frequency));
        pose.Rotate(TailMiddle, y: angle * 1.2f * SineWave(time, frequency, phase: -.16f));
        pose.Rotate(TailTip, y: angle * 1.4f * SineWave(time, frequency, phase: -.32f));
    }

    /// <summary>Closes an animal's eyes.</summary>
    /// <param name="amount">Degree of closing, from 0 for open to 1 for closed.</param>
    public static void CloseEyes(this Pose pose, float amount)
    {
        pose.AreEyesShut = amount > .5f;
        pose.ScaleEyes(1 + .12f * amount, 1 - .88f * amount);
    }

    public static void WidenEyes(this Pose pose, float amount) => pose.ScaleEyes(1 + amount, 1 + amount);

    static void ScaleEyes(this Pose pose, float width, float height)
    {
        pose.Scale(EyeRight, width, height, 1);
        pose.Scale(EyeLeft, width, height, 1);
    }
}
