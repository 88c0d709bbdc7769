using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Animation clips of people who climb, slide and dance, or sit down and get up.</summary>
public static class PlaygroundClips
{
    /// <summary>
    /// Animation of a person jumping onto a seat. The person is in the air for the first .38 seconds, in which code must move the person to
    /// the seat.
    /// </summary>
    public static readonly Clip JumpingToSit = Clip.Once("JumpingToSit", seconds: .9f, (pose, t) =>
    {
        float crouch = Peak(t, 0, .05f, .12f);
        float sit = Rise(t, .06f, .36f);
        float fly = Plateau(t, .03f, .2f, .34f, .6f);
        float bump = ImpactPulse(t - .36f);

        pose.SittingAmount = sit;
        pose.Squash(Root, .18f * crouch - .08f * Arc(t, .08f, .38f) + .28f * bump);
        pose.Move(Root, y: .25f * Arc(t, .06f, .38f) + .14f * Arc(t, .48f, .68f));
        pose.Rotate(Hips, x: -16 * fly);
        pose.RotatePair(LegRight, x: -90 * Rise(t, .04f, .24f) - 20 * Arc(t, .4f, .7f), z: 5 * sit + 14 * fly);
        pose.RotatePair(ArmRight, x: -22 * sit, z: 92 * fly - 8 * sit);
        pose.Rotate(Head, x: 10 * fly + 14 * bump);
        pose.Face = t < .8f ? Face.Excited : null;
    });

    /// <summary>Animation of a person landing on their bottom and standing up again.</summary>
    public static readonly Clip PloppingDown = Clip.Once("Plumping", seconds: 1.45f, (pose, t) =>
    {
        const float LandingSeconds = .65f;
        if (t < LandingSeconds) FigureClips.Landing.Evaluate(pose, t);
        else FigureClips.StandingUp.Evaluate(pose, t - LandingSeconds);
    });

    /// <summary>Animation of a person climbing hand over hand.</summary>
    public static readonly Clip Climbing = Loop("Climbing", seconds: .7f,
        Show(Face.Brave),
        RotateInTurn(ArmRight, x: -96 + Swing(-32), y: 30),
        RotateInTurn(ElbowRight, x: -22 + Swing(20, phase: -.1f)),
        RotateInTurn(LegRight, x: -36 + Swing(34, phase: -.1f), z: 6),
        ReachOutInTurn,
        Move(Hips, x: Swing(.09f, phase: -.1f), y: Swing(.06f, cycles: 2), z: -.1f),
        Rotate(Hips, z: Swing(8, phase: -.1f)),
        Squash(Body, Swing(-.05f, cycles: 2)),
        Rotate(Head, x: -17, z: Swing(-8, phase: -.1f))) with { Events = [(.17f, FigureClips.Step), (.52f, FigureClips.Step)] };

    /// <summary>Animation of a person on a slide, leaning back with raised arms.</summary>
    public static readonly Clip Sliding = Loop("Sliding", seconds: 1,
        Show(Face.Excited),
        Sit,
        Rotate(Hips, x: -20, z: Swing(6)),
        RotateInTurn(LegRight, x: -82 + Swing(12, cycles: 3), z: 16),
        RotateInTurn(ArmRight, x: -8, z: 84 + Swing(16)),
        (pose, _, _) => pose.ReachOut(.8f),
        RotatePair(ElbowRight, z: Swing(18, cycles: 3)),
        Rotate(Head, x: 12, z: Swing(-8, phase: -.12f)));

    /// <summary>Animation of a person dancing the twist, down to the floor and up again.</summary>
    public static readonly Clip Twisting = Clip.Loop("Twisting", seconds: 2, (pose, t) =>
    {
        float twist = SineWave(t, 2);
        float crouch = InterpolateKeys(t, (0, 0), (.9f, 1), (1.2f, 1), (1.6f, -.4f), (2, 0));

        pose.Squash(Root, .2f * crouch);
        pose.Rotate(Hips, y: 34 * twist, z: 7 * twist);
        pose.Move(Hips, x: .1f * twist);
        pose.RotatePair(LegRight, z: 10 + 8 * crouch);
        pose.Rotate(Body, x: 8 * crouch, y: -58 * SineWave(t, 2, phase: -.04f));
        pose.RotatePair(ArmRight, x: -24, z: 30 - 20 * crouch);
        pose.RotatePair(ElbowRight, x: -66);
        pose.Rotate(Head, x: -10 * crouch, y: 20 * twist, z: -9 * SineWave(t, 2, phase: -.12f));
        pose.Face = crouch > .5f ? Face.Silly : Face.Laughing;
    });

    /// <summary>Animation of a disco dancer pointing at the sky and the floor, and ending in a spin.</summary>
    public static readonly Clip Pointing = Clip.Loop("Pointing", seconds: 2.8f, (pose, t) =>
    {
        const float SpinStart = 1.9f;
        const float JumpStart = 2.08f;
        const float JumpEnd = 2.6f;
        const float End = 2.8f;
        float arm = InterpolateKeys(t % 1, (0, 0), (.2f, 1.1f), (.3f, 1), (.5f, 1), (.72f, -.08f), (.82f, 0));
        float pointing = arm * Fall(t, SpinStart, 2);
        float hipShift = 2 * pointing - 1;
        float spin = InterpolateKeys(t, (SpinStart, 0), (JumpStart, -.05f), (2.62f, 1.03f), (End, 1));
        float jump = Arc(t, JumpStart, JumpEnd);
        float takeOffCrouch = Arc(t, SpinStart, 2.1f);
        float landingCrouch = Arc(t, 2.58f, End);

        pose.Rotate(Root, y: 360 * spin);
        pose.Move(Root, y: .4f * jump);
        pose.Squash(Root, .06f - .13f * pointing - .1f * jump + .14f * takeOffCrouch + .14f * landingCrouch);
        pose.Move(Hips, x: .14f * hipShift);
        pose.Rotate(Body, z: 13 * hipShift, y: -14 * (1 - pointing));
        pose.Rotate(LegRight, z: 10 - 9 * hipShift);
        pose.Rotate(LegLeft, z: -10 - 9 * hipShift);
        pose.Rotate(ArmRight, x: -46 + 30 * pointing, y: -50 * (1 - pointing), z: 98 * pointing + 50 * jump);
        pose.ReachOut(ArmRight, pointing);
        pose.PutHandOnHip(ArmLeft, 1);
        pose.Rotate(Head, x: 4 - 16 * pointing, y: 14 * hipShift, z: 5 * hipShift);
        var pointingFace = pointing > .5f ? Face.Winking : Face.Happy;
        pose.Face = t > 2 ? Face.Excited : pointingFace;
    });

    /// <summary>Animation of a person doing the chicken dance, with flapping elbows and a waggling bottom.</summary>
    public static readonly Clip Flapping = Clip.Loop("Flapping", seconds: 2, (pose, t) =>
    {
        float tailWagging = Plateau(t, .85f, 1.1f, 1.75f, 2);
        float flap = SineWave(t, 3) * (1 - tailWagging);
        float waggle = SineWave(t, 4) * tailWagging;

        pose.Move(Root, y: .18f * MathF.Max(0, flap));
        pose.Squash(Root, .14f * tailWagging - .08f * flap);
        pose.Rotate(Hips, y: 30 * waggle);
        pose.Move(Hips, z: -.2f * tailWagging, x: .08f * waggle);
        pose.Rotate(Body, x: 6 + 26 * tailWagging, y: -22 * waggle);
        pose.Rotate(LegRight, x: -40 * MathF.Max(0, SineWave(t, 1.5f)) * (1 - tailWagging), z: 9);
        pose.Rotate(LegLeft, x: -40 * MathF.Max(0, -SineWave(t, 1.5f)) * (1 - tailWagging), z: -9);
        pose.RotatePair(ArmRight, x: 20 * tailWagging, z: 42 + 34 * flap);
        pose.RotatePair(ElbowRight, x: -30, z: -112);
        pose.Move(Head, z: .12f * flap);
        pose.Rotate(Head, x: -6 - 26 * tailWagging + 7 * flap);
        pose.Face = tailWagging > .5f ? Face.Cheeky : Face.Singing;
    });

    /// <summary>Animation of a person who needs the toilet, hurrying along with small steps.</summary>
    public static readonly Clip HurryingToPee = Loop("HurryingToPee", seconds: .4f,
        (pose, _, _) => OutingClips.NeedingToPee.Evaluate(pose, 0),
        Move(Root, y: Bounce(.1f, count: 2)),
        Rotate(Hips, y: Swing(14), z: Swing(6)),
        RotateInTurn(LegRight, x: Swing(-26))) with { Events = [(.1f, FigureClips.Step), (.3f, FigureClips.Step)] };

    public static IReadOnlyList<Clip> All { get; } = [JumpingToSit, Climbing, Sliding, Twisting, Pointing, Flapping];

    /// <summary>Enlarges the arms of a climber in turn, the upper arm more than the lower one.</summary>
    static void ReachOutInTurn(Pose pose, float time, float clipSeconds)
    {
        float reach = .4f * SineWave(time, 1 / clipSeconds);
        pose.ReachOut(ArmRight, .6f + reach);
        pose.ReachOut(ArmLeft, .6f - reach);
    }
}
