using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animation clips for figures falling asleep, sleeping and waking up, on a seat, on the ground or in bed.</summary>
public static class BedtimeClips
{
    /// <summary>Animation of a seated figure falling asleep, with a long yawn and two nods.</summary>
    public static readonly Clip SittingFallingAsleep =
        Clip.Once("FallingAsleep", seconds: 3, (pose, t) => Drowse(pose, t, sittingAmount: 1));

    /// <summary>
    /// Animation of a standing figure sitting down on the ground and falling asleep. For a figure on a seat, see
    /// <see cref="SittingFallingAsleep"/>.
    /// </summary>
    public static readonly Clip FallingAsleep = Clip.Once("FallingAsleep", seconds: 3,
        (pose, t) => Drowse(pose, t, sittingAmount: RiseWithOvershoot(t, start: 1.25f, overshoot: (1.7f, 1.06f), end: 1.95f)));

    public static readonly Clip Sleeping = Clip.Loop("Sleeping", seconds: 4, (pose, t) =>
    {
        Doze(pose, t, amount: 1, sittingAmount: 1);
        pose.Face = Face.Sleeping;
    });

    public static readonly Clip SittingWakingUp = Clip.Once("WakingUp", seconds: 2.2f, (pose, t) => Rouse(pose, t, sittingAmount: 1));

    public static readonly Clip WakingUp =
        Clip.Once("WakingUp", seconds: 2.2f, (pose, t) => Rouse(pose, t, sittingAmount: 1 - Rise(t, 1.35f, 1.75f)));

    /// <summary>Animation of a figure falling asleep on its back in bed.</summary>
    public static readonly Clip LyingFallingAsleep = Clip.Once("FallingAsleep", seconds: 3, (pose, t) =>
    {
        float yawn = Plateau(t, start: .2f, full: .7f, fade: 1.5f, end: 1.9f);
        FigureClips.Sleeping.Evaluate(pose, t);
        pose.Squash(Body, -.06f * yawn);
        pose.RotatePair(Arms, x: -20 * yawn, z: 50 * yawn);
        pose.Rotate(Head, x: -16 * yawn, y: -14 * Fall(t, 1.9f, 2.6f));
        pose.Face = t switch { < .3f => Face.Pleased, < 1.7f => Face.Yawning, _ => Face.Sleeping };
    });

    /// <summary>Animation of a figure waking up in bed: it sits up with a start and stretches.</summary>
    public static readonly Clip LyingWakingUp = Clip.Once("WakingUp", seconds: 2.2f, (pose, t) =>
    {
        float sitting = RiseWithOvershoot(t, start: .1f, overshoot: (.5f, 1.08f), end: .75f);
        float lying = 1 - sitting;
        float stretch = Plateau(t, start: .9f, full: 1.2f, fade: 1.6f, end: 1.95f);

        pose.SittingAmount = 1.25f - .25f * sitting;
        pose.Rotate(Hips, x: -90 * lying);
        pose.Squash(Body, -.07f * stretch);
        pose.RotatePair(Legs, x: -90 * sitting, z: 5);
        pose.RotatePair(Arms, x: -26 * lying, z: 118 * stretch);
        pose.Rotate(Head, x: 36 * lying + 12 * DampedOscillation(t - .5f, frequency: 2, damping: 6) - 12 * stretch);
        pose.Face = t switch { < .12f => Face.Sleeping, < .9f => Face.Surprised, < 1.7f => Face.Yawning, _ => Face.Happy };
    });

    /// <summary>Clips that a person can play by trigger without an animator state.</summary>
    public static IReadOnlyList<Clip> All => field ??= [FallingAsleep, Sleeping, WakingUp];

    static void Drowse(Pose pose, float t, float sittingAmount)
    {
        float yawn = Plateau(t, start: .1f, full: .45f, fade: 1, end: 1.3f);
        float hand = Plateau(t, start: .15f, full: .45f, fade: .95f, end: 1.25f);
        float sway = SineWave(t, .8f) * Plateau(t, start: 1, full: 1.3f, fade: 2, end: 2.6f);
        float nod = InterpolateKeys(t, (1.5f, 0), (1.85f, .8f), (2, .05f), (2.15f, .1f), (2.6f, 1.1f), (3, 1));
        float sleepAmount = Rise(t, 2.2f, 2.8f);

        Doze(pose, t, sleepAmount, sittingAmount);
        pose.Rotate(Body, x: -7 * yawn + 4 * nod * (1 - sleepAmount), z: 5 * sway);
        pose.Squash(Body, -.06f * yawn);
        pose.Rotate(ArmRight, x: -98 * hand, y: -24 * hand, z: -14 * hand);
        pose.Rotate(ElbowRight, x: -28 * hand, y: -12 * hand);
        pose.Rotate(ArmLeft, z: -26 * yawn);
        pose.Rotate(Head, x: -15 * yawn + 26 * nod * (1 - sleepAmount), z: -6 * sway);
        pose.Face = t switch { < 1.2f => Face.Yawning, > 1.92f and < 2.2f => Face.Surprised, _ => Face.Sleeping };
    }

    static void Rouse(Pose pose, float t, float sittingAmount)
    {
        float asleep = 1 - Rise(t, .08f, .32f);
        float startle = DampedOscillation(t - .3f, frequency: 2.4f, damping: 7);
        float stretch = InterpolateKeys(t, (.55f, 0), (.9f, 1.06f), (1.05f, 1), (1.35f, 1), (1.75f, 0));

        Doze(pose, t, asleep, sittingAmount);
        pose.Move(Root, y: .10f * Arc(t, .12f, .38f));
        pose.Rotate(Body, x: -9 * stretch, z: 4 * SineWave(t, 1.1f) * stretch);
        pose.Squash(Body, -.08f * stretch + .10f * startle);
        pose.RotatePair(Arms, x: -10 * stretch, z: 124 * stretch + 30 * startle);
        pose.RotatePair(Elbows, z: -34 * stretch);
        pose.Rotate(Head, x: -14 * stretch + 10 * startle, z: -7 * SineWave(t, 1.1f) * stretch);
        pose.Face = t switch { < .1f => Face.Sleeping, < .55f => Face.Surprised, < 1.5f => Face.Yawning, _ => Face.Happy };
    }

    /// <summary>Poses a sleeping figure that sits with its chin on its chest.</summary>
    /// <param name="amount">How deeply the figure is asleep, from 0 to 1.</param>
    /// <param name="sittingAmount">How far the figure has sat down, from 0 (standing) to 1 (seated).</param>
    static void Doze(Pose pose, float t, float amount, float sittingAmount)
    {
        float breath = SineWave(t, .25f);

        pose.SittingAmount = sittingAmount;
        pose.Rotate(Body, x: (9 - 2 * breath) * amount, z: 6 * amount);
        pose.Squash(Body, (.05f - .035f * breath) * amount);

        pose.RotatePair(Legs, x: -90 * sittingAmount, z: 5 * sittingAmount);
        pose.RotatePair(Feet, x: 8 * sittingAmount);
        pose.RotatePair(Arms, x: -26 * amount * sittingAmount, z: -6 * amount);
        pose.RotatePair(Elbows, x: -14 * amount);

        pose.Rotate(Head, x: (20 - 4 * breath) * amount, y: 6 * amount, z: 13 * amount);
    }
}
