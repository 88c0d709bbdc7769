namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

/// <summary>
/// Animation clips of animals. They suit all body plans: each clip moves the joints of four-legged animals, birds, fish and snakes, and
/// animals ignore the joints that they do not have.
/// </summary>
public static class AnimalClips
{
    public static readonly Clip Idle = Clip.Loop("Idle", seconds: 4, (pose, t) =>
    {
        float breath = SineWave(t, .5f);
        float look = SineWave(t, .25f);

        pose.Squash(Body, .015f * breath);
        pose.Rotate(Neck, x: 1.5f * breath);
        pose.Rotate(Head, x: 2 * breath, y: 5 * look, z: -3 * look);
        pose.RotatePair(EarRight, z: 3 * breath);
        pose.WagTail(t, angle: 7, 1);
        pose.RotatePair(ArmRight, z: 2 + 2 * breath);
    }) with { LeavesHeadFree = true };

    /// <summary>Animation of a galloping animal. Its forelegs and hind legs alternate, with a moment in the air between.</summary>
    public static readonly Clip Gallop = Clip.Loop("Gallop", seconds: .5f, (pose, t) =>
    {
        float reach = SineWave(t, 2);
        float delayed = SineWave(t, 2, phase: -.12f);
        float rise = MathF.Abs(SineWave(t, 2, phase: .25f));

        pose.Rotate(ForelegRight, x: -46 * reach);
        pose.Rotate(ForelegLeft, x: -46 * delayed);
        pose.Rotate(HindlegRight, x: 44 * delayed);
        pose.Rotate(HindlegLeft, x: 44 * reach);
        pose.Rotate(LegRight, x: -48 * reach);
        pose.Rotate(LegLeft, x: 48 * reach);
        pose.Move(Root, y: .16f * MathF.Abs(reach));
        pose.Rotate(Hips, x: -7 * SineWave(t, 2, phase: .1f));
        pose.Squash(Body, .05f * (.5f - rise));
        pose.Rotate(Neck, x: 8 + 7 * SineWave(t, 2, phase: -.05f));
        pose.Rotate(Head, x: -6 + 5 * SineWave(t, 2, phase: -.18f));
        pose.RotatePair(EarRight, x: 12, z: 12 * SineWave(t, 4, phase: -.2f));
        pose.RotatePair(ArmRight, z: 26 + 16 * rise);
        pose.WagTail(t, angle: 10, 2);
        pose.Rotate(Tail, x: -24);
    });

    public static readonly Clip Walk = Clip.Loop("Walk", seconds: .8f, (pose, t) =>
    {
        float stride = SineWave(t, 1.25f);
        float pass = SineWave(t, 1.25f, phase: .25f);
        float bob = MathF.Abs(pass);

        pose.Rotate(ForelegRight, x: -27 * stride);
        pose.Rotate(HindlegLeft, x: -27 * stride);
        pose.Rotate(ForelegLeft, x: 27 * stride);
        pose.Rotate(HindlegRight, x: 27 * stride);
        pose.Rotate(LegRight, x: -32 * stride);
        pose.Rotate(LegLeft, x: 32 * stride);
        pose.Move(Hips, x: -.02f * pass, y: .8f * (MathF.Cos(float.DegreesToRadians(27 * stride)) - 1));
        pose.Rotate(Body, x: 2 * SineWave(t, 2.5f), z: 3.5f * pass);
        pose.Squash(Body, .03f * (.5f - bob));
        pose.Rotate(Neck, x: 4 * SineWave(t, 2.5f, phase: -.1f));
        pose.Rotate(Head, x: 3 * SineWave(t, 2.5f, phase: -.2f), z: -4 * SineWave(t, 1.25f, phase: .2f));
        pose.RotatePair(EarRight, z: 5 * SineWave(t, 2.5f, phase: -.3f));
        pose.RotatePair(ArmRight, z: 6 * bob);
        pose.WagTail(t, angle: 13, 1.25f);
    }) with
    {
        Gait = new(Idle) { FastClip = Gallop, FastSpeed = 1.8f, ReferenceLegHeight = .88f },
        Events = [(.2f, FigureClips.Step), (.6f, FigureClips.Step)],
    };

    public static readonly Clip Hanging = Clip.Loop("Hanging", seconds: 1.2f, (pose, t) =>
    {
        float swing = SineWave(t, 1 / 1.2f);
        float pedal = SineWave(t, 2.5f);

        pose.Rotate(Hips, x: 7, z: 7 * swing);
        pose.Squash(Root, -.05f);
        pose.Rotate(ForelegRight, x: -26 + 14 * pedal, z: 6);
        pose.Rotate(ForelegLeft, x: -26 - 14 * pedal, z: -6);
        pose.Rotate(HindlegRight, x: 24 - 14 * pedal, z: 6);
        pose.Rotate(HindlegLeft, x: 24 + 14 * pedal, z: -6);
        pose.Rotate(LegRight, x: -10 + 18 * pedal);
        pose.Rotate(LegLeft, x: -10 - 18 * pedal);
        pose.Rotate(Head, x: 8, z: -8 * SineWave(t, 1 / 1.2f, phase: -.12f));
        pose.RotatePair(EarRight, z: 12);
        pose.WidenEyes(.12f);
        pose.Rotate(Tail, x: 18);
        pose.RotatePair(ArmRight, z: 40 + 14 * pedal);
    }) with { LeavesHeadFree = true, SwingsWhenCarried = true };

    public static readonly Clip Falling = Clip.Loop("Falling", seconds: .4f, (pose, t) =>
    {
        float flutter = SineWave(t, 5);
        pose.Squash(Root, -.10f);
        pose.RotatePair(ForelegRight, x: -38 + 8 * flutter, z: 26);
        pose.RotatePair(HindlegRight, x: 38 + 8 * flutter, z: 26);
        pose.RotatePair(LegRight, x: 14 * flutter, z: 16);
        pose.Rotate(Head, x: -12);
        pose.RotatePair(EarRight, z: -34 + 8 * flutter);
        pose.Rotate(Tail, x: -40);
        pose.RotatePair(ArmRight, z: 80 + 25 * flutter);
        pose.WidenEyes(.18f);
    });

    public static readonly Clip Land = Clip.Once("Land", seconds: .7f, (pose, t) =>
    {
        float knock = DampedOscillation(t - .05f, frequency: 2.8f, damping: 7);
        float splay = InterpolateKeys(t, (0, .5f), (.06f, 1), (.4f, 0));

        pose.Squash(Root, .34f * (t < .05f ? t / .05f : knock));
        pose.RotatePair(ForelegRight, x: -16 * splay, z: 18 * splay);
        pose.RotatePair(HindlegRight, x: 16 * splay, z: 18 * splay);
        pose.Rotate(Head, x: 18 * DampedOscillation(t - .09f, frequency: 2.8f, damping: 7));
        pose.RotatePair(EarRight, z: 30 * DampedOscillation(t - .12f, frequency: 2.8f, damping: 6));
        pose.Rotate(Tail, x: 26 * DampedOscillation(t - .12f, frequency: 2.8f, damping: 6));
        pose.RotatePair(ArmRight, z: 34 * splay);
        pose.CloseEyes(Plateau(t, 0, .05f, .20f, .28f));
    });

    public static readonly Clip Eating = Clip.Loop("Eating", seconds: 2.4f, static (pose, t) => Eat(pose, t, depth: 1));

    /// <summary>Animation of an animal calling, for example mooing or barking, with a raised head and an open mouth.</summary>
    public static readonly Clip Calling = Clip.Once("Calling", seconds: 1.1f, (pose, t) =>
    {
        float up = InterpolateKeys(t, (0, 0), (.12f, -.3f), (.28f, 1.1f), (.4f, 1), (.8f, 1), (1.1f, 0));
        pose.Rotate(Neck, x: -12 * up);
        pose.Rotate(Head, x: -16 * up);
        pose.Rotate(Jaw, x: 26 * MathF.Max(0, up));
        pose.Squash(Head, -.05f * up + .02f * SineWave(t, 10) * up);
        pose.Squash(Body, .05f * up);
        pose.RotatePair(EarRight, z: 14 * up);
        pose.RotatePair(ArmRight, z: 24 * up);
    });

    /// <summary>
    /// Animation of an animal hopping on the spot, for rabbits, frogs and happy animals. The animal is in the air from .12 to .42 seconds.
    /// </summary>
    public static readonly Clip Hop = Clip.Once("Hop", seconds: .6f, (pose, t) =>
    {
        float crouch = Peak(t, 0, .08f, .14f);
        float jump = Arc(t, .12f, .42f);
        float pitch = InterpolateKeys(t, (.05f, 0), (.17f, -14), (.38f, 12), (.5f, 0));

        pose.Squash(Root, .20f * crouch - .08f * jump + .20f * DampedOscillation(t - .42f, frequency: 3, damping: 11));
        pose.Move(Root, y: .55f * jump);
        pose.Rotate(Hips, x: pitch);
        pose.RotatePair(ForelegRight, x: -34 * jump);
        pose.RotatePair(HindlegRight, x: 38 * jump);
        pose.RotatePair(LegRight, x: 22 * jump);
        pose.RotatePair(EarRight, x: -24 * jump + 18 * DampedOscillation(t - .42f, frequency: 3, damping: 7));
        pose.Rotate(Head, x: -pitch * .6f);
        pose.RotatePair(ArmRight, z: 45 * jump);
    });

    public static readonly Clip Sleeping = Clip.Loop("Sleeping", seconds: 4, (pose, t) =>
    {
        LieDown(pose, t, 1);
        pose.CloseEyes(1);
    });

    /// <summary>Animation of an animal eating from the ground, like <see cref="Eating"/>, but only once.</summary>
    public static readonly Clip Meal = Clip.Once("Eating", seconds: 2.4f, static (pose, t) => Eat(pose, t, depth: 1));

    /// <summary>
    /// Animation of a seated animal eating from a table. It only lowers its head a little, so that a trunk does not pass through the seat.
    /// </summary>
    public static readonly Clip MealAtTable = Clip.Once("Eating", seconds: 2.4f, static (pose, t) => Eat(pose, t, depth: .2f));

    /// <summary>Animation of an animal dancing happily, rocking from the forelegs to the hind legs.</summary>
    public static readonly Clip Dancing = Clip.Once("Dancing", seconds: 1.9f, (pose, t) =>
    {
        float crouch = Peak(t, 0, .12f, .22f);
        float amount = Plateau(t, 0, .2f, 1.6f, 1.9f);
        float rock = SineWave(t, 2) * amount;
        float delayed = SineWave(t, 2, phase: -.15f) * amount;

        pose.Squash(Root, .16f * crouch + .08f * MathF.Abs(delayed));
        pose.Move(Root, y: .22f * MathF.Abs(rock));
        pose.Rotate(Hips, x: -16 * rock, z: 5 * SineWave(t, 1) * amount);
        pose.RotatePair(ForelegRight, x: -34 * MathF.Max(0, rock));
        pose.RotatePair(HindlegRight, x: 34 * MathF.Max(0, -rock));
        pose.Rotate(LegRight, x: -24 * MathF.Max(0, rock));
        pose.Rotate(LegLeft, x: -24 * MathF.Max(0, -rock));
        pose.Rotate(Head, x: 10 * delayed - 8 * amount, z: 9 * SineWave(t, 1, phase: .2f) * amount);
        pose.Rotate(Jaw, x: 16 * amount);
        pose.RotatePair(EarRight, x: 16 * delayed, z: 22 * MathF.Abs(delayed));
        pose.RotatePair(ArmRight, z: 60 * amount + 24 * rock);
        pose.WagTail(t, 26 * amount, 4);
    });

    /// <summary>Animation of a frightened animal crouching and shivering with its ears back.</summary>
    public static readonly Clip Cowering = Clip.Once("Cowering", seconds: 1.9f, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.08f, -.25f), (.3f, 1.08f), (.45f, 1), (1.5f, 1), (1.9f, 0));
        float shiver = SineWave(t, 9) * amount;

        pose.Squash(Root, .20f * amount);
        pose.Move(Hips, z: -.10f * amount, x: .006f * shiver);
        pose.RotatePair(ForelegRight, x: -22 * amount, z: 5 * amount);
        pose.RotatePair(HindlegRight, x: -14 * amount, z: 7 * amount);
        pose.Rotate(Neck, x: 16 * amount);
        pose.Rotate(Head, x: 6 * amount + shiver, y: 8 * SineWave(t, .8f) * amount, z: 1.6f * shiver);
        pose.RotatePair(EarRight, x: 34 * amount, z: -18 * amount);
        pose.Rotate(Tail, x: 52 * amount);
        pose.RotatePair(ArmRight, x: -24 * amount, z: -8 * amount);
        pose.WidenEyes(.14f * MathF.Max(0, amount));
    });

    /// <summary>Animation of an animal yawning with drooping eyelids, then lying down.</summary>
    public static readonly Clip FallingAsleep = Clip.Once("FallingAsleep", seconds: 3, (pose, t) =>
    {
        float yawn = Plateau(t, .1f, .5f, .9f, 1.3f);
        float down = InterpolateKeys(t, (1.5f, 0), (2.1f, 1.04f), (2.4f, 1));
        float nod = InterpolateKeys(t, (1.1f, 0), (1.4f, 1), (1.55f, .2f));

        LieDown(pose, t, down);
        pose.Rotate(Neck, x: -10 * yawn);
        pose.Rotate(Head, x: -18 * yawn + 16 * nod);
        pose.Rotate(Jaw, x: 30 * yawn);
        pose.Squash(Body, -.04f * yawn);
        pose.RotatePair(EarRight, z: -12 * yawn);
        pose.CloseEyes(InterpolateKeys(t, (.3f, 0), (.5f, 1), (.95f, 1), (1.1f, .4f), (1.4f, .9f), (1.55f, .35f), (2.1f, 1)));
    });

    public static readonly Clip WakingUp = Clip.Once("WakingUp", seconds: 2.2f, (pose, t) =>
    {
        float up = Rise(t, .5f, .95f);
        float stretch = Plateau(t, .95f, 1.25f, 1.6f, 1.95f);

        LieDown(pose, t, 1 - up);
        pose.Rotate(Hips, x: 15 * stretch);
        pose.RotatePair(ForelegRight, x: -44 * stretch);
        pose.RotatePair(HindlegRight, x: -9 * stretch);
        pose.Rotate(Neck, x: -14 * stretch);
        pose.Rotate(Head, x: -16 * stretch + 8 * DampedOscillation(t - .15f, frequency: 3, damping: 5));
        pose.Rotate(Jaw, x: 26 * stretch);
        pose.Rotate(Tail, x: -26 * stretch);
        pose.RotatePair(ArmRight, z: 70 * stretch);
        pose.RotatePair(EarRight, x: 22 * DampedOscillation(t - .15f, frequency: 4, damping: 5));
        pose.CloseEyes(InterpolateKeys(t, (.08f, 1), (.2f, 0), (1f, 0), (1.2f, 1), (1.65f, 1), (1.8f, 0)));
    });

    /// <summary>Animation of an animal flying or swimming with beating wings or fins.</summary>
    public static readonly Clip Flying = Clip.Loop("Flying", seconds: .8f, (pose, t) =>
    {
        float beat = SineWave(t, 5);
        pose.RotatePair(ArmRight, z: 46 + 34 * beat);
        pose.RotatePair(WingRight, z: 40);
        pose.Scale(WingRight, 1.3f, 2.3f, 1.2f);
        pose.Scale(WingLeft, 1.3f, 2.3f, 1.2f);
        pose.Move(Root, y: .06f * SineWave(t, 1.25f));
        pose.Rotate(Hips, z: 4 * SineWave(t, 1.25f));
        pose.RotatePair(LegRight, x: 34);
        pose.RotatePair(EarRight, x: 6 * beat);
        pose.WagTail(t, angle: 20, 2.5f);
    });

    /// <summary>Additive animation of a blink.</summary>
    public static readonly Clip Blink = Clip.Once("EyeBlink", seconds: .18f, (pose, t) => pose.CloseEyes(Plateau(t, 0, .05f, .10f, .18f)));

    public static readonly Clip EyesShut = Clip.Loop("EyesShut", seconds: 1, (pose, _) => pose.CloseEyes(1));

    public static readonly Clip EarFlick = Clip.Once("EarFlick", seconds: .45f, (pose, t) => FlickEar(pose, t, EarRight, side: 1));

    public static readonly Clip EarFlickLeft = Clip.Once("EarFlickLeft", seconds: .45f, (pose, t) => FlickEar(pose, t, EarLeft, side: -1));

    public static IReadOnlyList<Clip> All { get; } = [Idle, Walk, Gallop, Hanging, Falling, Land, Eating, Calling, Hop, Dancing, Cowering,
        FallingAsleep, Sleeping, WakingUp, Flying, Blink, EarFlick];

    /// <summary>Sets the pose of an animal that is eating.</summary>
    /// <param name="depth">How far the head is lowered, from 0 to 1. At 1, the mouth reaches the ground.</param>
    static void Eat(Pose pose, float t, float depth)
    {
        float down = depth * Plateau(t, 0, .35f, 1.5f, 1.85f);
        float chew = SineWave(t, 5) * Plateau(t, .4f, .5f, 2.2f, 2.4f);

        pose.Rotate(Body, x: 7 * down);
        pose.Rotate(Neck, x: 48 * down);
        pose.Rotate(Head, x: 12 * down + 3 * chew);
        pose.Squash(Head, .05f * chew);
        pose.Rotate(Jaw, x: 7 + 7 * chew);
        pose.RotatePair(EarRight, z: 4 * chew);
        pose.RotatePair(ForelegRight, x: -7 * down);
        pose.WagTail(t, angle: 12, 2.5f);
    }

    static void LieDown(Pose pose, float t, float amount)
    {
        float breath = SineWave(t, .25f);
        pose.SittingAmount = amount;
        pose.Squash(Body, (.10f + .03f * breath) * amount);
        pose.RotatePair(ForelegRight, x: -84 * amount, z: 10 * amount);
        pose.RotatePair(HindlegRight, x: 80 * amount, z: 16 * amount);
        pose.RotatePair(LegRight, x: -84 * amount, z: 10 * amount);
        pose.Rotate(Neck, x: 26 * amount);
        pose.Rotate(Head, x: (4 + 2 * breath) * amount, y: 14 * amount, z: 8 * amount);
        pose.Rotate(Tail, y: 40 * amount);
    }

    static void FlickEar(Pose pose, float t, Joint ear, float side) =>
        pose.Rotate(ear, x: -20 * DampedOscillation(t - .05f, frequency: 5, damping: 10),
        z: side * 58 * (t < .06f ? t / .06f : DampedOscillation(t - .06f, frequency: 4, damping: 7)));
}
