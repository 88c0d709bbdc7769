namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

/// <summary>
/// Animation clips for all kinds of animals. Each clip moves the joints of four-legged animals, birds, fish and snakes, and an animal
/// ignores joints that it does not have.
/// </summary>
public static class AnimalClips
{
    /// <summary>Duration of an eating animation, in seconds.</summary>
    const float MealSeconds = 2.4f;

    public static readonly Clip Idle = Clip.Loop("Idle", seconds: 4, (pose, t) =>
    {
        float breath = SineWave(t, .5f);
        float look = SineWave(t, .25f);

        pose.Squash(Body, .015f * breath);
        pose.RotatePair(Arms, z: 2 + 2 * breath);
        pose.Rotate(Neck, x: 1.5f * breath);
        pose.Rotate(Head, x: 2 * breath, y: 5 * look, z: -3 * look);
        pose.RotatePair(Ears, z: 3 * breath);
        pose.WagTail(t, angle: 7, frequency: 1);
    }) with { LeavesHeadFree = true };

    public static readonly Clip Eating = Clip.Loop("Eating", MealSeconds, static (pose, t) => Eat(pose, t, depth: 1));

    /// <summary>Animation of an animal calling, such as mooing or barking, with its head raised and its mouth open.</summary>
    public static readonly Clip Calling = Clip.Once("Calling", seconds: 1.1f, (pose, t) =>
    {
        float headLift = Gesture(t, windUp: (.12f, -.3f), overshoot: (.28f, 1.1f), full: .4f, fade: .8f, end: 1.1f);
        pose.Squash(Body, .05f * headLift);
        pose.RotatePair(Arms, z: 24 * headLift);
        pose.Rotate(Neck, x: -12 * headLift);
        pose.Rotate(Head, x: -16 * headLift);
        pose.Rotate(Jaw, x: 26 * MathF.Max(0, headLift));
        pose.Squash(Head, -.05f * headLift + .02f * SineWave(t, 10) * headLift);
        pose.RotatePair(Ears, z: 14 * headLift);
    });

    /// <summary>One-shot version of <see cref="Eating"/>: an animal eats from the ground.</summary>
    public static readonly Clip Meal = Clip.Once("Eating", MealSeconds, static (pose, t) => Eat(pose, t, depth: 1));

    /// <summary>
    /// Animation of a seated animal eating from a table. Its head is only slightly lowered, so that an elephant's trunk does not pass
    /// through the seat.
    /// </summary>
    public static readonly Clip MealAtTable = Clip.Once("Eating", MealSeconds, static (pose, t) => Eat(pose, t, depth: .2f));

    /// <summary>Animation of an animal dancing happily, rocking from the forelegs to the hind legs.</summary>
    public static readonly Clip Dancing = Clip.Once("Dancing", seconds: 1.9f, (pose, t) =>
    {
        float crouch = Peak(t, start: 0, top: .12f, end: .22f);
        float joy = Plateau(t, start: 0, full: .2f, fade: 1.6f, end: 1.9f);
        float sway = SineWave(t, 2) * joy;
        float followThrough = SineWave(t, 2, phase: -.15f) * joy;
        float backwardSway = MathF.Max(0, sway);
        float forwardSway = MathF.Max(0, -sway);

        pose.Squash(Root, .16f * crouch + .08f * MathF.Abs(followThrough));
        pose.Move(Root, y: .22f * MathF.Abs(sway));
        pose.Rotate(Hips, x: -16 * sway, z: 5 * SineWave(t, 1) * joy);

        pose.RotatePair(Forelegs, x: -34 * backwardSway);
        pose.RotatePair(Hindlegs, x: 34 * forwardSway);
        pose.Rotate(LegRight, x: -24 * backwardSway);
        pose.Rotate(LegLeft, x: -24 * forwardSway);
        pose.RotatePair(Arms, z: 60 * joy + 24 * sway);

        pose.Rotate(Head, x: 10 * followThrough - 8 * joy, z: 9 * SineWave(t, 1, phase: .2f) * joy);
        pose.Rotate(Jaw, x: 16 * joy);
        pose.RotatePair(Ears, x: 16 * followThrough, z: 22 * MathF.Abs(followThrough));
        pose.WagTail(t, angle: 26 * joy, frequency: 4);
    });

    /// <summary>Animation of a frightened animal crouching and shivering with its ears back.</summary>
    public static readonly Clip Cowering = Clip.Once("Cowering", seconds: 1.9f, (pose, t) =>
    {
        float fear = Gesture(t, windUp: (.08f, -.25f), overshoot: (.3f, 1.08f), full: .45f, fade: 1.5f, end: 1.9f);
        float shiver = SineWave(t, 9) * fear;

        pose.Squash(Root, .20f * fear);
        pose.Move(Hips, z: -.10f * fear, x: .006f * shiver);

        pose.RotatePair(Forelegs, x: -22 * fear, z: 5 * fear);
        pose.RotatePair(Hindlegs, x: -14 * fear, z: 7 * fear);
        pose.RotatePair(Arms, x: -24 * fear, z: -8 * fear);

        pose.Rotate(Neck, x: 16 * fear);
        pose.Rotate(Head, x: 6 * fear + shiver, y: 8 * SineWave(t, .8f) * fear, z: 1.6f * shiver);
        pose.RotatePair(Ears, x: 34 * fear, z: -18 * fear);
        pose.WidenEyes(.14f * MathF.Max(0, fear));
        pose.Rotate(Tail, x: 52 * fear);
    });

    /// <summary>Additive animation of a blinking animal.</summary>
    public static readonly Clip Blink = Clip.Once("EyeBlink", seconds: .18f,
        (pose, t) => pose.CloseEyes(Plateau(t, start: 0, full: .05f, fade: .10f, end: .18f)));

    public static readonly Clip EyesShut = Clip.Loop("EyesShut", seconds: 1, (pose, _) => pose.CloseEyes(1));
    public static readonly Clip EarFlick = Clip.Once("EarFlick", seconds: .45f, (pose, t) => FlickEar(pose, t, EarRight, side: 1));
    public static readonly Clip EarFlickLeft = Clip.Once("EarFlickLeft", seconds: .45f, (pose, t) => FlickEar(pose, t, EarLeft, side: -1));

    /// <summary>
    /// Clips that an animal can play by trigger without an animator state. Excludes <see cref="EyesShut"/> and <see cref="EarFlickLeft"/>,
    /// which always have a state.
    /// </summary>
    public static IReadOnlyList<Clip> All => field ??=
    [
        Idle, AnimalGaits.Walk, AnimalGaits.Gallop, AnimalFlightClips.Hanging, AnimalFlightClips.Falling, AnimalFlightClips.Land, Eating,
        Calling, AnimalGaits.Hop, Dancing, Cowering, AnimalSleepClips.FallingAsleep, AnimalSleepClips.Sleeping, AnimalSleepClips.WakingUp,
        AnimalFlightClips.Flying, Blink, EarFlick,
    ];

    /// <summary>Poses an animal that is eating.</summary>
    /// <param name="depth">How far the head is lowered, from 0 to 1. At 1, the mouth reaches the ground.</param>
    /// <param name="t">Time since the start of the animation, in seconds.</param>
    static void Eat(Pose pose, float t, float depth)
    {
        float headDip = depth * Plateau(t, start: 0, full: .35f, fade: 1.5f, end: 1.85f);
        float chew = SineWave(t, 5) * Plateau(t, start: .4f, full: .5f, fade: 2.2f, end: MealSeconds);

        pose.Rotate(Body, x: 7 * headDip);
        pose.RotatePair(Forelegs, x: -7 * headDip);

        pose.Rotate(Neck, x: 48 * headDip);
        pose.Rotate(Head, x: 12 * headDip + 3 * chew);
        pose.Squash(Head, .05f * chew);
        pose.Rotate(Jaw, x: 7 + 7 * chew);
        pose.RotatePair(Ears, z: 4 * chew);
        pose.WagTail(t, angle: 12, frequency: 2.5f);
    }

    static void FlickEar(Pose pose, float t, Joint ear, float side)
    {
        const float JerkSeconds = .06f;
        float backwardSwing = DampedOscillation(t - .05f, frequency: 5, damping: 10);
        float sidewardSwing = t < JerkSeconds ? t / JerkSeconds : DampedOscillation(t - JerkSeconds, frequency: 4, damping: 7);
        pose.Rotate(ear, x: -20 * backwardSwing, z: side * 58 * sidewardSwing);
    }
}
