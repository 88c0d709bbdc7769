using static Toybox.Timing;
using static Toybox.Toys.Motion.FeelingClips;

namespace Mobbi.RescueAdventure;

using static Joint;

/// <summary>Movements of the play set's own.</summary>
static class RescueClips
{
    /// <summary>Both hands on the hose. Its time is how far: 0 sprays the ground before his feet, 1 halfway up the sky.</summary>
    public static readonly Clip Spraying = Clip.Once("Spraying", 1, static (pose, t) =>
    {
        pose.Turn(ArmRight, x: -48 - 84 * t, y: 6);
        pose.Turn(ArmLeft, x: -44 - 80 * t, y: 34);
        pose.Both(ElbowRight, x: -8);
        pose.Turn(ElbowLeft, y: 26);
        Reach(pose, ArmLeft, .35f);
    });

    /// <summary>Water in the face: both arms before it, the head drawn in, and he does not know where to look.</summary>
    public static readonly Clip Soaked = Clip.Loop("Soaked", .8f, static (pose, t) =>
    {
        float shiver = Swing(t, 7.5f), side = Swing(t, 1.25f);
        pose.Squash(Root, .07f + .02f * shiver);
        pose.Turn(Body, x: -8, y: 7 * side, z: 4 * side);
        pose.Both(LegRight, z: 12);
        pose.Both(ArmRight, x: -96 + 8 * shiver, y: 34);
        pose.Both(ElbowRight, x: -46);
        pose.Turn(Head, x: 14, y: 26 * side, z: 5 * shiver);
        pose.Face = side > 0 ? Face.Screaming : Face.Surprised;
    });

    /// <summary>It hunches, squints and lets the ears hang.</summary>
    public static readonly Clip SoakedDog = Clip.Loop("SoakedDog", .8f, static (pose, t) =>
    {
        float shiver = Swing(t, 7.5f), side = Swing(t, 1.25f);
        pose.Squash(Root, .1f + .02f * shiver);
        pose.Turn(Hips, y: 6 * side);
        pose.Both(ForelegRight, x: -10, z: 12);
        pose.Both(HindlegRight, z: 12);
        pose.Turn(Head, x: 20, y: 24 * side, z: 6 * shiver);
        pose.Both(EarRight, z: -34);
        pose.Turn(Tail, x: -40);
    });

    /// <summary>Lifts the left hind leg, looks as if nothing were the matter, and shakes it twice.</summary>
    public static readonly Clip Peeing = Clip.Once("Peeing", 2.4f, static (pose, t) =>
    {
        float lift = Keys(t, 0, 0, .25f, -.1f, .5f, 1.08f, .62f, 1, 1.7f, 1, 2.3f, 0), shake = Swing(t, 6) * Keys(t, 1.6f, 0, 1.7f, 1, 2, 1, 2.1f, 0);
        pose.Turn(Hips, z: -9 * lift);
        pose.Turn(HindlegLeft, x: 12 * lift + 10 * shake, z: -74 * lift);
        pose.Turn(HindlegRight, z: 9 * lift);
        pose.Turn(Head, x: -14 * lift, y: 18 * Swing(t - .6f, .7f) * lift);
        pose.Turn(Tail, x: 34 * lift);
        pose.Squash(Root, .05f * Knock(t - 2.2f));
    });

    public static readonly Clip SwishingTail = Clip.Once("SwishingTail", 1.2f, static (pose, t) =>
        pose.Turn(Tail, y: 34 * Swing(t, 3) * Keys(t, 0, 0, .2f, 1, .9f, 1, 1.2f, 0)));

    /// <summary>Off it goes: he tips back with his arms out, and catches himself.</summary>
    public static readonly Clip PressedBack = Clip.Once("PressedBack", 1.2f, static (pose, t) =>
    {
        float back = Keys(t, 0, 0, .16f, 1, .5f, .7f, .8f, -.25f, 1.2f, 0);
        pose.Turn(Root, x: -13 * back);
        pose.Both(ArmRight, x: -46 * back, z: 34 * MathF.Abs(back));
        pose.Turn(LegRight, x: -26 * back);
        pose.Turn(Head, x: 10 * back);
        pose.Face = t < .8f ? Face.Excited : null;
    });

    /// <summary>It stops, and he does not.</summary>
    public static readonly Clip ThrownForward = Clip.Once("ThrownForward", 1.2f, static (pose, t) =>
    {
        float ahead = Keys(t, 0, 0, .16f, 1, .45f, .8f, .8f, -.3f, 1.2f, 0);
        pose.Turn(Root, x: 16 * ahead);
        pose.Both(ArmRight, x: 50 * ahead, z: 40 * MathF.Abs(ahead));
        pose.Turn(LegLeft, x: 30 * ahead);
        pose.Turn(Head, x: -12 * ahead);
        pose.Face = t < .8f ? Face.Surprised : null;
    });

    /// <summary>Up on the back wheel, and a soft landing.</summary>
    public static readonly Clip Wheelie = Clip.Once("Wheelie", 1.5f, static (pose, t) =>
    {
        float up = Keys(t, 0, 0, .14f, -.08f, .45f, 1.08f, .6f, 1, 1, 1, 1.3f, 0);
        pose.Turn(Root, x: -34 * up);
        pose.Move(Root, y: .35f * up);
        pose.Squash(Body, .1f * Knock(t - 1.3f));
    });

    /// <summary>Both hands at the cheeks, from one foot to the other: oh dear.</summary>
    public static readonly Clip Worrying = Clip.Once("Worrying", 2, static (pose, t) =>
    {
        float much = Keys(t, 0, 0, .25f, 1.08f, .4f, 1, 1.6f, 1, 2, 0), sway = Swing(t, 1.6f) * much;
        pose.Turn(Hips, z: 5 * sway);
        pose.Turn(Body, x: -6 * much, z: 4 * sway);
        pose.Both(ArmRight, x: -64 * much, y: -26 * much);
        pose.Both(ElbowRight, x: -88 * much);
        pose.Turn(Head, x: -14 * much, z: 8 * sway);
        pose.Squash(Root, .03f * Swing(t, 3.2f) * much);
        pose.Face = t is > .15f and < 1.8f ? Face.Sad : null;
    });

    /// <summary>Holds somebody close and rocks him.</summary>
    public static readonly Clip Hugging = Clip.Loop("Hugging", 1.6f, static (pose, t) =>
    {
        float rock = Swing(t, .625f);
        pose.Turn(Hips, z: 6 * rock);
        pose.Turn(Body, x: -5, z: 5 * rock);
        pose.Both(ArmRight, x: -66, y: -34);
        pose.Both(ElbowRight, x: -34, y: -38);
        pose.Turn(Head, x: 9, z: 12 + 5 * rock);
        pose.Squash(Body, .02f * Swing(t, 1.25f));
        pose.Face = Face.InLove;
    });
}
