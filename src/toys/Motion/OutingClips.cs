using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animation clips for figures on an outing, for example in the car wash or needing the toilet.</summary>
public static class OutingClips
{
    /// <summary>Animation of a figure scrubbing a wall with an object in its right hand.</summary>
    public static readonly Clip Brushing = Clip.Once("Brushing", seconds: 2.1f, (pose, t) =>
    {
        const float Frequency = 2.6f;
        float reach = Plateau(t, start: 0, full: .25f, fade: 1.8f, end: 2.1f);
        float scrubbing = SineWave(t, Frequency) * reach;
        float circling = SineWave(t, Frequency, phase: .25f) * reach;

        pose.Squash(Root, .05f * reach + .045f * scrubbing);
        pose.Rotate(Body, x: 9 * reach + 9 * scrubbing, y: -9 * reach + 6 * circling);

        pose.RotatePair(Legs, z: 6 * reach);
        pose.Rotate(ArmRight, x: -92 * reach + 46 * scrubbing, y: 14 * circling);
        pose.Rotate(ElbowRight, x: -14 * reach - 16 * scrubbing);
        pose.Rotate(ArmLeft, x: -34 * reach, z: -12 * reach - 6 * scrubbing);
        pose.Rotate(ElbowLeft, x: -30 * reach);

        pose.Rotate(Head, x: -5 * reach - 6 * scrubbing, y: 8 * reach);
        pose.Face = t is > .2f and < 1.9f ? Face.Pleased : null;
    });

    /// <summary>Animation of a figure shaking itself dry like a wet dog.</summary>
    public static readonly Clip Shaking = Clip.Once("Shaking", seconds: 1.7f, (pose, t) =>
    {
        const float Frequency = 6;
        float brace = Plateau(t, start: 0, full: .2f, fade: 1.3f, end: 1.6f);
        float shaking = Plateau(t, start: .18f, full: .34f, fade: 1.05f, end: 1.4f);
        float eyeOpenness = 1 - .86f * Plateau(t, start: .1f, full: .2f, fade: 1.35f, end: 1.5f);
        float headSwing = SineWave(t, Frequency) * shaking;
        float bodySwing = SineWave(t, Frequency, phase: -.14f) * shaking;
        float tailSwing = SineWave(t, Frequency, phase: -.28f) * shaking;

        pose.Squash(Root, .10f * brace);
        pose.Rotate(Body, z: 13 * bodySwing, y: 7 * tailSwing);

        pose.RotatePair(Forelegs, z: 9 * brace);
        pose.RotatePair(Hindlegs, z: 9 * brace);
        pose.RotatePair(Legs, z: 8 * brace);
        pose.SwayPair(Arms, x: 0, spread: 42 * shaking, sway: 20 * bodySwing);

        pose.Rotate(Head, x: 10 * brace, z: 26 * headSwing);
        pose.Rotate(Neck, z: 10 * headSwing);
        pose.RotatePair(Ears, z: 46 * MathF.Abs(headSwing));
        pose.Scale(EyeRight, 1, eyeOpenness, 1);
        pose.Scale(EyeLeft, 1, eyeOpenness, 1);
        pose.Rotate(Tail, y: 40 * tailSwing);
        pose.Rotate(TailMiddle, y: 40 * tailSwing);
        pose.Face = t is > .15f and < 1.45f ? Face.Laughing2 : null;
    });

    /// <summary>Looped animation of a figure that urgently needs the toilet, stepping from foot to foot with its knees together.</summary>
    public static readonly Clip NeedingToPee = Clip.Loop("Need-To-Pee", seconds: 2, (pose, t) =>
    {
        float step = SineWave(t, 2);
        float delayedStep = SineWave(t, 2, phase: -.12f);
        float squeeze = .5f + .5f * SineWave(t, .5f);

        pose.Squash(Root, .05f + .05f * squeeze);
        pose.Rotate(Hips, y: 9 * step, z: 4 * step);
        pose.Move(Hips, y: .03f * MathF.Abs(step));
        pose.Rotate(Body, x: 15 + 4 * squeeze, y: -7 * step);

        pose.Rotate(LegRight, x: -26 * MathF.Max(0, step), z: -7);
        pose.Rotate(LegLeft, x: -26 * MathF.Max(0, -step), z: 7);
        pose.RotatePair(Arms, x: -24, y: -26, z: -24);
        pose.RotatePair(Elbows, x: -26, y: -36);

        pose.Rotate(Head, x: -10, y: 9 * SineWave(t, .5f, phase: .2f), z: -6 * delayedStep);
        pose.Face = Face.ScaredNervous;
    });

    public static IReadOnlyList<Clip> All => field ??=
    [
        HoveringClips.Spinning, Brushing, Shaking, NeedingToPee, TrainRideClips.TrainCelebrating, TrainRideClips.TrainLaughing,
        TrainRideClips.TrainFretting, HoveringClips.Hovering, HoveringClips.Flying,
    ];
}
