using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for animals falling asleep, sleeping and waking up.</summary>
public static class AnimalSleepClips
{
    /// <summary>Animation of an animal yawning as its eyelids droop, then lying down to sleep.</summary>
    public static readonly Clip FallingAsleep = Clip.Once("FallingAsleep", seconds: 3, (pose, t) =>
    {
        float yawn = Plateau(t, start: .1f, full: .5f, fade: .9f, end: 1.3f);
        float lying = RiseWithOvershoot(t, start: 1.5f, overshoot: (2.1f, 1.04f), end: 2.4f);
        float nod = InterpolateKeys(t, (1.1f, 0), (1.4f, 1), (1.55f, .2f));
        float closedEyes = InterpolateKeys(t, (.3f, 0), (.5f, 1), (.95f, 1), (1.1f, .4f), (1.4f, .9f), (1.55f, .35f), (2.1f, 1));

        LieDown(pose, t, lying);
        pose.Squash(Body, -.04f * yawn);
        pose.Rotate(Neck, x: -10 * yawn);
        pose.Rotate(Head, x: -18 * yawn + 16 * nod);
        pose.Rotate(Jaw, x: 30 * yawn);
        pose.RotatePair(Ears, z: -12 * yawn);
        pose.CloseEyes(closedEyes);
    });

    public static readonly Clip Sleeping = Clip.Loop("Sleeping", seconds: 4, (pose, t) =>
    {
        LieDown(pose, t, 1);
        pose.CloseEyes(1);
    });

    public static readonly Clip WakingUp = Clip.Once("WakingUp", seconds: 2.2f, (pose, t) =>
    {
        const float StartleTime = .15f;
        float lying = 1 - Rise(t, .5f, .95f);
        float stretch = Plateau(t, start: .95f, full: 1.25f, fade: 1.6f, end: 1.95f);
        float startle = DampedOscillation(t - StartleTime, frequency: 3, damping: 5);
        float closedEyes = InterpolateKeys(t, (.08f, 1), (.2f, 0), (1f, 0), (1.2f, 1), (1.65f, 1), (1.8f, 0));

        LieDown(pose, t, lying);
        pose.Rotate(Hips, x: 15 * stretch);

        pose.RotatePair(Forelegs, x: -44 * stretch);
        pose.RotatePair(Hindlegs, x: -9 * stretch);
        pose.RotatePair(Arms, z: 70 * stretch);

        pose.Rotate(Neck, x: -14 * stretch);
        pose.Rotate(Head, x: -16 * stretch + 8 * startle);
        pose.Rotate(Jaw, x: 26 * stretch);
        pose.RotatePair(Ears, x: 22 * DampedOscillation(t - StartleTime, frequency: 4, damping: 5));
        pose.CloseEyes(closedEyes);
        pose.Rotate(Tail, x: -26 * stretch);
    });

    static void LieDown(Pose pose, float t, float amount)
    {
        float breath = SineWave(t, .25f);

        pose.SittingAmount = amount;
        pose.Squash(Body, (.10f + .03f * breath) * amount);

        pose.RotatePair(Forelegs, x: -84 * amount, z: 10 * amount);
        pose.RotatePair(Hindlegs, x: 80 * amount, z: 16 * amount);
        pose.RotatePair(Legs, x: -84 * amount, z: 10 * amount);

        pose.Rotate(Neck, x: 26 * amount);
        pose.Rotate(Head, x: (4 + 2 * breath) * amount, y: 14 * amount, z: 8 * amount);
        pose.Rotate(Tail, y: 40 * amount);
    }
}
