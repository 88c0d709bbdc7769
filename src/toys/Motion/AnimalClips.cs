namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.Curves;

/// <summary>
/// Animation clips of animals. They suit all body plans: each clip moves the joints of four-legged animals, birds, fish and snakes, and
/// animals ignore the joints that they do not have.
/// </summary>
public static class AnimalClips
{
    public static readonly Clip Idle = Clip.Loop("Idle", 4, (pose, t) =>
    {
        float breath = Swing(t, .5f);
        float look = Swing(t, .25f);
        pose.Squash(Body, .015f * breath);
        pose.Turn(Neck, x: 1.5f * breath);
        pose.Turn(Head, x: 2 * breath, y: 5 * look, z: -3 * look);
        pose.TurnBoth(EarRight, z: 3 * breath);
        WagTail(pose, t, 7, 1);
        pose.TurnBoth(ArmRight, z: 2 + 2 * breath);
    }) with { LeavesHeadFree = true };

    /// <summary>Gallop: forelegs and hind legs alternate, with a moment in the air between.</summary>
    public static readonly Clip Gallop = Clip.Loop("Gallop", .5f, (pose, t) =>
    {
        float reach = Swing(t, 2);
        float delayed = Swing(t, 2, -.12f);
        float rise = MathF.Abs(Swing(t, 2, .25f));
        pose.Turn(ForelegRight, x: -46 * reach);
        pose.Turn(ForelegLeft, x: -46 * delayed);
        pose.Turn(HindlegRight, x: 44 * delayed);
        pose.Turn(HindlegLeft, x: 44 * reach);
        pose.Turn(LegRight, x: -48 * reach);
        pose.Turn(LegLeft, x: 48 * reach);
        pose.Move(Root, y: .16f * MathF.Abs(reach));
        pose.Turn(Hips, x: -7 * Swing(t, 2, .1f));
        pose.Squash(Body, .05f * (.5f - rise));
        pose.Turn(Neck, x: 8 + 7 * Swing(t, 2, -.05f));
        pose.Turn(Head, x: -6 + 5 * Swing(t, 2, -.18f));
        pose.TurnBoth(EarRight, x: 12, z: 12 * Swing(t, 4, -.2f));
        pose.TurnBoth(ArmRight, z: 26 + 16 * rise);
        WagTail(pose, t, 10, 2);
        pose.Turn(Tail, x: -24);
    });

    public static readonly Clip Walk = Clip.Loop("Walk", .8f, (pose, t) =>
    {
        float stride = Swing(t, 1.25f);
        float pass = Swing(t, 1.25f, .25f);
        float bob = MathF.Abs(pass);
        pose.Turn(ForelegRight, x: -27 * stride);
        pose.Turn(HindlegLeft, x: -27 * stride);
        pose.Turn(ForelegLeft, x: 27 * stride);
        pose.Turn(HindlegRight, x: 27 * stride);
        pose.Turn(LegRight, x: -32 * stride);
        pose.Turn(LegLeft, x: 32 * stride);
        pose.Move(Hips, x: -.02f * pass, y: .8f * (MathF.Cos(float.DegreesToRadians(27 * stride)) - 1));
        pose.Turn(Body, x: 2 * Swing(t, 2.5f), z: 3.5f * pass);
        pose.Squash(Body, .03f * (.5f - bob));
        pose.Turn(Neck, x: 4 * Swing(t, 2.5f, -.1f));
        pose.Turn(Head, x: 3 * Swing(t, 2.5f, -.2f), z: -4 * Swing(t, 1.25f, .2f));
        pose.TurnBoth(EarRight, z: 5 * Swing(t, 2.5f, -.3f));
        pose.TurnBoth(ArmRight, z: 6 * bob);
        WagTail(pose, t, 13, 1.25f);
    }) with { IdleClip = Idle, Fast = Gallop, FastSpeed = 1.8f, LegHeight = .88f,
        Events = [(.2f, FigureClips.Step), (.6f, FigureClips.Step)] };

    public static readonly Clip Hanging = Clip.Loop("Hanging", 1.2f, (pose, t) =>
    {
        float swing = Swing(t, 1 / 1.2f);
        float pedal = Swing(t, 2.5f);
        pose.Turn(Hips, x: 7, z: 7 * swing);
        pose.Squash(Root, -.05f);
        pose.Turn(ForelegRight, x: -26 + 14 * pedal, z: 6);
        pose.Turn(ForelegLeft, x: -26 - 14 * pedal, z: -6);
        pose.Turn(HindlegRight, x: 24 - 14 * pedal, z: 6);
        pose.Turn(HindlegLeft, x: 24 + 14 * pedal, z: -6);
        pose.Turn(LegRight, x: -10 + 18 * pedal);
        pose.Turn(LegLeft, x: -10 - 18 * pedal);
        pose.Turn(Head, x: 8, z: -8 * Swing(t, 1 / 1.2f, -.12f));
        pose.TurnBoth(EarRight, z: 12);
        WidenEyes(pose, .12f);
        pose.Turn(Tail, x: 18);
        pose.TurnBoth(ArmRight, z: 40 + 14 * pedal);
    }) with { LeavesHeadFree = true, SwingsWhenCarried = true };

    public static readonly Clip Falling = Clip.Loop("Falling", .4f, (pose, t) =>
    {
        float flutter = Swing(t, 5);
        pose.Squash(Root, -.10f);
        pose.TurnBoth(ForelegRight, x: -38 + 8 * flutter, z: 26);
        pose.TurnBoth(HindlegRight, x: 38 + 8 * flutter, z: 26);
        pose.TurnBoth(LegRight, x: 14 * flutter, z: 16);
        pose.Turn(Head, x: -12);
        pose.TurnBoth(EarRight, z: -34 + 8 * flutter);
        pose.Turn(Tail, x: -40);
        pose.TurnBoth(ArmRight, z: 80 + 25 * flutter);
        WidenEyes(pose, .18f);
    });

    public static readonly Clip Land = Clip.Once("Land", .7f, (pose, t) =>
    {
        float knock = Settle(t - .05f, 2.8f, 7);
        float splay = Keys(t, 0, .5f, .06f, 1, .4f, 0);
        pose.Squash(Root, .34f * (t < .05f ? t / .05f : knock));
        pose.TurnBoth(ForelegRight, x: -16 * splay, z: 18 * splay);
        pose.TurnBoth(HindlegRight, x: 16 * splay, z: 18 * splay);
        pose.Turn(Head, x: 18 * Settle(t - .09f, 2.8f, 7));
        pose.TurnBoth(EarRight, z: 30 * Settle(t - .12f, 2.8f, 6));
        pose.Turn(Tail, x: 26 * Settle(t - .12f, 2.8f, 6));
        pose.TurnBoth(ArmRight, z: 34 * splay);
        Shut(pose, Keys(t, 0, 0, .05f, 1, .20f, 1, .28f, 0));
    });

    public static readonly Clip Eating = Clip.Loop("Eating", 2.4f, static (pose, t) => Eat(pose, t, 1));

    /// <summary>Call, such as a moo or a bark, with a raised head and an open mouth.</summary>
    public static readonly Clip Calling = Clip.Once("Calling", 1.1f, (pose, t) =>
    {
        float up = Keys(t, 0, 0, .12f, -.3f, .28f, 1.1f, .4f, 1, .8f, 1, 1.1f, 0);
        pose.Turn(Neck, x: -12 * up);
        pose.Turn(Head, x: -16 * up);
        pose.Turn(Jaw, x: 26 * MathF.Max(0, up));
        pose.Squash(Head, -.05f * up + .02f * Swing(t, 10) * up);
        pose.Squash(Body, .05f * up);
        pose.TurnBoth(EarRight, z: 14 * up);
        pose.TurnBoth(ArmRight, z: 24 * up);
    });

    /// <summary>Hop on the spot, for rabbits, frogs and happy animals. The animal is in the air from .12 to .42 seconds.</summary>
    public static readonly Clip Hop = Clip.Once("Hop", .6f, (pose, t) =>
    {
        float air = Arc(t, .12f, .42f);
        float pitch = Keys(t, .05f, 0, .17f, -14, .38f, 12, .5f, 0);
        pose.Squash(Root, .20f * Keys(t, 0, 0, .08f, 1, .14f, 0) - .08f * air + .20f * Settle(t - .42f, 3, 11));
        pose.Move(Root, y: .55f * air);
        pose.Turn(Hips, x: pitch);
        pose.TurnBoth(ForelegRight, x: -34 * air);
        pose.TurnBoth(HindlegRight, x: 38 * air);
        pose.TurnBoth(LegRight, x: 22 * air);
        pose.TurnBoth(EarRight, x: -24 * air + 18 * Settle(t - .42f, 3, 7));
        pose.Turn(Head, x: -pitch * .6f);
        pose.TurnBoth(ArmRight, z: 45 * air);
    });

    public static readonly Clip Sleeping = Clip.Loop("Sleeping", 4, (pose, t) =>
    {
        LieDown(pose, t, 1);
        Shut(pose, 1);
    });

    /// <summary>Eating from the ground, like <see cref="Eating"/>, but only once.</summary>
    public static readonly Clip Meal = Clip.Once("Eating", 2.4f, static (pose, t) => Eat(pose, t, 1));

    /// <summary>
    /// Eating from a table. The seated animal only lowers its head a little, so that a trunk does not pass through the seat.
    /// </summary>
    public static readonly Clip MealAtTable = Clip.Once("Eating", 2.4f, static (pose, t) => Eat(pose, t, .2f));

    /// <summary>Happy dance that rocks from the forelegs to the hind legs.</summary>
    public static readonly Clip Dancing = Clip.Once("Dancing", 1.9f, (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .2f, 1, 1.6f, 1, 1.9f, 0);
        float rock = Swing(t, 2) * amount;
        float delayed = Swing(t, 2, -.15f) * amount;
        pose.Squash(Root, .16f * Keys(t, 0, 0, .12f, 1, .22f, 0) + .08f * MathF.Abs(delayed));
        pose.Move(Root, y: .22f * MathF.Abs(rock));
        pose.Turn(Hips, x: -16 * rock, z: 5 * Swing(t, 1) * amount);
        pose.TurnBoth(ForelegRight, x: -34 * MathF.Max(0, rock));
        pose.TurnBoth(HindlegRight, x: 34 * MathF.Max(0, -rock));
        pose.Turn(LegRight, x: -24 * MathF.Max(0, rock));
        pose.Turn(LegLeft, x: -24 * MathF.Max(0, -rock));
        pose.Turn(Head, x: 10 * delayed - 8 * amount, z: 9 * Swing(t, 1, .2f) * amount);
        pose.Turn(Jaw, x: 16 * amount);
        pose.TurnBoth(EarRight, x: 16 * delayed, z: 22 * MathF.Abs(delayed));
        pose.TurnBoth(ArmRight, z: 60 * amount + 24 * rock);
        WagTail(pose, t, 26 * amount, 4);
    });

    /// <summary>Fear: the animal crouches and shivers with its ears back.</summary>
    public static readonly Clip Cowering = Clip.Once("Cowering", 1.9f, (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .08f, -.25f, .3f, 1.08f, .45f, 1, 1.5f, 1, 1.9f, 0);
        float shiver = Swing(t, 9) * amount;
        pose.Squash(Root, .20f * amount);
        pose.Move(Hips, z: -.10f * amount, x: .006f * shiver);
        pose.TurnBoth(ForelegRight, x: -22 * amount, z: 5 * amount);
        pose.TurnBoth(HindlegRight, x: -14 * amount, z: 7 * amount);
        pose.Turn(Neck, x: 16 * amount);
        pose.Turn(Head, x: 6 * amount + shiver, y: 8 * Swing(t, .8f) * amount, z: 1.6f * shiver);
        pose.TurnBoth(EarRight, x: 34 * amount, z: -18 * amount);
        pose.Turn(Tail, x: 52 * amount);
        pose.TurnBoth(ArmRight, x: -24 * amount, z: -8 * amount);
        WidenEyes(pose, .14f * MathF.Max(0, amount));
    });

    /// <summary>Yawn with drooping eyelids, after which the animal lies down.</summary>
    public static readonly Clip FallingAsleep = Clip.Once("FallingAsleep", 3, (pose, t) =>
    {
        float yawn = Keys(t, .1f, 0, .5f, 1, .9f, 1, 1.3f, 0);
        float down = Keys(t, 1.5f, 0, 2.1f, 1.04f, 2.4f, 1);
        float nod = Keys(t, 1.1f, 0, 1.4f, 1, 1.55f, .2f);
        LieDown(pose, t, down);
        pose.Turn(Neck, x: -10 * yawn);
        pose.Turn(Head, x: -18 * yawn + 16 * nod);
        pose.Turn(Jaw, x: 30 * yawn);
        pose.Squash(Body, -.04f * yawn);
        pose.TurnBoth(EarRight, z: -12 * yawn);
        Shut(pose, Keys(t, .3f, 0, .5f, 1, .95f, 1, 1.1f, .4f, 1.4f, .9f, 1.55f, .35f, 2.1f, 1));
    });

    public static readonly Clip WakingUp = Clip.Once("WakingUp", 2.2f, (pose, t) =>
    {
        float up = Keys(t, .5f, 0, .95f, 1);
        float stretch = Keys(t, .95f, 0, 1.25f, 1, 1.6f, 1, 1.95f, 0);
        LieDown(pose, t, 1 - up);
        pose.Turn(Hips, x: 15 * stretch);
        pose.TurnBoth(ForelegRight, x: -44 * stretch);
        pose.TurnBoth(HindlegRight, x: -9 * stretch);
        pose.Turn(Neck, x: -14 * stretch);
        pose.Turn(Head, x: -16 * stretch + 8 * Settle(t - .15f, 3, 5));
        pose.Turn(Jaw, x: 26 * stretch);
        pose.Turn(Tail, x: -26 * stretch);
        pose.TurnBoth(ArmRight, z: 70 * stretch);
        pose.TurnBoth(EarRight, x: 22 * Settle(t - .15f, 4, 5));
        Shut(pose, Keys(t, .08f, 1, .2f, 0, 1f, 0, 1.2f, 1, 1.65f, 1, 1.8f, 0));
    });

    /// <summary>Flight or swimming, with beating wings or fins.</summary>
    public static readonly Clip Flying = Clip.Loop("Flying", .8f, (pose, t) =>
    {
        float beat = Swing(t, 5);
        pose.TurnBoth(ArmRight, z: 46 + 34 * beat);
        pose.TurnBoth(WingRight, z: 40);
        pose.Scale(WingRight, 1.3f, 2.3f, 1.2f);
        pose.Scale(WingLeft, 1.3f, 2.3f, 1.2f);
        pose.Move(Root, y: .06f * Swing(t, 1.25f));
        pose.Turn(Hips, z: 4 * Swing(t, 1.25f));
        pose.TurnBoth(LegRight, x: 34);
        pose.TurnBoth(EarRight, x: 6 * beat);
        WagTail(pose, t, 20, 2.5f);
    });

    /// <summary>Blink, which is added to the animation that plays.</summary>
    public static readonly Clip Blink = Clip.Once("EyeBlink", .18f, (pose, t) => Shut(pose, Keys(t, 0, 0, .05f, 1, .10f, 1, .18f, 0)));

    public static readonly Clip EyesShut = Clip.Loop("EyesShut", 1, (pose, _) => Shut(pose, 1));

    public static readonly Clip EarFlick = Clip.Once("EarFlick", .45f, (pose, t) => Flick(pose, t, EarRight, 1));

    public static readonly Clip EarFlickLeft = Clip.Once("EarFlickLeft", .45f, (pose, t) => Flick(pose, t, EarLeft, -1));

    public static IReadOnlyList<Clip> All { get; } =
        [Idle, Walk, Gallop, Hanging, Falling, Land, Eating, Calling, Hop, Dancing, Cowering, FallingAsleep, Sleeping, WakingUp,
        Flying, Blink, EarFlick];

    /// <summary>Poses an animal that eats.</summary>
    /// <param name="depth">How far the head is lowered, from 0 to 1. At 1, the mouth reaches the ground.</param>
    static void Eat(Pose pose, float t, float depth)
    {
        float down = depth * Keys(t, 0, 0, .35f, 1, 1.5f, 1, 1.85f, 0);
        float chew = Swing(t, 5) * Keys(t, .4f, 0, .5f, 1, 2.2f, 1, 2.4f, 0);
        pose.Turn(Body, x: 7 * down);
        pose.Turn(Neck, x: 48 * down);
        pose.Turn(Head, x: 12 * down + 3 * chew);
        pose.Squash(Head, .05f * chew);
        pose.Turn(Jaw, x: 7 + 7 * chew);
        pose.TurnBoth(EarRight, z: 4 * chew);
        pose.TurnBoth(ForelegRight, x: -7 * down);
        WagTail(pose, t, 12, 2.5f);
    }

    static void LieDown(Pose pose, float t, float amount)
    {
        float breath = Swing(t, .25f);
        pose.Seat = amount;
        pose.Squash(Body, (.10f + .03f * breath) * amount);
        pose.TurnBoth(ForelegRight, x: -84 * amount, z: 10 * amount);
        pose.TurnBoth(HindlegRight, x: 80 * amount, z: 16 * amount);
        pose.TurnBoth(LegRight, x: -84 * amount, z: 10 * amount);
        pose.Turn(Neck, x: 26 * amount);
        pose.Turn(Head, x: (4 + 2 * breath) * amount, y: 14 * amount, z: 8 * amount);
        pose.Turn(Tail, y: 40 * amount);
    }

    /// <summary>Wags the tail. The middle and the tip of the tail follow with a delay.</summary>
    /// <param name="angle">Amplitude in degrees.</param>
    /// <param name="frequency">Wags per second.</param>
    public static void WagTail(Pose pose, float t, float angle, float frequency)
    {
        pose.Turn(Tail, y: angle * Swing(t, frequency));
        pose.Turn(TailMiddle, y: angle * 1.2f * Swing(t, frequency, -.16f));
        pose.Turn(TailTip, y: angle * 1.4f * Swing(t, frequency, -.32f));
    }

    static void Flick(Pose pose, float t, Joint ear, float side) =>
        pose.Turn(ear, x: -20 * Settle(t - .05f, 5, 10), z: side * 58 * (t < .06f ? t / .06f : Settle(t - .06f, 4, 7)));

    /// <summary>Closes the eyes by an amount from 0 to 1.</summary>
    public static void Shut(Pose pose, float amount)
    {
        pose.EyesShut = amount > .5f;
        pose.Scale(EyeRight, 1 + .12f * amount, 1 - .88f * amount, 1);
        pose.Scale(EyeLeft, 1 + .12f * amount, 1 - .88f * amount, 1);
    }

    public static void WidenEyes(Pose pose, float amount)
    {
        pose.Scale(EyeRight, 1 + amount, 1 + amount, 1);
        pose.Scale(EyeLeft, 1 + amount, 1 + amount, 1);
    }
}
