using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;

/// <summary>Animation clips of people who use an object with both hands.</summary>
public static class HandClips
{
    /// <summary>Name of the animation event for a bite or a gulp. The event's number counts the bites, starting with 1.</summary>
    public const string Bite = "Bite";

    /// <summary>Name of the animation event for chewing. The event's argument is the number of crumbs.</summary>
    public const string Chew = "Chew";

    /// <summary>Name of the animation event for the end of a meal.</summary>
    public const string Eaten = "Eaten";

    /// <summary>Name of the animation event for the moment when the hands close on an object.</summary>
    public const string Grab = "Grab";

    /// <summary>Name of the animation event for the moment when the hands let go of an object.</summary>
    public const string Release = "Release";

    /// <summary>Animation of a person eating an object in three bites with full cheeks, then wriggling happily.</summary>
    public static readonly Clip Eating = Clip.Once("Eating", seconds: 2.5f, (pose, t) =>
    {
        float amount = Plateau(t, 0, .2f, 1.9f, 2.15f);
        float beat = Math.Clamp(t - .1f, 0, 1.7999f) % .6f;
        float bite = InterpolateKeys(beat, (0, 0), (.16f, -.7f), (.28f, 1), (.36f, 1), (.6f, 0));
        float yum = Plateau(t, 1.9f, 2.1f, 2.3f, 2.5f);
        float chew = SineWave(t, 6) * Plateau(beat, .3f, .38f, .52f, .6f);

        Raise(pose, amount * (.72f + .28f * bite));
        pose.Rotate(Body, x: 7 * bite, z: 9 * SineWave(t, 3) * yum);
        pose.Rotate(Head, x: 15 * bite - 8 * yum, z: 4 * chew - 9 * SineWave(t, 3, phase: -.1f) * yum);
        pose.Squash(Head, .09f * bite + .06f * chew);
        pose.Squash(Body, .07f * yum);
        pose.Face = t < 1.9f && beat < .27f ? Face.Yawning : t < 2.1f ? Face.Pleased : Face.Hungry;
    }) with
    {
        Events = [(.38f, Bite, 1), (.42f, Chew, 6), (.98f, Bite, 2), (1.02f, Chew, 6), (1.58f, Bite, 3), (1.62f, Chew, 10), (2.3f, Eaten)],
    };

    /// <summary>Animation of a person drinking in three gulps, leaning further back with each, and then hiccuping.</summary>
    public static readonly Clip Drinking = Clip.Once("Drinking", seconds: 2, (pose, t) =>
    {
        float up = InterpolateKeys(t, (0, 0), (.1f, -.12f), (.36f, 1), (1.35f, 1), (1.62f, 0));
        float tip = InterpolateKeys(t, (.3f, 0), (.55f, .6f), (1.25f, 1), (1.55f, -.15f), (1.7f, 0));
        float gulp = Arc(t, .5f, .72f) + Arc(t, .78f, 1) + Arc(t, 1.06f, 1.28f);
        float hiccup = Arc(t, 1.68f, 1.88f);

        Raise(pose, up + .25f * tip);
        pose.Rotate(Body, x: -17 * tip);
        pose.Squash(Body, .07f * gulp - .1f * hiccup);
        pose.Move(Root, y: .16f * hiccup);
        pose.Rotate(Head, x: -17 * tip + 4 * gulp);
        pose.Face = t switch { < .2f => null, < 1.35f => Face.Singing, < 1.68f => Face.Pleased, _ => Face.Surprised };
    }) with { Events = [(.6f, Bite, 1), (.9f, Bite, 2), (1.18f, Bite, 3), (1.8f, Eaten)] };

    /// <summary>Animation of a person lifting a heavy object with both hands.</summary>
    public static readonly Clip Lifting = Clip.Once("Lifting", seconds: 1.5f, (pose, t) =>
    {
        float bend = InterpolateKeys(t, (0, 0), (.2f, 1), (.4f, .8f), (.62f, .9f), (.9f, -.4f), (1.2f, .08f), (1.5f, 0));
        float hold = Rise(t, 0, .18f);
        float strain = SineWave(t, 11) * Plateau(t, .22f, .32f, .58f, .68f);
        float heave = Peak(t, .6f, .92f, 1.3f);

        pose.Squash(Root, .17f * bend);
        pose.Rotate(Body, x: 36 * bend, z: 2.5f * strain);
        pose.Move(Hips, z: -.16f * bend);
        pose.RotatePair(LegRight, z: 15 * MathF.Abs(bend));
        pose.Rotate(LegRight, x: -26 * heave);
        pose.RotatePair(ArmRight, x: -52 * hold - 30 * heave, y: -12 * hold);
        pose.RotatePair(ElbowRight, x: -38 * hold + 30 * MathF.Max(0, bend), y: -26 * hold);
        pose.Rotate(Head, x: -30 * bend + 2 * strain);
        pose.Face = t switch { < .2f => null, < .7f => Face.EmbarrassedRed, < 1.1f => Face.Surprised, _ => Face.Happy };
    }) with { Events = [(.18f, Grab)] };

    public static IReadOnlyList<Clip> All => field ??= [Lifting, BallClips.Throwing, BallClips.AwaitingCatch, BallClips.Catching];

    /// <summary>Raises an object that a person holds in both hands.</summary>
    /// <param name="amount">Height of the object, from 0 in front of the belly to 1 in front of the mouth.</param>
    static void Raise(Pose pose, float amount)
    {
        pose.RotatePair(ArmRight, x: -52 - 36 * amount, y: -12 - 14 * amount);
        pose.RotatePair(ElbowRight, x: -38 + 14 * amount, y: -26);
    }
}
