using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;

namespace Mobbi.Cars;

/// <summary>Animation clips of a mechanic repairing a tyre.</summary>
static class MechanicClips
{
    /// <summary>Name of the animation event for a click of the spanner.</summary>
    public const string Ratchet = "Ratchet";

    /// <summary>Time in <see cref="Failing"/> at which the spanner slips off, in seconds.</summary>
    const float SlipTime = 3;

    /// <summary>Time in <see cref="Failing"/> at which the mechanic hits the ground, in seconds.</summary>
    const float FallTime = 3.15f;

    /// <summary>Time in <see cref="Fixing"/> at which the tyre is repaired, in seconds.</summary>
    const float FixedTime = 3.7f;

    /// <summary>
    /// Animation clip of a failed tyre repair. After the mechanic has pulled the spanner three times, it slips off, and the mechanic falls
    /// over.
    /// </summary>
    public static readonly Clip Failing = Clip.Once("FixTireTry", seconds: 4.6f, (pose, t) =>
    {
        const float PullDuration = .8f;
        float work = InterpolateKeys(t, (0, 0), (.4f, 1), (2.95f, 1), (3.1f, 0));
        float spannerAngle = InterpolateKeys(t % PullDuration, (0, -1), (.35f, 1), (.5f, 1), (PullDuration, -1));
        TurnSpanner(pose, work, spannerAngle, strain: t / SlipTime);
        FallDown(pose, t);
        pose.Face = t switch
        {
            < SlipTime => Face.Grumpy,
            < 4.2f => Face.Surprised,
            _ => null,
        };
    }) with { Events = CreateRatchetEvents(.6f, 1.4f, 2.2f) };

    public static readonly Clip Fixing = Clip.Once("FixTireSuccess", seconds: 4.6f, (pose, t) =>
    {
        float work = InterpolateKeys(t, (0, 0), (.4f, 1), (FixedTime, 1), (4.2f, 0));
        float stretch = Arc(t, 3.9f, 4.5f);
        TurnSpanner(pose, work, SineWave(t, 2), strain: 0);
        pose.Squash(Root, -.12f * stretch);
        pose.Face = t < FixedTime ? Face.Confident : Face.Excited;
    }) with { Events = CreateRatchetEvents(.5f, 1, 1.5f, 2, 2.5f, 3, 3.5f) };

    static ClipEvent[] CreateRatchetEvents(params float[] times) => [.. times.Select(static time => new ClipEvent(time, Ratchet))];

    // Poses the mechanic, who falls on the ground when the spanner slips off, and gets up again.
    static void FallDown(Pose pose, float t)
    {
        float fall = InterpolateKeys(t, (SlipTime, 0), (FallTime, 1), (3.9f, 1), (4.4f, 0));
        pose.Rotate(Root, x: -16 * fall);
        pose.Squash(Root, .28f * fall + .1f * Envelopes.ImpactPulse(t - FallTime));
        pose.RotatePair(Arms, z: 70 * fall);
        pose.RotatePair(Legs, x: -70 * fall, z: 14 * fall);
    }

    // Poses the mechanic, who squats with both hands at the wheel and turns the spanner.
    static void TurnSpanner(Pose pose, float amount, float angle, float strain)
    {
        pose.Squash(Root, .2f * amount);
        pose.Rotate(Joint.Body, x: (24 + 8 * angle) * amount, z: 7 * angle * amount);
        pose.Rotate(Head, x: -14 * amount, z: (4 * angle + 3 * strain * SineWave(strain, 30)) * amount);
        pose.RotatePair(Arms, x: (-50 + 26 * angle) * amount, y: -14 * amount);
        pose.RotatePair(Elbows, x: -24 * amount, y: -20 * amount);
        pose.RotatePair(Legs, z: 16 * amount);
    }
}
