using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Animation clips of figures on an outing: on trains, in the car wash, in a queue and in the air.</summary>
public static class OutingClips
{
    /// <summary>Animation of a figure turning twice on the spot, with a dizzy wobble at the end.</summary>
    public static readonly Clip Spinning = Clip.Once("Spinning", seconds: 1.9f, (pose, t) =>
    {
        float windUp = Peak(t, 0, .22f, .36f);
        float turnProgress = InterpolateKeys(t, (.22f, 0), (.95f, .62f), (1.4f, 1));
        float armsOut = Plateau(t, .22f, .5f, 1, 1.4f);
        float dizzy = DampedOscillation(t - 1.38f, frequency: 2.6f, damping: 6);

        pose.Rotate(Root, y: -34 * windUp + 720 * turnProgress);
        pose.Squash(Root, .15f * windUp - .06f * armsOut + .12f * dizzy);
        pose.Move(Root, y: .22f * Arc(t, .3f, .62f) + .16f * Arc(t, .72f, 1.0f));
        pose.RotatePair(ArmRight, z: 72 * armsOut + 22 * MathF.Abs(dizzy));
        pose.Rotate(LegRight, x: 22 * armsOut);
        pose.Rotate(Body, x: 8 * windUp, z: 9 * dizzy);
        pose.Rotate(Head, x: -8 * armsOut, y: -16 * windUp + 14 * armsOut, z: -13 * dizzy);
        pose.Face = t switch { < .2f => null, < 1.45f => Face.Excited, _ => Face.Silly };
    });

    /// <summary>Animation of a figure scrubbing a wall with an object in its right hand.</summary>
    public static readonly Clip Brushing = Clip.Once("Brushing", seconds: 2.1f, (pose, t) =>
    {
        float reach = Plateau(t, 0, .25f, 1.8f, 2.1f);
        float scrubbing = SineWave(t, 2.6f) * reach;
        float circling = SineWave(t, 2.6f, phase: .25f) * reach;

        pose.Rotate(ArmRight, x: -92 * reach + 46 * scrubbing, y: 14 * circling);
        pose.Rotate(ElbowRight, x: -14 * reach - 16 * scrubbing);
        pose.Rotate(ArmLeft, x: -34 * reach, z: -12 * reach - 6 * scrubbing);
        pose.Rotate(ElbowLeft, x: -30 * reach);
        pose.Rotate(Body, x: 9 * reach + 9 * scrubbing, y: -9 * reach + 6 * circling);
        pose.Squash(Root, .05f * reach + .045f * scrubbing);
        pose.RotatePair(LegRight, z: 6 * reach);
        pose.Rotate(Head, x: -5 * reach - 6 * scrubbing, y: 8 * reach);
        pose.Face = t is > .2f and < 1.9f ? Face.Pleased : null;
    });

    /// <summary>Animation of a figure shaking off water, like a wet dog.</summary>
    public static readonly Clip Shaking = Clip.Once("Shaking", seconds: 1.7f, (pose, t) =>
    {
        float brace = Plateau(t, 0, .2f, 1.3f, 1.6f);
        float shaking = Plateau(t, .18f, .34f, 1.05f, 1.4f);
        float headSwing = SineWave(t, 6) * shaking;
        float bodySwing = SineWave(t, 6, phase: -.14f) * shaking;
        float tailSwing = SineWave(t, 6, phase: -.28f) * shaking;

        pose.Squash(Root, .10f * brace);
        pose.Rotate(Head, x: 10 * brace, z: 26 * headSwing);
        pose.Rotate(Neck, z: 10 * headSwing);
        pose.Rotate(Body, z: 13 * bodySwing, y: 7 * tailSwing);
        pose.RotatePair(EarRight, z: 46 * MathF.Abs(headSwing));
        pose.Rotate(Tail, y: 40 * tailSwing);
        pose.Rotate(TailMiddle, y: 40 * tailSwing);
        pose.Rotate(ArmRight, z: 42 * shaking + 20 * bodySwing);
        pose.Rotate(ArmLeft, z: -42 * shaking + 20 * bodySwing);
        pose.RotatePair(ForelegRight, z: 9 * brace);
        pose.RotatePair(HindlegRight, z: 9 * brace);
        pose.RotatePair(LegRight, z: 8 * brace);
        pose.Scale(EyeRight, 1, 1 - .86f * Plateau(t, .1f, .2f, 1.35f, 1.5f), 1);
        pose.Scale(EyeLeft, 1, 1 - .86f * Plateau(t, .1f, .2f, 1.35f, 1.5f), 1);
        pose.Face = t is > .15f and < 1.45f ? Face.Laughing2 : null;
    });

    /// <summary>
    /// Animation of a figure that urgently needs the toilet: it steps from one foot to the other with its knees together.
    /// </summary>
    public static readonly Clip NeedingToPee = Clip.Loop("Need-To-Pee", seconds: 2, (pose, t) =>
    {
        float step = SineWave(t, 2);
        float delayedStep = SineWave(t, 2, phase: -.12f);
        float squeeze = .5f + .5f * SineWave(t, .5f);

        pose.Squash(Root, .05f + .05f * squeeze);
        pose.Rotate(Hips, y: 9 * step, z: 4 * step);
        pose.Rotate(LegRight, x: -26 * MathF.Max(0, step), z: -7);
        pose.Rotate(LegLeft, x: -26 * MathF.Max(0, -step), z: 7);
        pose.Move(Hips, y: .03f * MathF.Abs(step));
        pose.Rotate(Body, x: 15 + 4 * squeeze, y: -7 * step);
        pose.RotatePair(ArmRight, x: -24, y: -26, z: -24);
        pose.RotatePair(ElbowRight, x: -26, y: -36);
        pose.Rotate(Head, x: -10, y: 9 * SineWave(t, .5f, phase: .2f), z: -6 * delayedStep);
        pose.Face = Face.ScaredNervous;
    });

    /// <summary>Animation of a figure celebrating with raised arms on a train seat.</summary>
    public static readonly Clip TrainCelebrating = Clip.Once("Sitting-Celebrating-Train", seconds: 2.2f, (pose, t) =>
    {
        float armLift = InterpolateKeys(t, (0, 0), (.14f, -.2f), (.36f, 1.08f), (.5f, 1), (1.8f, 1), (2.2f, 0));
        Ride(pose, t, armLift);
        pose.RotatePair(ArmRight, x: -12 * armLift, z: 112 * armLift + 12 * SineWave(t, 2.5f, phase: .1f) * armLift);
        pose.RotatePair(ElbowRight, z: 12 * armLift - 18 * SineWave(t, 2.5f) * armLift);
        pose.Rotate(Head, x: -10 * armLift, z: 6 * SineWave(t, 1.25f) * armLift);
        pose.Face = t is > .2f and < 2f ? Face.Excited : null;
    });

    public static readonly Clip TrainLaughing = Clip.Once("Sitting-LaughCelebrating-Train", seconds: 2.4f, (pose, t) =>
    {
        float amount = Plateau(t, 0, .3f, 2, 2.4f);
        float shake = SineWave(t, 5) * amount;
        float bow = InterpolateKeys(t, (0, 0), (.3f, -12), (1, -8), (1.3f, 15), (1.7f, 6), (2.4f, 0));
        float clap = SineWave(t, 2.5f) * amount;

        Ride(pose, t, .6f * amount);
        pose.RotatePair(ArmRight, x: -66 * amount, y: -10 * amount + 16 * clap, z: 6 * amount);
        pose.RotatePair(ElbowRight, x: -22 * amount, y: -26 * amount);
        pose.Rotate(Body, x: bow);
        pose.Squash(Body, .045f * shake);
        pose.Rotate(Head, x: bow * .7f + 3 * shake, z: 7 * SineWave(t, 1.25f) * amount);
        pose.Face = t switch { > 2.2f => null, < 1.15f => Face.Laughing, _ => Face.Laughing2 };
    });

    /// <summary>Animation of a frightened figure on a train seat, holding on tight and cowering.</summary>
    public static readonly Clip TrainFretting = Clip.Once("Sitting-Fretting-Train", seconds: 2.2f, (pose, t) =>
    {
        float amount = Plateau(t, 0, .25f, 1.8f, 2.2f);
        float shiver = SineWave(t, 7) * amount;
        float lean = SineWave(t, .9f) * amount;

        Ride(pose, t, .3f * amount);
        pose.RotatePair(ArmRight, x: -70 * amount, y: -8 * amount);
        pose.RotatePair(ElbowRight, x: -64 * amount + 3 * shiver, y: -12 * amount);
        pose.Rotate(Body, x: 12 * amount, z: 8 * lean);
        pose.Squash(Body, .09f * amount);
        pose.Rotate(Head, x: 5 * amount, y: 2.5f * shiver, z: -5 * lean);
        pose.Face = t switch { < 1.2f => Face.ScaredNervous, < 2 => Face.Screaming, _ => null };
    });

    /// <summary>Animation of a figure hovering in the air, flapping its arms or wings.</summary>
    public static readonly Clip Hovering = Loop("Hovering", seconds: 2,
        Show(Face.Happy),
        Move(Root, y: Swing(.07f, cycles: 4, phase: -.3f) + Swing(.05f)),
        Squash(Root, -.04f),
        Rotate(Hips, x: 9, z: Swing(4)),
        RotatePair(ArmRight, x: -8, z: 66 + Swing(20, cycles: 4)),
        RotatePair(ElbowRight, z: Swing(16, cycles: 4, phase: -.14f)),
        Rotate(LegRight, x: 22 + Swing(8), z: 5),
        Rotate(LegLeft, x: 8 + Swing(-8), z: -5),
        RotatePair(FootRight, x: 22),
        Rotate(Head, x: -8, z: Swing(-4, phase: -.1f))) with { LeavesHeadFree = true };

    /// <summary>Animation of a figure flying flat through the air with its arms spread.</summary>
    public static readonly Clip Flying = Loop("Flying", seconds: 2,
        Show(Face.Excited),
        Squash(Root, -.05f),
        Rotate(Hips, x: 64 + Swing(3), z: Swing(9)),
        Move(Root, y: Swing(.06f, cycles: 3, phase: -.2f)),
        RotatePair(ArmRight, x: 6, z: 74 + Swing(16, cycles: 3)),
        RotatePair(ElbowRight, z: Swing(10, cycles: 3, phase: -.15f)),
        RotateInTurn(LegRight, x: 10 + Swing(7, cycles: 4)),
        RotatePair(FootRight, x: 30),
        Rotate(Head, x: -46, z: Swing(-7)));

    public static IReadOnlyList<Clip> All { get; } =
        [Spinning, Brushing, Shaking, NeedingToPee, TrainCelebrating, TrainLaughing, TrainFretting, Hovering, Flying];

    /// <summary>Sets the pose of a figure on a shaking train seat.</summary>
    static void Ride(Pose pose, float t, float amount)
    {
        FigureClips.Sit(pose, t);
        float jolt = MathF.Abs(SineWave(t, 1.25f));
        pose.Move(Root, y: .16f * jolt * amount);
        pose.RotatePair(LegRight, x: 12 * jolt * amount);
        pose.Squash(Body, (.05f - .09f * jolt) * amount);
    }
}
