using static Toybox.Timing;

namespace Mobbi.PlayHouse;

using static Joint;

/// <summary>Movements that only the family and its dog make.</summary>
static class HouseClips
{
    public static readonly Clip Stirring = Clip.Once("Stirring", 3, static (pose, t) =>
    {
        float much = Keys(t, 0, 0, .25f, 1, 2.75f, 1, 3, 0);
        pose.Turn(Root, y: 62 * much);
        pose.Turn(ArmRight, x: (-100 + 12 * Swing(t, 2)) * much, y: 18 * Swing(t, 2, .25f) * much);
        pose.Turn(ElbowRight, x: (-18 - 14 * Swing(t, 2)) * much);
        pose.Turn(ArmLeft, z: -28 * much);
        pose.Turn(Hips, z: 5 * Swing(t, 1) * much);
        pose.Turn(Head, x: 6 * much, y: 48 * much, z: 7 * Swing(t, 1, -.1f) * much);
        pose.Face = Face.Singing;
    });

    public static readonly Clip WashingUp = Clip.Once("WashingUp", 3, static (pose, t) =>
    {
        float much = Keys(t, 0, 0, .25f, 1, 2.75f, 1, 3, 0), scrub = Swing(t, 3) * much;
        pose.Turn(Root, y: 62 * much);
        pose.Turn(Body, x: 8 * much, y: 6 * scrub);
        pose.Turn(ArmRight, x: -84 * much + 16 * scrub, y: -14 * much);
        pose.Turn(ArmLeft, x: -84 * much - 16 * scrub, y: 14 * much);
        pose.Turn(Hips, z: 6 * Swing(t, 1.5f) * much);
        pose.Turn(Head, y: 48 * much, z: 6 * Swing(t, 1.5f, -.1f) * much);
        pose.Face = Face.Singing;
    });

    public static readonly Clip Splashing = Clip.Once("Splashing", 1.4f, static (pose, t) =>
    {
        float much = Keys(t, 0, 0, .15f, 1, 1.15f, 1, 1.4f, 0), slap = Swing(t, 3);
        pose.Turn(ArmRight, x: (-70 + 45 * slap) * much, z: 40 * much);
        pose.Turn(ArmLeft, x: (-70 - 45 * slap) * much, z: -40 * much);
        pose.Turn(Body, z: 9 * slap * much);
        pose.Turn(Head, x: -10 * much, z: -8 * slap * much);
        pose.Face = Face.Laughing;
    });

    public static readonly Clip Reading = Clip.Loop("Reading", MathF.PI, static (pose, t) =>
    {
        FigureClips.Embrace(pose, Swing(t, .5f));
        pose.Turn(ArmRight, x: -26 * Arc(t, 2.2f, 3), y: -24 * Arc(t, 2.4f, 3.1f));
        pose.Turn(Body, z: MathF.Sin(2 * t));
        pose.Turn(Head, x: 9 + 3 * Swing(t, 1), y: 8 * Swing(t, .5f));
        pose.Face = t % 2 > 1.6f ? Face.Pleased : t % .4f < .22f ? Face.Singing : Face.Smiling;
    });

    public static readonly Clip HoldingGuitar = FigureClips.Guitar with
    {
        Name = "HoldingGuitar",
        IsCalm = true,
        Bend = static (pose, _) =>
        {
            FigureClips.Guitar.Bend(pose, 0);
            pose.Face = null;
        },
    };

    /// <summary>On the back, with the face turned to the viewer.</summary>
    public static readonly Clip LyingInBed = Clip.Loop("LyingInBed", 4, static (pose, t) =>
    {
        FigureClips.Sleeping.Bend(pose, t);
        pose.Move(Root, y: .3f);
        pose.Turn(Head, y: 36);
    });

    public static readonly Clip Jumping = Clip.Once("CouchJump", .8f, static (pose, t) => Fly(pose, t, spread: .25f)),
        StarJump = Clip.Once("StarJump", .8f, static (pose, t) => Fly(pose, t, spread: 1));

    public static readonly Clip SpinJump = Clip.Once("SpinJump", .8f, static (pose, t) =>
    {
        Fly(pose, t, spread: .45f);
        pose.Turn(Root, y: 360 * Keys(t, .05f, 0, .7f, 1));
    });

    public static readonly Clip Backflip = Clip.Once("Backflip", .8f, static (pose, t) => Flip(pose, t));

    /// <summary>Leans back in the saddle for half a second, and goes over.</summary>
    public static readonly Clip HorseBackflip = Clip.Once("HorseBackflip", 1.3f, static (pose, t) =>
    {
        if (t < .45f) RockingClips.Back.Bend(pose, t);
        else Flip(pose, (t - .45f) * 1.25f);
    });

    /// <summary>Comes to rest after the last jump.</summary>
    public static readonly Clip Wobbling = Clip.Once("Wobbling", .8f, static (pose, t) =>
    {
        float left = Keys(t, 0, 0, .08f, 1, .8f, 0);
        pose.Squash(Body, .16f * Settle(t));
        pose.Turn(Body, z: 14 * Swing(t, 3) * left);
        pose.Turn(Head, z: 14 * Swing(t, 3, -.15f) * left);
        pose.Both(ArmRight, z: 50 * left);
        pose.Face = Face.Laughing;
    });

    public static readonly Clip Booped = Clip.Loop("Booped", .5f, static (pose, t) =>
    {
        RompClips.Sliding.Bend(pose, 2 * t);
        pose.Both(ArmRight, x: 50 * Swing(t, 4));
        pose.Face = Face.Surprised;
    });

    public static readonly Clip TailSwish = Clip.Once("TailSwish", .8f, static (pose, t) =>
    {
        pose.Turn(Tail, y: 40 * Swing(t, 5) * Arc(t, 0, .8f));
        pose.Turn(Hips, y: 6 * Swing(t, 5) * Arc(t, 0, .8f));
    });

    static void Fly(Pose pose, float t, float spread)
    {
        float air = Keys(t, .03f, 0, .25f, 1, .55f, 1, .8f, 0);
        pose.Squash(Root, .25f * Keys(t, 0, 1, .12f, -.3f, .4f, 0));
        pose.Both(ArmRight, z: (85 + 35 * spread) * air);
        pose.Both(LegRight, z: 48 * spread * air);
        pose.Turn(Head, x: -10 * air);
        pose.Face = spread > .9f ? Face.Laughing : Face.Excited;
    }

    static void Flip(Pose pose, float t)
    {
        float tuck = Arc(t, .05f, .7f);
        Fly(pose, t, spread: 0);
        pose.Move(Hips, y: 1.6f * tuck);
        pose.Turn(Hips, x: -360 * Keys(t, .05f, 0, .68f, 1));
        pose.Both(LegRight, x: -70 * tuck);
    }
}
