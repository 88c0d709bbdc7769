using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.SummerAdventure;

/// <summary>Animation clips of dancers hanging on the vine, for bipeds and quadrupeds.</summary>
static class VineClips
{
    /// <summary>Arm scale of dancers on the vine. Longer arms let their hands reach past their large heads.</summary>
    const float LongArm = 1.8f;

    /// <summary>Animation clip of a dancer that hangs on the vine, gently swaying and kicking.</summary>
    public static readonly Clip Hanging = Clip.Loop("Hanging on a vine", seconds: 2.8f, static (pose, t) =>
        Hang(pose, kick: SineWave(t, 1 / 1.4f), sway: SineWave(t, 1 / 2.8f), fright: 0));

    /// <summary>Animation clip of a dancer that has just grabbed the vine and is still swinging.</summary>
    public static readonly Clip Arriving = Clip.Once("Swinging onto a vine", seconds: 1.1f, static (pose, t) =>
        Hang(pose, kick: 3.6f * DampedOscillation(t, frequency: 2, damping: 3), sway: 0, fright: Fall(t, 0, .9f)));

    /// <summary>Animation clip of a tapped dancer that screams and wriggles on the vine.</summary>
    public static readonly Clip Frightened = Clip.Once("SwingOnVine", seconds: 1.4f, static (pose, t) =>
    {
        float fright = Plateau(t, 0, .1f, 1.1f, 1.4f);
        Hang(pose, kick: 3 * SineWave(t, 3) * fright, sway: SineWave(t, 2) * fright, fright);
    });

    /// <summary>Poses a dancer that hangs on the vine. Quadrupeds put their paws on it and show their bellies.</summary>
    /// <param name="kick">Angle of the legs, which move in opposite directions.</param>
    /// <param name="fright">Amount of fright, from 0 to 1. The dancer screams above 0.5.</param>
    static void Hang(Pose pose, float kick, float sway, float fright)
    {
        pose.RotatePair(Arms, x: -6, z: 118 + 3 * sway);
        pose.RotatePair(Elbows, z: 32);
        pose.Scale(ArmRight, 1.1f, LongArm, 1.1f);
        pose.Scale(ArmLeft, 1.1f, LongArm, 1.1f);
        pose.Rotate(Hips, z: 5 * sway + 1.5f * kick);
        pose.Rotate(LegRight, x: -14 + 9 * kick, z: 4);
        pose.Rotate(LegLeft, x: -14 - 9 * kick, z: -4);
        pose.RotatePair(Forelegs, x: -155, z: 16);
        pose.Rotate(HindlegRight, x: 26 + 9 * kick);
        pose.Rotate(HindlegLeft, x: 26 - 9 * kick);
        pose.Rotate(Head, x: -4, y: 8 * sway, z: -4 * sway - 2 * kick);
        pose.Rotate(Tail, y: 14 * kick);
        pose.Face = fright > .5f ? Face.Screaming : null;
    }
}
