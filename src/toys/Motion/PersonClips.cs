using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;
using static Toybox.Toys.Motion.HoldingArms;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>
/// Animation clips for people with round bodies, where they differ from the clips for figures. All others are in <see cref="FigureClips"/>.
/// </summary>
public static class PersonClips
{
    /// <summary>Duration of a cycle of two steps in <see cref="Trotting"/>, in seconds.</summary>
    const float TrotSeconds = .56f;

    /// <summary>Looped animation of a round person walking fast. Used instead of running.</summary>
    public static readonly Clip Trotting = Clip.Loop("Trotting", TrotSeconds,
        (pose, t) => Waddle(pose, t, frequency: 1 / TrotSeconds, amplitude: 1.35f));

    /// <summary>Looped animation of a round person waddling on short legs.</summary>
    public static readonly Clip Walking = Clip.Loop("Walk", WalkCycle.Seconds, WaddleNormally) with
    {
        Gait = new(FigureClips.Idling) { FastClip = Trotting, FastSpeed = 2, ReferenceLegHeight = .85f },
        Events = WalkCycle.Footsteps,
    };

    public static readonly Clip WalkingHolding = Clip.Loop("Walk-Holding", WalkCycle.Seconds, (pose, t) =>
    {
        WaddleNormally(pose, t);
        FigureClips.Embrace(pose, 2 * WalkCycle.SwingPerStep(t));
    }) with { Gait = new(FigureClips.Holding) { ReferenceLegHeight = .85f }, Events = WalkCycle.Footsteps };

    static readonly Clip mounted = Clip.Loop("Mounted", seconds: 4, (pose, t) =>
    {
        float breath = SineWave(t, .5f);
        Straddle(pose);
        pose.Squash(Body, .012f * breath);
        HoldReins(pose, armAngle: -44 + breath);
        pose.Rotate(Head, z: -2.5f * SineWave(t, .25f), x: 1.5f * breath);
    });

    /// <summary>Looped animation of a person riding an animal. The rider sits still while the animal stands still.</summary>
    public static readonly Clip Riding = Clip.Loop("Riding", WalkCycle.Seconds, (pose, t) =>
    {
        float sway = WalkCycle.SwingPerCycle(t);
        float jolt = MathF.Abs(sway);
        float delayedJolt = MathF.Abs(WalkCycle.SwingPerCycle(t, phase: -.08f));

        Straddle(pose);
        pose.Move(Root, y: .12f * jolt);
        pose.Rotate(Body, x: 10 - 9 * delayedJolt, z: 3 * sway);
        pose.Squash(Body, .05f - .08f * jolt);
        pose.RotatePair(Legs, z: 9 * jolt);
        HoldReins(pose, armAngle: -54 + 14 * delayedJolt);
        pose.Rotate(Head, x: 7 * delayedJolt - 6, z: -4 * sway);
    }) with { Gait = new(mounted) };

    /// <summary>Animation of a person putting down an object with both hands.</summary>
    public static readonly Clip PuttingDown = Clip.Once("PutDownItem", seconds: 1.1f, (pose, t) =>
    {
        const float UprightTime = .9f;
        float bend = InterpolateKeys(t, (0, 0), (.45f, 1), (.62f, 1), (UprightTime, -.08f), (1.1f, 0));
        float hold = Fall(t, .5f, .7f);

        pose.Squash(Root, .07f * Arc(t, .2f, .7f) - .05f * DampedOscillation(t - UprightTime, frequency: 3, damping: 8));
        pose.Move(Hips, y: -.03f * bend, z: -.12f * bend);
        pose.Rotate(Body, x: 40 * bend);
        pose.RotatePair(Legs, z: 5 * bend);
        pose.RotatePair(Arms, x: ArmPitch * hold - 20 * bend, y: ArmYaw * hold, z: 16 * (1 - hold) * bend);
        pose.RotatePair(Elbows, x: ElbowPitch * hold, y: ElbowYaw * hold);
        pose.Rotate(Head, x: -12 * bend);
    }) with { Events = [(.6f, HandClips.Release)] };

    static void WaddleNormally(Pose pose, float t) => Waddle(pose, t, WalkCycle.Frequency, amplitude: 1);

    /// <summary>Poses a person walking with a waddle.</summary>
    /// <param name="frequency">Number of walk cycles per second. A cycle has two steps.</param>
    /// <param name="amplitude">Stride length relative to a normal walk.</param>
    static void Waddle(Pose pose, float t, float frequency, float amplitude)
    {
        float stride = SineWave(t, frequency);
        float sideShift = SineWave(t, frequency, phase: .25f);
        float lift = MathF.Abs(sideShift);

        pose.Rotate(Hips, z: 7 * sideShift);
        pose.Move(Hips, x: -.07f * sideShift, y: .05f * lift - .02f);
        pose.Rotate(Body, x: 5 * amplitude - 2, y: -9 * amplitude * stride, z: 3 * SineWave(t, frequency, phase: .17f));
        pose.Squash(Body, .045f * amplitude * (.5f - SineWave(t, frequency * 2, phase: .08f)));

        pose.Rotate(LegRight, x: -25 * amplitude * stride, z: 2 + 5 * MathF.Max(0, sideShift));
        pose.Rotate(LegLeft, x: 25 * amplitude * stride, z: -2 - 5 * MathF.Max(0, -sideShift));
        pose.SwingPair(Arms, x: 24 * amplitude * stride, z: 9 + 5 * lift);
        pose.RotatePair(Elbows, x: -14 - 26 * (amplitude - 1));

        pose.Rotate(Head, x: -3 * (amplitude - 1), y: 6 * amplitude * stride, z: -7 * SineWave(t, frequency, phase: .17f));
    }

    static void Straddle(Pose pose)
    {
        pose.SittingAmount = 1;
        pose.RotatePair(Legs, x: -58, z: 34);
        pose.RotatePair(Feet, x: 10);
    }

    // Stretches both arms forward to hold the reins. The angle is negative, and in degrees.
    static void HoldReins(Pose pose, float armAngle)
    {
        pose.RotatePair(Arms, x: armAngle, y: -10);
        pose.RotatePair(Elbows, x: -22, y: -14);
    }
}
