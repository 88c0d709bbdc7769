using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.Farm;

/// <summary>Animation clips for animals, shared by several farm scenes.</summary>
static class FarmClips
{
    /// <summary>Returns a copy of the clip with an event that plays the animal's call.</summary>
    /// <param name="at">Time of the event in the clip, in seconds.</param>
    public static Clip WithCall(this Clip clip, float at = .1f) => clip with { Events = [(at, FarmAnimEvents.Call)] };

    /// <summary>Creates an animation clip for the body during a jump. The caller must move the object itself.</summary>
    /// <param name="spin">Rotation about the vertical axis in mid-air, in degrees.</param>
    /// <param name="flip">Somersault rotation in mid-air, in degrees.</param>
    public static Clip CreateJumpClip(JumpTiming timing, float spin = 0, float flip = 0) =>
        Clip.Once("Leaping", timing.Duration + .4f, (pose, t) =>
    {
        float crouch = InterpolateKeys(t, (0, 0), (timing.TakeOff * .8f, 1), (timing.TakeOff + .04f, 0));
        float air = Arc(t, timing.TakeOff, timing.Duration);
        float flightProgress = InterpolateKeys(t, (timing.TakeOff, 0), (timing.Duration, 1));
        float landing = DampedOscillation(t - timing.Duration, frequency: 3, damping: 10);
        pose.Squash(Root, .3f * crouch - .12f * air + .3f * landing);
        pose.Rotate(Root, y: spin * flightProgress);
        pose.Rotate(Hips, x: (flightProgress - .5f) * 70 * air + flip * flightProgress, y: 10 * SineWave(t, 6) * crouch);
        StretchLegs(pose, air);
        FlapWings(pose, t, air);
        pose.RotatePair(Ears, z: 35 * air + 20 * landing);
        pose.Rotate(Jaw, x: 22 * air);
    });

    static void StretchLegs(Pose pose, float amount)
    {
        pose.RotatePair(Forelegs, x: -60 * amount);
        pose.RotatePair(Hindlegs, x: 55 * amount);
        pose.RotatePair(Legs, x: 35 * amount);
    }

    static void FlapWings(Pose pose, float t, float amount) => pose.RotatePair(Arms, z: (70 + 30 * SineWave(t, 8)) * amount);
}
