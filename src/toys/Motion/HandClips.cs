using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

using static Joint;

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

    /// <summary>Animation of a person throwing an object with both hands, after a wide backswing.</summary>
    public static readonly Clip Throwing = Clip.Once("Throwing", seconds: 1.6f, (pose, t) =>
    {
        float crouch = Peak(t, 0, .2f, .42f);
        float windUp = InterpolateKeys(t, (.2f, 0), (.55f, 1), (.68f, 1.08f), (.84f, 0));
        float followThrough = InterpolateKeys(t, (.68f, 0), (.88f, 1.1f), (1.1f, .9f), (1.4f, -.1f), (1.6f, 0));
        float hold = Fall(t, .8f, 1);

        pose.Squash(Root, .16f * crouch - .08f * windUp + .1f * ImpactPulse(t - 1.32f));
        pose.Rotate(Root, x: -9 * windUp + 17 * followThrough);
        pose.Rotate(Body, x: 14 * crouch - 26 * windUp + 18 * followThrough);
        pose.Rotate(LegLeft, x: -44 * windUp - 14 * followThrough);
        pose.Rotate(LegRight, x: 52 * followThrough);
        float armSwing = -52 * hold + 24 * crouch - 22 * windUp - 92 * followThrough * (1 - hold / 2);
        pose.RotatePair(ArmRight, x: armSwing, y: -12 * hold, z: 14 * followThrough);
        pose.RotatePair(ElbowRight, x: -38 * hold * (1 - followThrough), y: -26 * hold);
        pose.Rotate(Head, x: 12 * windUp - 26 * followThrough);
        pose.Face = t switch { < .75f => Face.Mischievous, < 1.5f => Face.Excited, _ => null };
    }) with { Events = [(.81f, Release)] };

    /// <summary>Animation of a person waiting for a throw with open arms, shuffling from side to side.</summary>
    public static readonly Clip AwaitingCatch = Clip.Loop("AwaitingCatch", seconds: 1, (pose, t) =>
    {
        float shuffle = SineWave(t, 1);
        float step = SineWave(t, 3);

        pose.Move(Root, x: .16f * shuffle, y: .04f * MathF.Abs(step));
        pose.Squash(Root, .08f);
        pose.Rotate(LegRight, x: -14 * step, z: 11);
        pose.Rotate(LegLeft, x: 14 * step, z: -11);
        pose.Rotate(Body, x: -7, z: -7 * SineWave(t, 1, phase: .15f));
        pose.RotatePair(ArmRight, x: -84, y: 20 + 6 * step);
        pose.RotatePair(ElbowRight, x: -20);
        pose.Rotate(Head, x: -18, z: 6 * shuffle);
        pose.Face = Face.Surprised;
    });

    /// <summary>Animation of a person catching an object and being pushed back onto their heels.</summary>
    public static readonly Clip Catching = Clip.Once("Catching", seconds: 1.2f, (pose, t) =>
    {
        float open = InterpolateKeys(t, (0, 0), (.16f, 1.08f), (.26f, 1), (.38f, 0));
        float hug = InterpolateKeys(t, (.26f, 0), (.38f, 1.1f), (.5f, 1));
        float knock = InterpolateKeys(t, (.33f, 0), (.48f, 1), (.72f, -.25f), (.92f, .08f), (1.2f, 0));

        pose.Squash(Root, -.09f * open + .2f * ImpactPulse(t - .34f));
        pose.Move(Root, y: .2f * Arc(t, .08f, .36f), z: -.2f * knock);
        pose.Rotate(Root, x: -17 * knock);
        pose.Rotate(LegRight, x: -44 * MathF.Max(0, knock));
        pose.RotatePair(ArmRight, x: -84 * open - 52 * hug, y: 44 * open - 12 * hug);
        pose.RotatePair(ElbowRight, x: -38 * hug, y: -26 * hug);
        pose.Rotate(Head, x: -16 * open + 20 * knock);
        pose.Face = t < .6f ? Face.Surprised : Face.Excited;
    }) with { Events = [(.35f, Grab)] };

    public static IReadOnlyList<Clip> All { get; } = [Lifting, Throwing, AwaitingCatch, Catching];

    /// <summary>Raises an object that a person holds in both hands.</summary>
    /// <param name="amount">Height of the object, from 0 in front of the belly to 1 in front of the mouth.</param>
    static void Raise(Pose pose, float amount)
    {
        pose.RotatePair(ArmRight, x: -52 - 36 * amount, y: -12 - 14 * amount);
        pose.RotatePair(ElbowRight, x: -38 + 14 * amount, y: -26);
    }
}
