using static Toybox.Timing;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>How animals move, whatever their plan: four legs, two legs, fins or a long tail each take the part that is theirs.</summary>
public static class AnimalClips
{
    public static readonly Clip Idle = Clip.Loop("Idle", 4, (pose, t) =>
    {
        float breath = Swing(t, .5f), look = Swing(t, .25f);
        pose.Squash(Body, .015f * breath);
        pose.Turn(Neck, x: 1.5f * breath);
        pose.Turn(Head, x: 2 * breath, y: 5 * look, z: -3 * look);
        pose.Both(EarRight, z: 3 * breath);
        Wag(pose, t, 7, 1);
        pose.Both(ArmRight, z: 2 + 2 * breath);
    });

    public static readonly Clip Walk = Clip.Loop("Walk", .8f, (pose, t) =>
    {
        float stride = Swing(t, 1.25f), pass = Swing(t, 1.25f, .25f), bob = MathF.Abs(pass);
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
        pose.Both(EarRight, z: 5 * Swing(t, 2.5f, -.3f));
        pose.Both(ArmRight, z: 6 * bob);
        Wag(pose, t, 13, 1.25f);
    }) with { Still = Idle };

    public static readonly Clip Hanging = Clip.Loop("Hanging", 1.2f, (pose, t) =>
    {
        float swing = Swing(t, 1 / 1.2f), pedal = Swing(t, 2.5f);
        pose.Turn(Hips, x: 7, z: 7 * swing);
        pose.Squash(Root, -.05f);
        pose.Turn(ForelegRight, x: -26 + 14 * pedal, z: 6);
        pose.Turn(ForelegLeft, x: -26 - 14 * pedal, z: -6);
        pose.Turn(HindlegRight, x: 24 - 14 * pedal, z: 6);
        pose.Turn(HindlegLeft, x: 24 + 14 * pedal, z: -6);
        pose.Turn(LegRight, x: -10 + 18 * pedal);
        pose.Turn(LegLeft, x: -10 - 18 * pedal);
        pose.Turn(Head, x: 8, z: -8 * Swing(t, 1 / 1.2f, -.12f));
        pose.Both(EarRight, z: 12);
        Wide(pose, .12f);
        pose.Turn(Tail, x: 18);
        pose.Both(ArmRight, z: 40 + 14 * pedal);
    });

    public static readonly Clip Falling = Clip.Loop("Falling", .4f, (pose, t) =>
    {
        float flutter = Swing(t, 5);
        pose.Squash(Root, -.10f);
        pose.Both(ForelegRight, x: -38 + 8 * flutter, z: 26);
        pose.Both(HindlegRight, x: 38 + 8 * flutter, z: 26);
        pose.Both(LegRight, x: 14 * flutter, z: 16);
        pose.Turn(Head, x: -12);
        pose.Both(EarRight, z: -34 + 8 * flutter);
        pose.Turn(Tail, x: -40);
        pose.Both(ArmRight, z: 80 + 25 * flutter);
        Wide(pose, .18f);
    });

    public static readonly Clip Land = Clip.Once("Land", .7f, (pose, t) =>
    {
        float knock = Settle(t - .05f, 2.8f, 7), splay = Keys(t, 0, .5f, .06f, 1, .4f, 0);
        pose.Squash(Root, .34f * (t < .05f ? t / .05f : knock));
        pose.Both(ForelegRight, x: -16 * splay, z: 18 * splay);
        pose.Both(HindlegRight, x: 16 * splay, z: 18 * splay);
        pose.Turn(Head, x: 18 * Settle(t - .09f, 2.8f, 7));
        pose.Both(EarRight, z: 30 * Settle(t - .12f, 2.8f, 6));
        pose.Turn(Tail, x: 26 * Settle(t - .12f, 2.8f, 6));
        pose.Both(ArmRight, z: 34 * splay);
        Shut(pose, Keys(t, 0, 0, .05f, 1, .20f, 1, .28f, 0));
    });

    public static readonly Clip Eating = Clip.Loop("Eating", 2.4f, (pose, t) =>
    {
        float down = Keys(t, 0, 0, .35f, 1, 1.5f, 1, 1.85f, 0), chew = Swing(t, 5) * Keys(t, .4f, 0, .5f, 1, 2.2f, 1, 2.4f, 0);
        pose.Turn(Body, x: 7 * down);
        pose.Turn(Neck, x: 48 * down);
        pose.Turn(Head, x: 12 * down + 3 * chew);
        pose.Squash(Head, .05f * chew);
        pose.Turn(Jaw, x: 7 + 7 * chew);
        pose.Both(EarRight, z: 4 * chew);
        pose.Both(ForelegRight, x: -7 * down);
        Wag(pose, t, 12, 2.5f);
    });

    /// <summary>Moo, woof, miaow: the head goes up and the mouth opens.</summary>
    public static readonly Clip Calling = Clip.Once("Calling", 1.1f, (pose, t) =>
    {
        float up = Keys(t, 0, 0, .12f, -.3f, .28f, 1.1f, .4f, 1, .8f, 1, 1.1f, 0);
        pose.Turn(Neck, x: -12 * up);
        pose.Turn(Head, x: -16 * up);
        pose.Turn(Jaw, x: 26 * MathF.Max(0, up));
        pose.Squash(Head, -.05f * up + .02f * Swing(t, 10) * up);
        pose.Squash(Body, .05f * up);
        pose.Both(EarRight, z: 14 * up);
        pose.Both(ArmRight, z: 24 * up);
    });

    /// <summary>Rabbits, frogs, and anyone who is happy; in the air from .12 to .42.</summary>
    public static readonly Clip Hop = Clip.Once("Hop", .6f, (pose, t) =>
    {
        float air = Arc(t, .12f, .42f), pitch = Keys(t, .05f, 0, .17f, -14, .38f, 12, .5f, 0);
        pose.Squash(Root, .20f * Keys(t, 0, 0, .08f, 1, .14f, 0) - .08f * air + .20f * Settle(t - .42f, 3, 11));
        pose.Move(Root, y: .55f * air);
        pose.Turn(Hips, x: pitch);
        pose.Both(ForelegRight, x: -34 * air);
        pose.Both(HindlegRight, x: 38 * air);
        pose.Both(LegRight, x: 22 * air);
        pose.Both(EarRight, x: -24 * air + 18 * Settle(t - .42f, 3, 7));
        pose.Turn(Head, x: -pitch * .6f);
        pose.Both(ArmRight, z: 45 * air);
    });

    public static readonly Clip Sleeping = Clip.Loop("Sleeping", 4, (pose, t) =>
    {
        float breath = Swing(t, .25f);
        pose.Seat = 1;
        pose.Squash(Body, .10f + .03f * breath);
        pose.Both(ForelegRight, x: -84, z: 10);
        pose.Both(HindlegRight, x: 80, z: 16);
        pose.Turn(Neck, x: 26);
        pose.Turn(Head, x: 4 + 2 * breath, y: 14, z: 8);
        pose.Turn(Tail, y: 40);
        Shut(pose, 1);
    });

    /// <summary>Wings beat, fins paddle, the tail drives.</summary>
    public static readonly Clip Flying = Clip.Loop("Flying", .8f, (pose, t) =>
    {
        float beat = Swing(t, 5);
        pose.Both(ArmRight, z: 46 + 34 * beat);
        pose.Move(Root, y: .06f * Swing(t, 1.25f));
        pose.Turn(Hips, z: 4 * Swing(t, 1.25f));
        pose.Both(LegRight, x: 34);
        pose.Both(EarRight, x: 6 * beat);
        Wag(pose, t, 20, 2.5f);
    });

    /// <summary>Laid over whatever else plays.</summary>
    public static readonly Clip Blink = Clip.Once("EyeBlink", .18f, (pose, t) => Shut(pose, Keys(t, 0, 0, .05f, 1, .10f, 1, .18f, 0)));

    public static readonly Clip EarFlick = Clip.Once("EarFlick", .45f, (pose, t) =>
        pose.Turn(EarRight, x: -20 * Settle(t - .05f, 5, 10), z: 58 * (t < .06f ? t / .06f : Settle(t - .06f, 4, 7))));

    public static IReadOnlyList<Clip> All { get; } =
        [Idle, Walk, Hanging, Falling, Land, Eating, Calling, Hop, Sleeping, Flying, Blink, EarFlick];

    static void Wag(Pose pose, float t, float far, float beats)
    {
        pose.Turn(Tail, y: far * Swing(t, beats));
        pose.Turn(TailMiddle, y: far * 1.2f * Swing(t, beats, -.16f));
        pose.Turn(TailTip, y: far * 1.4f * Swing(t, beats, -.32f));
    }

    static void Shut(Pose pose, float much)
    {
        pose.Size(EyeRight, 1 + .12f * much, 1 - .88f * much, 1);
        pose.Size(EyeLeft, 1 + .12f * much, 1 - .88f * much, 1);
    }

    static void Wide(Pose pose, float much)
    {
        pose.Size(EyeRight, 1 + much, 1 + much, 1);
        pose.Size(EyeLeft, 1 + much, 1 + much, 1);
    }
}
