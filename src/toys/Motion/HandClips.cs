using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;
using static Toybox.Toys.Motion.HoldingArms;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animation clips for people using an object with both hands, for example to eat, drink or lift something.</summary>
public static class HandClips
{
    /// <summary>Name of the animation event for each bite or gulp. The event's number counts them, starting with 1.</summary>
    public const string Bite = "Bite";

    /// <summary>Name of the animation event for chewing. The event's argument is the number of crumbs.</summary>
    public const string Chew = "Chew";

    /// <summary>Name of the animation event for finishing a meal.</summary>
    public const string Eaten = "Eaten";

    /// <summary>Name of the animation event for grabbing an object.</summary>
    public const string Grab = "Grab";

    /// <summary>Name of the animation event for releasing an object.</summary>
    public const string Release = "Release";

    /// <summary>Time in <see cref="Lifting"/> at which the hands grab the object, in seconds.</summary>
    const float GrabTime = .18f;

    /// <summary>Time in <see cref="Eating"/> at which the first bite starts, in seconds.</summary>
    const float FirstBiteStart = .1f;

    /// <summary>Duration of a bite, in seconds: raising the food to the mouth, biting and chewing.</summary>
    const float BiteSeconds = .6f;

    /// <summary>Time from the start of a bite until the mouth closes, in seconds.</summary>
    const float BiteClosingTime = .28f;

    /// <summary>Number of crumbs for each bite in <see cref="Eating"/>.</summary>
    static readonly int[] crumbs = [6, 6, 10];

    /// <summary>Start, end and swallowing time of each gulp in <see cref="Drinking"/>, in seconds.</summary>
    static readonly (float Start, float End, float SwallowTime)[] gulps = [(.5f, .72f, .6f), (.78f, 1, .9f), (1.06f, 1.28f, 1.18f)];

    /// <summary>Animation of a person eating an object in three bites with full cheeks, then wriggling with delight.</summary>
    public static readonly Clip Eating = Clip.Once("Eating", seconds: 2.5f, (pose, t) =>
    {
        const float MealEnd = 1.9f;
        float biteTime = GetTimeSinceBiteStart(t);
        float bite = InterpolateKeys(biteTime, (0, 0), (.16f, -.7f), (BiteClosingTime, 1), (.36f, 1), (BiteSeconds, 0));
        float chew = SineWave(t, 6) * Plateau(biteTime, start: .3f, full: .38f, fade: .52f, end: BiteSeconds);
        float hold = Plateau(t, start: 0, full: .2f, fade: MealEnd, end: 2.15f);
        float delight = Plateau(t, start: MealEnd, full: 2.1f, fade: 2.3f, end: 2.5f);
        bool isMouthOpen = t < MealEnd && biteTime < .27f;

        RaiseHeldObject(pose, hold * (.72f + .28f * bite));
        pose.Rotate(Body, x: 7 * bite, z: 9 * SineWave(t, 3) * delight);
        pose.Squash(Body, .07f * delight);
        pose.Rotate(Head, x: 15 * bite - 8 * delight, z: 4 * chew - 9 * SineWave(t, 3, phase: -.1f) * delight);
        pose.Squash(Head, .09f * bite + .06f * chew);
        pose.Face = t switch { _ when isMouthOpen => Face.Yawning, < 2.1f => Face.Pleased, _ => Face.Hungry };
    }) with { Events = [.. CreateBiteEvents(), (2.3f, Eaten)] };

    /// <summary>Animation of a person drinking in three gulps, leaning back further each time, then hiccuping.</summary>
    public static readonly Clip Drinking = Clip.Once("Drinking", seconds: 2, (pose, t) =>
    {
        const float LoweringTime = 1.35f, HiccupTime = 1.68f;
        float handLift = InterpolateKeys(t, (0, 0), (.1f, -.12f), (.36f, 1), (LoweringTime, 1), (1.62f, 0));
        float cupTilt = InterpolateKeys(t, (.3f, 0), (.55f, .6f), (1.25f, 1), (1.55f, -.15f), (1.7f, 0));
        float gulp = 0;
        foreach (var (start, end, _) in gulps) gulp += Arc(t, start, end);
        float hiccup = Arc(t, HiccupTime, HiccupTime + .2f);

        RaiseHeldObject(pose, handLift + .25f * cupTilt);
        pose.Move(Root, y: .16f * hiccup);
        pose.Rotate(Body, x: -17 * cupTilt);
        pose.Squash(Body, .07f * gulp - .1f * hiccup);
        pose.Rotate(Head, x: -17 * cupTilt + 4 * gulp);
        pose.Face = t switch { < .2f => null, < LoweringTime => Face.Singing, < HiccupTime => Face.Pleased, _ => Face.Surprised };
    }) with { Events = [.. CreateGulpEvents(), (1.8f, Eaten)] };

    /// <summary>Animation of a person lifting a heavy object with both hands.</summary>
    public static readonly Clip Lifting = Clip.Once("Lifting", seconds: 1.5f, (pose, t) =>
    {
        float bend = InterpolateKeys(t, (0, 0), (.2f, 1), (.4f, .8f), (.62f, .9f), (.9f, -.4f), (1.2f, .08f), (1.5f, 0));
        float hold = Rise(t, 0, GrabTime);
        float strain = SineWave(t, 11) * Plateau(t, start: .22f, full: .32f, fade: .58f, end: .68f);
        float heave = Peak(t, start: .6f, top: .92f, end: 1.3f);

        pose.Squash(Root, .17f * bend);
        pose.Move(Hips, z: -.16f * bend);
        pose.Rotate(Body, x: 36 * bend, z: 2.5f * strain);

        pose.RotatePair(Legs, z: 15 * MathF.Abs(bend));
        pose.Rotate(LegRight, x: -26 * heave);
        pose.RotatePair(Arms, x: ArmPitch * hold - 30 * heave, y: ArmYaw * hold);
        pose.RotatePair(Elbows, x: ElbowPitch * hold + 30 * MathF.Max(0, bend), y: ElbowYaw * hold);

        pose.Rotate(Head, x: -30 * bend + 2 * strain);
        pose.Face = t switch { < .2f => null, < .7f => Face.EmbarrassedRed, < 1.1f => Face.Surprised, _ => Face.Happy };
    }) with { Events = [(GrabTime, Grab)] };

    public static IReadOnlyList<Clip> All => field ??= [Lifting, BallClips.Throwing, BallClips.AwaitingCatch, BallClips.Catching];

    /// <summary>
    /// Returns the time since the start of the current bite in <see cref="Eating"/>, from 0 to <see cref="BiteSeconds"/>.
    /// </summary>
    static float GetTimeSinceBiteStart(float time)
    {
        float biteTime = time - FirstBiteStart;
        int biteIndex = Math.Clamp((int)(biteTime / BiteSeconds), 0, crumbs.Length - 1);
        return Math.Clamp(biteTime - biteIndex * BiteSeconds, 0, BiteSeconds);
    }

    /// <summary>Creates the animation events for the bites of <see cref="Eating"/>.</summary>
    static IEnumerable<ClipEvent> CreateBiteEvents()
    {
        for (int i = 0; i < crumbs.Length; i++)
        {
            float biteStart = FirstBiteStart + i * BiteSeconds;
            yield return (biteStart + BiteClosingTime, Bite, i + 1);
            yield return (biteStart + .32f, Chew, crumbs[i]);
        }
    }

    static IEnumerable<ClipEvent> CreateGulpEvents()
    {
        for (int i = 0; i < gulps.Length; i++) yield return (gulps[i].SwallowTime, Bite, i + 1);
    }

    /// <summary>Raises an object that a person is holding in both hands.</summary>
    /// <param name="amount">Height of the object, from 0 (in front of the belly) to 1 (in front of the mouth).</param>
    static void RaiseHeldObject(Pose pose, float amount)
    {
        pose.RotatePair(Arms, x: ArmPitch - 36 * amount, y: ArmYaw - 14 * amount);
        pose.RotatePair(Elbows, x: ElbowPitch + 14 * amount, y: ElbowYaw);
    }
}
