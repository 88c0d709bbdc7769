using static Toybox.Curves;
using static Toybox.Joint;

namespace Mobbi.Cars;

/// <summary>Animation clips of a mechanic who repairs a tyre.</summary>
static class MechanicClips
{
    /// <summary>Name of the animation event for a click of the spanner.</summary>
    public const string Ratchet = "Ratchet";

    /// <summary>
    /// Animation clip of a failed tyre repair. The mechanic pulls the spanner three times. Then the spanner slips off, and the mechanic
    /// falls down.
    /// </summary>
    public static readonly Clip Failing = Clip.Once("FixTireTry", seconds: 4.6f, (pose, t) =>
    {
        float slip = InterpolateKeys(t, (3, 0), (3.15f, 1), (3.9f, 1), (4.4f, 0));
        float work = InterpolateKeys(t, (0, 0), (.4f, 1), (2.95f, 1), (3.1f, 0));
        float spannerAngle = InterpolateKeys(t % .8f, (0, -1), (.35f, 1), (.5f, 1), (.8f, -1));
        TurnSpanner(pose, work, spannerAngle, strain: t / 3);
        pose.Rotate(Root, x: -16 * slip);
        pose.Squash(Root, .28f * slip + .1f * Envelopes.ImpactPulse(t - 3.15f));
        pose.RotatePair(ArmRight, z: 70 * slip);
        pose.RotatePair(LegRight, x: -70 * slip, z: 14 * slip);
        pose.Face = t switch
        {
            < 3 => Face.Grumpy,
            < 4.2f => Face.Surprised,
            _ => null,
        };
    }) with { Events = CreateRatchetEvents(.6f, 1.4f, 2.2f) };

    public static readonly Clip Fixing = Clip.Once("FixTireSuccess", seconds: 4.6f, (pose, t) =>
    {
        float work = InterpolateKeys(t, (0, 0), (.4f, 1), (3.7f, 1), (4.2f, 0));
        TurnSpanner(pose, work, SineWave(t, 2), strain: 0);
        pose.Squash(Root, -.12f * Arc(t, 3.9f, 4.5f));
        pose.Face = t < 3.7f ? Face.Confident : Face.Excited;
    }) with { Events = CreateRatchetEvents(.5f, 1, 1.5f, 2, 2.5f, 3, 3.5f) };

    static ClipEvent[] CreateRatchetEvents(params float[] times) => [.. times.Select(static time => new ClipEvent(time, Ratchet))];

    // Poses the mechanic, who squats with both hands at the wheel and turns the spanner.
    static void TurnSpanner(Pose pose, float amount, float angle, float strain)
    {
        pose.Squash(Root, .2f * amount);
        pose.Rotate(Joint.Body, x: (24 + 8 * angle) * amount, z: 7 * angle * amount);
        pose.Rotate(Head, x: -14 * amount, z: (4 * angle + 3 * strain * SineWave(strain, 30)) * amount);
        pose.RotatePair(ArmRight, x: (-50 + 26 * angle) * amount, y: -14 * amount);
        pose.RotatePair(ElbowRight, x: -24 * amount, y: -20 * amount);
        pose.RotatePair(LegRight, z: 16 * amount);
    }
}
