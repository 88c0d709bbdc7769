using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;
using static Toybox.Toys.Motion.AnimalClips;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animation clips for animals doing tricks, eating or swimming.</summary>
public static class AnimalTricks
{
    /// <summary>
    /// Bites in <see cref="Gobbling"/>, each with its times in seconds and its number of crumbs. The mouth starts to open, snaps shut, and
    /// then chews.
    /// </summary>
    static readonly (float OpeningTime, float SnapTime, float ChewTime, int Crumbs)[] bites =
        [(.15f, .42f, .46f, 6), (.58f, .82f, .86f, 6), (.98f, 1.22f, 1.26f, 10)];

    /// <summary>Animation of an animal sitting on its haunches, with its tail sweeping the floor.</summary>
    public static readonly Clip Sitting = Idle.OnHaunches() with { Name = "Sitting" };

    /// <summary>Animation of an animal sitting up to beg, paddling with its forepaws.</summary>
    public static readonly Clip Begging = Clip.Once("Begging", seconds: 2, (pose, t) =>
    {
        const float RiseTime = .12f, LandingTime = 1.74f;
        float crouch = Peak(t, start: 0, top: RiseTime, end: .26f);
        float rise = InterpolateKeys(t, (RiseTime, 0), (.4f, 1.1f), (.55f, 1), (1.5f, 1), (LandingTime + .04f, 0));
        float paddle = SineWave(t, 3.5f) * rise;

        pose.Squash(Root, .18f * crouch + .16f * ImpactPulse(t - LandingTime));
        Rear(pose, rise);

        pose.Rotate(ForelegRight, x: -22 * rise + 32 * paddle);
        pose.Rotate(ForelegLeft, x: -22 * rise - 32 * paddle);
        pose.RotatePair(Arms, z: 60 * rise + 30 * paddle);

        pose.Rotate(Head, z: 18 * SineWave(t - .4f, .9f) * rise);
        pose.Rotate(Jaw, x: 14 * rise);
        pose.WidenEyes(.2f * rise);
        pose.WagTail(t, angle: 26 * rise, frequency: 4);
    });

    /// <summary>Animation of an animal chasing its own tail for two turns, then wobbling dizzily.</summary>
    public static readonly Clip ChasingTail = Clip.Once("ChasingTail", seconds: 2, (pose, t) =>
    {
        float headTurn = InterpolateKeys(t, (0, 0), (.22f, 1.1f), (.32f, 1), (1.3f, 1), (1.55f, 0));
        float turnProgress = InterpolateKeys(t, (.2f, 0), (.36f, -.02f), (1.5f, 1));
        float run = Plateau(t, start: .35f, full: .5f, fade: 1.3f, end: 1.5f);
        float step = SineWave(t, 5) * run;
        float wobble = SineWave(t, 2.5f) * Peak(t, start: 1.4f, top: 1.55f, end: 2);

        pose.Rotate(Root, y: 720 * turnProgress, z: 9 * wobble);
        pose.Move(Root, y: .12f * MathF.Abs(step));
        pose.Rotate(Hips, z: -10 * run);

        pose.RotatePair(Forelegs, x: -34 * step);
        pose.RotatePair(Hindlegs, x: 34 * step);
        pose.RotatePair(Arms, z: 60 * run);

        pose.Rotate(Neck, y: 28 * headTurn);
        pose.Rotate(Head, y: 34 * headTurn, z: 18 * wobble);
        pose.Rotate(Jaw, x: 18 * run);
        pose.RotatePair(Ears, z: 34 * run);
        pose.Rotate(Tail, y: -44 * headTurn + 14 * SineWave(t, 5) * headTurn);
    });

    /// <summary>Animation of an animal turning a somersault, then looking proud. Airborne from .2 to .85 seconds.</summary>
    public static readonly Clip Somersault = Clip.Once("Somersault", seconds: 1.4f, (pose, t) =>
    {
        const float TakeOffTime = .2f, LandingTime = .85f;
        float crouch = Peak(t, start: 0, top: .14f, end: .23f);
        float jump = Arc(t, TakeOffTime, LandingTime);
        float pride = Peak(t, start: .9f, top: 1.08f, end: 1.4f);

        pose.Squash(Root, .28f * crouch + .28f * ImpactPulse(t - LandingTime));
        pose.Move(Root, y: 1.5f * jump);
        pose.Rotate(Hips, x: 360 * Rise(t, TakeOffTime, LandingTime));

        pose.RotatePair(Forelegs, x: 44 * jump);
        pose.RotatePair(Hindlegs, x: -44 * jump);
        pose.RotatePair(Arms, z: 70 * jump + 50 * pride);

        pose.Rotate(Head, x: 16 * jump - 20 * pride);
        pose.RotatePair(Ears, z: 30 * jump + 24 * ImpactPulse(t - .9f));
        pose.WagTail(t, angle: 26 * pride, frequency: 4);
    });

    /// <summary>
    /// Animation of an animal taking three bites from the ground and gulping them down. Raises an animation event for each bite.
    /// </summary>
    public static readonly Clip Gobbling = Clip.Once("Gobbling", seconds: 2.2f, (pose, t) =>
    {
        float headDip = InterpolateKeys(t, (0, 0), (.12f, -.25f), (.36f, 1), (1.35f, 1), (1.6f, -.3f), (1.9f, -.25f), (2.2f, 0));
        float gulp = Arc(t, 1.65f, 1.95f);
        float mouthOpening = 0;
        float snap = 0;
        foreach (var bite in bites)
        {
            mouthOpening += Arc(t, bite.OpeningTime, bite.SnapTime);
            snap += ImpactPulse(t - bite.SnapTime);
        }

        pose.Rotate(Hips, x: 9 * headDip);
        pose.Squash(Body, .12f * gulp);

        pose.RotatePair(Forelegs, x: -22 * headDip, z: 8 * headDip);
        pose.RotatePair(Hindlegs, x: -9 * headDip);
        pose.RotatePair(Legs, x: -9 * headDip);

        pose.Rotate(Neck, x: 30 * headDip - 12 * mouthOpening);
        pose.Rotate(Head, x: -4 * headDip - 16 * mouthOpening);
        pose.Rotate(Jaw, x: 34 * mouthOpening);
        pose.Squash(Head, .1f * snap - .06f * mouthOpening);
        pose.CloseEyes(Plateau(t, start: 1.5f, full: 1.62f, fade: 1.95f, end: 2.1f));
        pose.WagTail(t, angle: 24 * MathF.Abs(headDip), frequency: 3);
    }) with { Events = [.. CreateBiteEvents(), (2, HandClips.Eaten)] };

    /// <summary>Looped animation of an animal swimming doggy paddle, with its nose above the water.</summary>
    public static readonly Clip Paddling = Loop("Paddling", seconds: 1,
        Move(Root, y: Swing(.05f)),
        Rotate(Hips, x: -9, y: Swing(6, cycles: 2, phase: .2f)),
        RotateInTurn(Forelegs, x: -38 + Swing(34, cycles: 2)),
        RotateInTurn(Hindlegs, x: 40 + Swing(-24, cycles: 2)),
        RotateInTurn(Legs, x: 30 + Swing(30, cycles: 2)),
        RotatePair(Arms, y: Swing(22, cycles: 2), z: 20),
        Rotate(Head, x: -6, z: Swing(5)),
        (pose, t, _) => pose.WagTail(t, angle: 24, frequency: 2));

    /// <summary>Animation of an animal opening its mouth. The clip's time sets how far it is open, from 0 to 1.</summary>
    public static readonly Clip Gaping = Clip.Once("Gaping", seconds: 1, (pose, t) => pose.Rotate(Jaw, x: 38 * t));

    public static IReadOnlyList<Clip> All => field ??=
    [
        Sitting, Begging, AnimalMoodClips.Giggling, ChasingTail, Somersault, AnimalMoodClips.Startled, AnimalMoodClips.Yawning,
        AnimalMoodClips.Moping, AnimalMoodClips.Wagging, Gobbling, Paddling,
    ];

    /// <summary>Returns a version of the clip for an animal sitting on its haunches, without leg movements and jumps.</summary>
    public static Clip OnHaunches(this Clip clip) => clip with
    {
        Name = "Sitting-" + clip.Name,
        Evaluate = (pose, t) =>
        {
            clip.Evaluate(pose, t);
            pose.ResetJoints(Root, Hips, LegLeft, LegRight, ForelegLeft, ForelegRight, HindlegLeft, HindlegRight);
            SitOnHaunches(pose);
        },
    };

    static IEnumerable<ClipEvent> CreateBiteEvents()
    {
        for (int i = 0; i < bites.Length; i++)
        {
            yield return (bites[i].SnapTime, HandClips.Bite, i + 1);
            yield return (bites[i].ChewTime, HandClips.Chew, bites[i].Crumbs);
        }
    }

    static void SitOnHaunches(Pose pose)
    {
        pose.SittingAmount = .42f;
        pose.Rotate(Hips, x: -27);

        pose.RotatePair(Forelegs, x: 22);
        pose.RotatePair(Hindlegs, x: -56, z: 18);
        // Birds sit down on their feet.
        pose.RotatePair(Legs, x: 27, z: 10);
        pose.Squash(LegRight, .3f);
        pose.Squash(LegLeft, .3f);

        pose.Rotate(Neck, x: 12);
        pose.Rotate(Head, x: 12);
        pose.Rotate(Tail, x: 24);
    }

    // Raises an animal onto its hind legs, which stay vertical.
    static void Rear(Pose pose, float amount)
    {
        pose.Rotate(Hips, x: -48 * amount);
        pose.Move(Hips, y: .22f * amount);

        pose.Scale(LegRight, 1, 1 + .9f * amount, 1);
        pose.Scale(LegLeft, 1, 1 + .9f * amount, 1);
        pose.RotatePair(Hindlegs, x: 42 * amount);
        pose.RotatePair(Legs, x: 42 * amount);

        pose.Rotate(Neck, x: 20 * amount);
        pose.Rotate(Head, x: 20 * amount);
    }
}
