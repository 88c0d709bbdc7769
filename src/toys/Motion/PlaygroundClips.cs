using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animation clips for people climbing, sliding, sitting down and getting up, or hurrying to the toilet.</summary>
public static class PlaygroundClips
{
    /// <summary>
    /// Animation of a person jumping onto a seat. The caller must move the person to the seat during the first .38 seconds, while they are
    /// airborne.
    /// </summary>
    public static readonly Clip JumpingToSit = Clip.Once("JumpingToSit", seconds: .9f, (pose, t) =>
    {
        const float LandingTime = .36f, SettlingTime = .38f;
        float crouch = Peak(t, start: 0, top: .05f, end: .12f);
        float sit = Rise(t, .06f, LandingTime);
        float fly = Plateau(t, start: .03f, full: .2f, fade: .34f, end: .6f);
        float bump = ImpactPulse(t - LandingTime);

        pose.SittingAmount = sit;
        pose.Squash(Root, .18f * crouch - .08f * Arc(t, .08f, SettlingTime) + .28f * bump);
        pose.Move(Root, y: .25f * Arc(t, .06f, SettlingTime) + .14f * Arc(t, .48f, .68f));
        pose.Rotate(Hips, x: -16 * fly);

        pose.RotatePair(Legs, x: -90 * Rise(t, .04f, .24f) - 20 * Arc(t, .4f, .7f), z: 5 * sit + 14 * fly);
        pose.RotatePair(Arms, x: -22 * sit, z: 92 * fly - 8 * sit);

        pose.Rotate(Head, x: 10 * fly + 14 * bump);
        pose.Face = t < .8f ? Face.Excited : null;
    });

    /// <summary>Animation of a person landing on their bottom and standing up again.</summary>
    public static readonly Clip PloppingDown = Clip.Once("PloppingDown", seconds: 1.45f, (pose, t) =>
    {
        const float LandingSeconds = .65f;
        if (t < LandingSeconds) JumpingClips.Landing.Evaluate(pose, t);
        else JumpingClips.StandingUp.Evaluate(pose, t - LandingSeconds);
    });

    /// <summary>Looped animation of a person climbing hand over hand.</summary>
    public static readonly Clip Climbing = Loop("Climbing", seconds: .7f,
        Show(Face.Brave),
        RotateInTurn(Arms, x: -96 + Swing(-32), y: 30),
        RotateInTurn(Elbows, x: -22 + Swing(20, phase: -.1f)),
        RotateInTurn(Legs, x: -36 + Swing(34, phase: -.1f), z: 6),
        ReachOutInTurn,
        Move(Hips, x: Swing(.09f, phase: -.1f), y: Swing(.06f, cycles: 2), z: -.1f),
        Rotate(Hips, z: Swing(8, phase: -.1f)),
        Squash(Body, Swing(-.05f, cycles: 2)),
        Rotate(Head, x: -17, z: Swing(-8, phase: -.1f))) with { Events = [(.17f, FigureClips.Step), (.52f, FigureClips.Step)] };

    /// <summary>Looped animation of a person going down a slide, leaning back with raised arms.</summary>
    public static readonly Clip Sliding = Loop("Sliding", seconds: 1,
        Show(Face.Excited),
        Sit,
        Rotate(Hips, x: -20, z: Swing(6)),
        RotateInTurn(Legs, x: -82 + Swing(12, cycles: 3), z: 16),
        RotateInTurn(Arms, x: -8, z: 84 + Swing(16)),
        (pose, _, _) => pose.ReachOut(.8f),
        RotatePair(Elbows, z: Swing(18, cycles: 3)),
        Rotate(Head, x: 12, z: Swing(-8, phase: -.12f)));

    /// <summary>Looped animation of a person hurrying to the toilet with small steps.</summary>
    public static readonly Clip HurryingToPee = Loop("HurryingToPee", seconds: .4f,
        (pose, _, _) => OutingClips.NeedingToPee.Evaluate(pose, 0),
        Move(Root, y: Bounce(.1f, count: 2)),
        Rotate(Hips, y: Swing(14), z: Swing(6)),
        RotateInTurn(Legs, x: Swing(-26))) with { Events = [(.1f, FigureClips.Step), (.3f, FigureClips.Step)] };

    public static IReadOnlyList<Clip> All => field ??=
    [
        JumpingToSit, Climbing, Sliding, DanceClips.Twisting, DanceClips.Pointing, DanceClips.Flapping,
    ];

    /// <summary>Enlarges a climber's arms alternately: the raised arm more than the lowered one.</summary>
    static void ReachOutInTurn(Pose pose, float time, float clipSeconds)
    {
        float reach = .4f * SineWave(time, 1 / clipSeconds);
        pose.ReachOut(ArmRight, .6f + reach);
        pose.ReachOut(ArmLeft, .6f - reach);
    }
}
