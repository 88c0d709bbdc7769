using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WinterHoliday;

using static Joint;
using static JointPair;

/// <summary>Animation clips of characters waiting for, taking and carrying a present.</summary>
static class PresentClips
{
    /// <summary>
    /// Idle animation clip of characters in the grotto. It is short, because Santa waits for its halfway point before he gives a present to
    /// a kid.
    /// </summary>
    public static readonly Clip Waiting = Clip.Loop("Waiting", seconds: 2, static (pose, t) =>
    {
        float breath = SineWave(t, .5f);
        pose.Squash(Body, .02f * breath);
        pose.Rotate(Body, z: 2.5f * breath);
        pose.RotatePair(Arms, z: 4 + 2 * breath);
        pose.Rotate(Head, x: 1.5f * breath, z: -3 * SineWave(t, .5f, phase: -.06f));
    }) with { LeavesHeadFree = true };

    public static readonly Clip Holding = Clip.Loop("HoldingBlock", seconds: 2, static (pose, t) =>
    {
        Waiting.Apply(pose, t);
        FigureClips.Embrace(pose, SineWave(t, .5f));
    }) with { LeavesHeadFree = true };

    /// <summary>Animation clip of a character taking a heavy present, sagging under its weight and straightening up again.</summary>
    public static readonly Clip Taking = Clip.Once("TakePresent", seconds: .9f, static (pose, t) =>
    {
        float sag = InterpolateKeys(t, (0, 0), (.14f, 1), (.34f, .8f), (.5f, -.35f), (.68f, .1f), (.9f, 0));
        float tremble = 2.5f * SineWave(t, 9) * Plateau(t, .1f, .2f, .36f, .44f);

        FigureClips.Embrace(pose, 0);
        pose.Squash(Root, .2f * sag);
        pose.Rotate(Body, x: 12 * sag, z: tremble);
        pose.Rotate(Head, x: -12 * sag);
        pose.RotatePair(Legs, z: 10 * MathF.Max(sag, 0));
        pose.Face = t < .4f ? Face.EmbarrassedRed : Face.Excited;
    });

    /// <summary>Animation clip of a character hopping three times with a present in their arms.</summary>
    public static readonly Clip Rejoicing = Clip.Once("Rejoicing", seconds: 1.8f, static (pose, t) =>
    {
        const float HopSeconds = .6f, TakeOffTime = .12f, LandingTime = .46f;
        float hopTime = t % HopSeconds;
        bool isSecondHop = t is > HopSeconds and < 2 * HopSeconds;
        float side = isSecondHop ? -1 : 1;
        float jump = Arc(hopTime, TakeOffTime, LandingTime);
        float squash = InterpolateKeys(hopTime, (0, 0), (.08f, 1), (.14f, -.2f), (.44f, -.1f), (.5f, .9f), (HopSeconds, 0));

        FigureClips.Embrace(pose, 8 * jump);
        pose.Squash(Root, .2f * squash);
        pose.Move(Root, y: .62f * jump);
        pose.Rotate(Root, z: 9 * side * jump);
        pose.Rotate(isSecondHop ? LegLeft : LegRight, x: -48 * jump, z: 14 * side * jump);
        pose.Rotate(Head, x: -9 * jump, z: -8 * side * jump);
        pose.Face = Face.Excited;
    });
}
