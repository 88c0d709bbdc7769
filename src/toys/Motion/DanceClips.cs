using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for dancing people.</summary>
public static class DanceClips
{
    /// <summary>Duration of <see cref="Pointing"/>, in seconds.</summary>
    const float PointingSeconds = 2.8f;

    /// <summary>Time in <see cref="Pointing"/> at which the dancer crouches for the final spin jump, in seconds.</summary>
    const float SpinStart = 1.9f;

    /// <summary>Looped animation of a person dancing the twist, down to the floor and up again.</summary>
    public static readonly Clip Twisting = Clip.Loop("Twisting", seconds: 2, (pose, t) =>
    {
        float twist = SineWave(t, 2);
        float crouch = InterpolateKeys(t, (0, 0), (.9f, 1), (1.2f, 1), (1.6f, -.4f), (2, 0));

        pose.Squash(Root, .2f * crouch);
        pose.Rotate(Hips, y: 34 * twist, z: 7 * twist);
        pose.Move(Hips, x: .1f * twist);
        pose.Rotate(Body, x: 8 * crouch, y: -58 * SineWave(t, 2, phase: -.04f));

        pose.RotatePair(Legs, z: 10 + 8 * crouch);
        pose.RotatePair(Arms, x: -24, z: 30 - 20 * crouch);
        pose.RotatePair(Elbows, x: -66);

        pose.Rotate(Head, x: -10 * crouch, y: 20 * twist, z: -9 * SineWave(t, 2, phase: -.12f));
        pose.Face = crouch > .5f ? Face.Silly : Face.Laughing;
    });

    /// <summary>Looped animation of a disco dancer pointing at the sky and the floor, then spinning.</summary>
    public static readonly Clip Pointing = Clip.Loop("Pointing", PointingSeconds, (pose, t) =>
    {
        if (t < SpinStart) PointUpwards(pose, t);
        else JumpWithFullTurn(pose, t);
    });

    /// <summary>Looped animation of a person doing the chicken dance, with flapping elbows and a waggling bottom.</summary>
    public static readonly Clip Flapping = Clip.Loop("Flapping", seconds: 2, (pose, t) =>
    {
        float tailWagging = Plateau(t, start: .85f, full: 1.1f, fade: 1.75f, end: 2);
        float flap = SineWave(t, 3) * (1 - tailWagging);
        float step = SineWave(t, 1.5f);
        float waggle = SineWave(t, 4) * tailWagging;

        pose.Move(Root, y: .18f * MathF.Max(0, flap));
        pose.Squash(Root, .14f * tailWagging - .08f * flap);
        pose.Rotate(Hips, y: 30 * waggle);
        pose.Move(Hips, z: -.2f * tailWagging, x: .08f * waggle);
        pose.Rotate(Body, x: 6 + 26 * tailWagging, y: -22 * waggle);

        pose.Rotate(LegRight, x: -40 * MathF.Max(0, step) * (1 - tailWagging), z: 9);
        pose.Rotate(LegLeft, x: -40 * MathF.Max(0, -step) * (1 - tailWagging), z: -9);
        pose.RotatePair(Arms, x: 20 * tailWagging, z: 42 + 34 * flap);
        pose.RotatePair(Elbows, x: -30, z: -112);

        pose.Move(Head, z: .12f * flap);
        pose.Rotate(Head, x: -6 - 26 * tailWagging + 7 * flap);
        pose.Face = tailWagging > .5f ? Face.Cheeky : Face.Singing;
    });

    static void PointUpwards(Pose pose, float t)
    {
        float pointing = InterpolateKeys(t % 1, (0, 0), (.2f, 1.1f), (.3f, 1), (.5f, 1), (.72f, -.08f), (.82f, 0));

        pose.Squash(Root, .06f - .13f * pointing);
        StrikeDiscoPose(pose, pointing, armLift: 98 * pointing);
        pose.Face = pointing > .5f ? Face.Winking : Face.Happy;
    }

    static void JumpWithFullTurn(Pose pose, float t)
    {
        const float CheerStart = 2, TakeOffTime = 2.08f, LandingTime = 2.6f;
        float turnProgress = InterpolateKeys(t, (SpinStart, 0), (TakeOffTime, -.05f), (LandingTime + .02f, 1.03f), (PointingSeconds, 1));
        float jump = Arc(t, TakeOffTime, LandingTime);
        float crouch = Arc(t, SpinStart, TakeOffTime + .02f) + Arc(t, LandingTime - .02f, PointingSeconds);

        pose.Rotate(Root, y: 360 * turnProgress);
        pose.Move(Root, y: .4f * jump);
        pose.Squash(Root, .06f - .1f * jump + .14f * crouch);
        StrikeDiscoPose(pose, pointing: 0, armLift: 50 * jump);
        pose.Face = t > CheerStart ? Face.Excited : Face.Happy;
    }

    /// <summary>Poses a disco dancer with the left hand on the hip and the right hand pointing.</summary>
    /// <param name="pointing">Direction of the right hand, from 0 (at the floor) to 1 (at the sky).</param>
    /// <param name="armLift">Sideways rotation of the right arm, in degrees.</param>
    static void StrikeDiscoPose(Pose pose, float pointing, float armLift)
    {
        float hipShift = 2 * pointing - 1;

        pose.Move(Hips, x: .14f * hipShift);
        pose.Rotate(Body, z: 13 * hipShift, y: -14 * (1 - pointing));

        pose.Rotate(LegRight, z: 10 - 9 * hipShift);
        pose.Rotate(LegLeft, z: -10 - 9 * hipShift);
        pose.Rotate(ArmRight, x: -46 + 30 * pointing, y: -50 * (1 - pointing), z: armLift);
        pose.ReachOut(ArmRight, pointing);
        pose.PutHandOnHip(ArmLeft, 1);

        pose.Rotate(Head, x: 4 - 16 * pointing, y: 14 * hipShift, z: 5 * hipShift);
    }
}
