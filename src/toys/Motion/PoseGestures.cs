using static Toybox.Curves;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;

/// <summary>Extension methods that pose the limbs, tails and eyes of people and animals. Animation clips combine them.</summary>
public static class PoseGestures
{
    /// <summary>Enlarges a person's arm or leg for a gesture, because short limbs are hard to see beside a large head.</summary>
    /// <param name="amount">Strength of the effect, from 0 for normal size to 1.</param>
    public static void ReachOut(this Pose pose, Joint limb, float amount) =>
        pose.Scale(limb, 1 + .25f * amount, 1 + .45f * amount, 1 + .25f * amount);

    /// <summary>Enlarges both arms of a person for a gesture.</summary>
    /// <param name="amount">Strength of the effect, from 0 for normal size to 1.</param>
    public static void ReachOut(this Pose pose, float amount)
    {
        pose.ReachOut(ArmRight, amount);
        pose.ReachOut(ArmLeft, amount);
    }

    /// <summary>Swings a pair of limbs in opposite directions, like the legs of a walking character. Angles are in degrees.</summary>
    /// <param name="x">Forward or backward angle of the right limb. The left limb gets the opposite angle.</param>
    /// <param name="z">Angle by which both limbs are spread to their own sides.</param>
    /// <param name="centre">Angle around which both limbs swing.</param>
    public static void SwingPair(this Pose pose, JointPair limbs, float x, float z = 0, float centre = 0)
    {
        pose.Rotate(limbs.Right, centre + x, 0, z);
        pose.Rotate(limbs.Left, centre - x, 0, -z);
    }

    /// <summary>
    /// Spreads a pair of limbs and tilts both to the same side, like the arms of a swaying character. Angles are in degrees.
    /// </summary>
    /// <param name="spread">Angle by which each limb is raised to its own side.</param>
    /// <param name="sway">Angle by which both limbs tilt to the same side.</param>
    public static void SwayPair(this Pose pose, JointPair limbs, float x, float spread, float sway)
    {
        pose.Rotate(limbs.Right, x, 0, spread + sway);
        pose.Rotate(limbs.Left, x, 0, -spread + sway);
    }

    /// <summary>Raises either the right or the left limb of a pair, depending on the sign of a value.</summary>
    /// <param name="side">Limb to raise and how far, from -1 (left limb) to 1 (right limb).</param>
    /// <param name="x">Maximum forward or backward angle, in degrees.</param>
    /// <param name="z">Maximum sideways angle, in degrees.</param>
    public static void RaiseInTurn(this Pose pose, JointPair limbs, float side, float x = 0, float z = 0)
    {
        float rightAmount = MathF.Max(0, side);
        float leftAmount = MathF.Max(0, -side);
        pose.Rotate(limbs.Right, x * rightAmount, 0, z * rightAmount);
        pose.Rotate(limbs.Left, x * leftAmount, 0, -z * leftAmount);
    }

    /// <summary>Puts a person's hand on their hip.</summary>
    /// <param name="amount">Progress of the movement, from 0 to 1.</param>
    public static void PutHandOnHip(this Pose pose, Joint arm, float amount)
    {
        var (elbow, side) = arm == ArmLeft ? (ElbowLeft, -1) : (ElbowRight, 1);
        pose.Rotate(arm, x: 6 * amount, z: side * 38 * amount);
        pose.Rotate(elbow, x: -14 * amount, z: side * -92 * amount);
    }

    /// <summary>Wags an animal's tail. The middle and the tip follow with a delay.</summary>
    /// <param name="angle">Amplitude, in degrees.</param>
    /// <param name="frequency">Wags per second.</param>
    public static void WagTail(this Pose pose, float time, float angle, float frequency)
    {
        pose.Rotate(Tail, y: angle * SineWave(time, frequency));
        pose.Rotate(TailMiddle, y: angle * 1.2f * SineWave(time, frequency, phase: -.16f));
        pose.Rotate(TailTip, y: angle * 1.4f * SineWave(time, frequency, phase: -.32f));
    }

    /// <summary>Closes an animal's eyes.</summary>
    /// <param name="amount">How far the eyes are closed, from 0 (open) to 1 (closed).</param>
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
