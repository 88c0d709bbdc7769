using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animation clips for people showing emotions.</summary>
public static class FeelingClips
{
    /// <summary>Animation of a person cheering: a leap with a raised fist, then two fist pumps.</summary>
    public static readonly Clip Cheering = Clip.Once("Cheering", seconds: 1.6f, (pose, t) =>
    {
        const float CrouchTime = .17f, TakeOffTime = .24f, LandingTime = .7f;
        float crouch = Peak(t, start: 0, CrouchTime, end: .28f);
        float jump = Arc(t, TakeOffTime, LandingTime);
        float joy = Plateau(t, start: .15f, full: .34f, fade: 1.3f, end: 1.6f);
        float fistRaise = InterpolateKeys(t, (0, 0), (CrouchTime, -.15f), (.36f, 1.08f), (.6f, 1), (.76f, .5f), (.9f, 1.05f), (1.04f, .5f),
            (1.18f, 1.05f), (1.3f, 1), (1.6f, 0));

        pose.Squash(Root, .26f * crouch - .1f * jump + .2f * ImpactPulse(t - LandingTime) - .05f * (fistRaise - joy));
        pose.Move(Root, y: .8f * jump);
        pose.Rotate(Body, x: 16 * crouch - 5 * joy, z: 13 * fistRaise);

        pose.Rotate(LegLeft, x: -62 * jump, z: -10 * jump);
        pose.Rotate(LegRight, x: 24 * jump);
        pose.Rotate(ArmRight, y: -24 * joy, z: 98 * fistRaise);
        pose.ReachOut(ArmRight, fistRaise);
        pose.Rotate(ElbowRight, z: 90 * (joy - fistRaise));
        pose.PutHandOnHip(ArmLeft, joy);

        pose.Rotate(Head, x: 8 * crouch - 10 * joy, z: 9 * fistRaise);
        pose.Face = t is > CrouchTime and < 1.5f ? Face.Excited : null;
    });

    /// <summary>Animation of a happy person clapping and skipping from one foot to the other.</summary>
    public static readonly Clip Happy = Clip.Once("Happy", seconds: 1.6f, (pose, t) =>
    {
        const float SkipFrequency = 1.6f;
        float crouch = Peak(t, start: 0, top: .12f, end: .26f);
        float joy = Plateau(t, start: .08f, full: .26f, fade: 1.3f, end: 1.6f);
        float side = SineWave(t - .2f, SkipFrequency) * joy;
        float skip = MathF.Abs(side);

        pose.Squash(Root, .2f * crouch + (.13f - .22f * skip) * joy + .08f * ImpactPulse(t - 1.36f));
        pose.Move(Root, y: .34f * skip);
        pose.Rotate(Hips, z: 13 * side);

        pose.RaiseInTurn(Legs, side, z: 38);
        pose.RotatePair(Arms, x: -78 * joy, y: -44 * joy + 84 * skip);
        pose.RotatePair(Elbows, x: -16 * joy);

        pose.Rotate(Head, x: -7 * joy, z: 12 * SineWave(t - .3f, SkipFrequency) * joy);
        pose.Face = t is > .1f and < 1.5f ? Face.Laughing : null;
    });

    /// <summary>Animation of a person encouraging the player, beckoning with both arms and nodding.</summary>
    public static readonly Clip Encouraging = Clip.Once("Encouraging", seconds: 1.9f, (pose, t) =>
    {
        const float Frequency = 2.2f;
        float eagerness = Gesture(t, windUp: (.1f, -.15f), overshoot: (.32f, 1.08f), full: .44f, fade: 1.55f, end: 1.9f);
        float scoop = SineWave(t - .3f, Frequency) * eagerness;

        pose.Squash(Root, .06f * eagerness - .08f * scoop);
        pose.Rotate(Body, x: 12 * eagerness - 10 * scoop);
        pose.RotatePair(Legs, z: 10 * eagerness);
        pose.RotatePair(Arms, x: -58 * eagerness - 26 * scoop, y: 16 * eagerness);
        pose.RotatePair(Elbows, x: -44 * eagerness - 44 * SineWave(t - .36f, Frequency) * eagerness);
        pose.Rotate(Head, x: -12 * eagerness - 9 * SineWave(t - .4f, Frequency) * eagerness, z: 6 * eagerness);
        pose.Face = t switch { < .1f or > 1.8f => null, < 1.35f => Face.Happy, _ => Face.Winking };
    });

    /// <summary>Looped animation of a person singing opera, with one hand on the heart and the other arm spread.</summary>
    public static readonly Clip Singing = Clip.Loop("Singing", seconds: 2.4f, (pose, t) =>
    {
        const float SwayFrequency = 1 / 1.2f;
        float sway = SineWave(t, SwayFrequency);
        float note = Gesture(t, windUp: (1, -.15f), overshoot: (1.35f, 1.1f), full: 1.5f, fade: 2, end: 2.4f);

        pose.Rotate(Body, x: -9 * note, z: 8 * sway);
        pose.Squash(Body, -.09f * note + .02f * SineWave(t, 7.5f) * note);

        pose.Rotate(ArmLeft, x: -46, y: 30);
        pose.Rotate(ElbowLeft, x: -54, y: 44);
        pose.Rotate(ArmRight, x: -34, z: 30 + 58 * note);
        pose.Rotate(ElbowRight, x: -40 * (1 - note));

        pose.Rotate(Head, x: -5 - 12 * note, z: 9 * SineWave(t, SwayFrequency, phase: -.12f));
        pose.Face = t % .6f < .15f && t < 1.2f ? Face.Pleased : Face.Singing;
    });

    public static IReadOnlyList<Clip> All => field ??=
    [
        Cheering, Happy, BalanceClips.Startled, BalanceClips.Dizzy, ImpatienceClips.Tapping, ImpatienceClips.Hailing,
        ImpatienceClips.Stamping, Encouraging, RefusalClips.Sad, RefusalClips.Refusing, RefusalClips.Shrugging, RefusalClips.Scolding,
        BalanceClips.LosingBalance, Singing,
    ];
}
