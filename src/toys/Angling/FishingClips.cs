using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Angling;

/// <summary>Animation clips for seated anglers. The fishing rod is attached to the body and follows its movements.</summary>
public static class FishingClips
{
    /// <summary>Forward lean of an angler waiting for a bite, in degrees.</summary>
    const float WaitingLean = 14;

    public static readonly Clip Resting = Clip.Loop("Resting with the rod", seconds: 4, (pose, t) =>
        SitWithRod(pose, t, 2 * SineWave(t, .5f))) with { LeavesHeadFree = true };

    public static readonly Clip Casting = CreateCasting();

    public static readonly Clip Waiting = Clip.Loop("Waiting for a bite", seconds: 4, (pose, t) =>
    {
        SitWithRod(pose, t, WaitingLean + 2 * SineWave(t, .5f));
        pose.SwingPair(Legs, x: 14 * SineWave(t, 1));
    });

    public static readonly Clip Struggling = Clip.Loop("Struggling", seconds: 1, (pose, t) =>
    {
        SitWithRod(pose, t, -6 + 15 * SineWave(t, 2), sway: 7 * SineWave(t, 3));
        pose.Move(Root, y: .14f * MathF.Abs(SineWave(t, 2)));
        pose.SwingPair(Legs, x: -26 * SineWave(t, 3));
    });

    public static readonly Clip PullingEmpty = CreatePullingEmpty();

    public static readonly Clip PullingCatch = CreatePullingCatch();

    public static readonly Clip WavingRod = CreateReaction("Waving the rod", riseEnd: .25f, fallStart: 1.1f, end: 1.4f, (pose, t, amount) =>
    {
        SitWithRod(pose, t, -18 * amount, sway: 18 * SineWave(t, 1.5f) * amount);
    });

    public static readonly Clip Delighted = CreateReaction("Delighted", riseEnd: .2f, fallStart: 2.2f, end: 2.6f, (pose, t, amount) =>
    {
        float bounce = MathF.Abs(SineWave(t, 1.25f)) * amount;
        SitWithRod(pose, t, -10 * amount, sway: 9 * SineWave(t, 1.25f) * amount);
        pose.Move(Root, y: .22f * bounce);
        pose.Rotate(Head, x: -12 * amount);
        pose.RotatePair(Legs, x: -24 * bounce);
        pose.Face = Face.Laughing;
    });

    public static readonly Clip Puzzled = CreatePuzzled();

    public static readonly Clip Disgusted = CreateReaction("Disgusted", riseEnd: .25f, fallStart: 2.1f, end: 2.6f, (pose, t, amount) =>
    {
        SitWithRod(pose, t, -22 * amount, sway: -8 * amount);
        pose.Rotate(Head, y: 34 * amount + 9 * SineWave(t, 3) * amount, z: -8 * amount);
        pose.Face = Face.Sick;
    });

    public static readonly Clip Whistling = CreateReaction("Whistling", riseEnd: .3f, fallStart: 2.8f, end: 3.2f, (pose, t, amount) =>
    {
        SitWithRod(pose, t, WaitingLean - 12 * amount, sway: 7 * SineWave(t, 1.25f) * amount);
        pose.Rotate(Head, x: -12 * amount, z: 9 * SineWave(t, 1.25f, phase: .2f) * amount);
        pose.Face = Face.Singing;
    });

    /// <summary>Creates a clip whose movement fades in, holds and fades out.</summary>
    /// <param name="riseEnd">End of the fade-in, in seconds.</param>
    /// <param name="fallStart">Start of the fade-out, in seconds.</param>
    /// <param name="animate">Sets the pose. The arguments are the time in seconds and the strength of the movement (0 to 1).</param>
    static Clip CreateReaction(string name, float riseEnd, float fallStart, float end, Action<Pose, float, float> animate) =>
        Clip.Once(name, end, (pose, t) => animate(pose, t, Plateau(t, 0, riseEnd, fallStart, end)));

    static Clip CreateCasting()
    {
        const float DrawnBack = .45f, ThrowStart = .55f, ThrowEnd = .75f, SwungBack = 1.1f, End = 1.5f;
        return Clip.Once("Casting", End, static (pose, t) => SitWithRod(pose, t, forward: InterpolateKeys(t,
            (0, 0), (DrawnBack, -42), (ThrowStart, -45), (ThrowEnd, 34), (SwungBack, 10), (End, WaitingLean))));
    }

    static Clip CreatePullingEmpty()
    {
        const float Pulled = .25f, Relaxed = .7f, Bent = 1.1f, End = 1.5f;
        const float HeadShakeStart = .6f, HeadShakePeak = .8f;
        return Clip.Once("Pulling in nothing", End, static (pose, t) =>
        {
            SitWithRod(pose, t, forward: InterpolateKeys(t, (0, WaitingLean), (Pulled, -26), (Relaxed, -10), (Bent, 12), (End, 0)));
            pose.Rotate(Head, y: 18 * SineWave(t, 3) * Peak(t, HeadShakeStart, HeadShakePeak, End));
        });
    }

    static Clip CreatePullingCatch()
    {
        const float Crouched = .12f, LegsUp = .15f, Pulled = .4f, Relaxed = .9f, End = 2.3f;
        return Clip.Once("Pulling in a fish", End, static (pose, t) =>
        {
            float forward = InterpolateKeys(t, (0, 0), (Crouched, 22), (Pulled, -40), (Relaxed, -16), (End, -12));
            SitWithRod(pose, t, forward, sway: 5 * SineWave(t, 2));
            pose.RotatePair(Legs, x: -35 * Arc(t, LegsUp, Relaxed));
        });
    }

    static Clip CreatePuzzled()
    {
        const float Startled = .12f, Settled = .4f, RelaxStart = 2.2f, End = 2.6f;
        return Clip.Once("Puzzled", End, static (pose, t) =>
        {
            float amount = InterpolateKeys(t, (0, 0), (Startled, 1.3f), (Settled, 1), (RelaxStart, 1), (End, 0));
            SitWithRod(pose, t, -16 * amount);
            pose.Rotate(Head, x: 10 * amount, z: 16 * SineWave(t, .8f) * amount);
            pose.Face = Face.Surprised;
        });
    }

    /// <summary>Poses a seated angler holding the rod with both hands.</summary>
    /// <param name="forward">Forward lean of the body, in degrees.</param>
    /// <param name="sway">Sideways lean of the body, in degrees.</param>
    static void SitWithRod(Pose pose, float t, float forward, float sway = 0)
    {
        FigureClips.Sit(pose, t);
        FigureClips.Embrace(pose, 0);
        pose.Rotate(Joint.Body, x: forward, z: sway);
        pose.Rotate(Head, x: -forward * .5f, z: -sway * .6f);
    }
}
