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
