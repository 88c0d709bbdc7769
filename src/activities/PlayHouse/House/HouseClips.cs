using static Toybox.Curves;

namespace Mobbi.PlayHouse;

using static Joint;

/// <summary>Animation clips for the family and its pug.</summary>
static class HouseClips
{
    public static readonly Clip Stirring = Clip.Once("Stirring", 3, static (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .25f, 1, 2.75f, 1, 3, 0);
        pose.Turn(Root, y: 62 * amount);
        pose.Turn(ArmRight, x: (-100 + 12 * Swing(t, 2)) * amount, y: 18 * Swing(t, 2, .25f) * amount);
        pose.Turn(ElbowRight, x: (-18 - 14 * Swing(t, 2)) * amount);
        pose.Turn(ArmLeft, z: -28 * amount);
        pose.Turn(Hips, z: 5 * Swing(t, 1) * amount);
        pose.Turn(Head, x: 6 * amount, y: 48 * amount, z: 7 * Swing(t, 1, -.1f) * amount);
        pose.Face = Face.Singing;
    });

    public static readonly Clip WashingUp = Clip.Once("WashingUp", 3, static (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .25f, 1, 2.75f, 1, 3, 0);
        float scrub = Swing(t, 3) * amount;
        pose.Turn(Root, y: 62 * amount);
        pose.Turn(Body, x: 8 * amount, y: 6 * scrub);
        pose.Turn(ArmRight, x: -84 * amount + 16 * scrub, y: -14 * amount);
        pose.Turn(ArmLeft, x: -84 * amount - 16 * scrub, y: 14 * amount);
        pose.Turn(Hips, z: 6 * Swing(t, 1.5f) * amount);
        pose.Turn(Head, y: 48 * amount, z: 6 * Swing(t, 1.5f, -.1f) * amount);
        pose.Face = Face.Singing;
    });

    public static readonly Clip Splashing = Clip.Once("Splashing", 1.4f, static (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .15f, 1, 1.15f, 1, 1.4f, 0);
        float slap = Swing(t, 3);
        pose.Turn(ArmRight, x: (-70 + 45 * slap) * amount, z: 40 * amount);
        pose.Turn(ArmLeft, x: (-70 - 45 * slap) * amount, z: -40 * amount);
        pose.Turn(Body, z: 9 * slap * amount);
        pose.Turn(Head, x: -10 * amount, z: -8 * slap * amount);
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
        LeavesHeadFree = true,
        Evaluate = static (pose, _) =>
        {
            FigureClips.Guitar.Evaluate(pose, 0);
            pose.Face = null;
        },
    };

    /// <summary>Lies on the back, with the face toward the camera.</summary>
    public static readonly Clip LyingInBed = Clip.Loop("LyingInBed", 4, static (pose, t) =>
    {
        FigureClips.Sleeping.Evaluate(pose, t);
        pose.Move(Root, y: .3f);
        pose.Turn(Head, y: 36);
    });

    public static readonly Clip Jumping = Clip.Once("CouchJump", .8f, static (pose, t) => Fly(pose, t, spread: .25f));
    public static readonly Clip StarJump = Clip.Once("StarJump", .8f, static (pose, t) => Fly(pose, t, spread: 1));

    public static readonly Clip SpinJump = Clip.Once("SpinJump", .8f, static (pose, t) =>
    {
        Fly(pose, t, spread: .45f);
        pose.Turn(Root, y: 360 * Keys(t, .05f, 0, .7f, 1));
    });

    public static readonly Clip Backflip = Clip.Once("Backflip", .8f, static (pose, t) => Flip(pose, t));

    /// <summary>Leans back in the saddle, and then does a backflip.</summary>
    public static readonly Clip HorseBackflip = Clip.Once("HorseBackflip", 1.3f, static (pose, t) =>
    {
        if (t < .45f) RockingClips.Back.Evaluate(pose, t);
        else Flip(pose, (t - .45f) * 1.25f);
    });

    /// <summary>Wobbles after the last jump and comes to rest.</summary>
    public static readonly Clip Wobbling = Clip.Once("Wobbling", .8f, static (pose, t) =>
    {
        float strength = Keys(t, 0, 0, .08f, 1, .8f, 0);
        pose.Squash(Body, .16f * Settle(t));
        pose.Turn(Body, z: 14 * Swing(t, 3) * strength);
        pose.Turn(Head, z: 14 * Swing(t, 3, -.15f) * strength);
        pose.TurnBoth(ArmRight, z: 50 * strength);
        pose.Face = Face.Laughing;
    });

    public static readonly Clip Booped = Clip.Loop("Booped", .5f, static (pose, t) =>
    {
        RompClips.Sliding.Evaluate(pose, 2 * t);
        pose.TurnBoth(ArmRight, x: 50 * Swing(t, 4));
        pose.Face = Face.Surprised;
    });

    /// <summary>Falls toward the couch or the bed, with raised arms and bent legs.</summary>
    public static readonly Clip Diving = Clip.Loop("Diving", .5f, static (pose, t) =>
    {
        pose.TurnBoth(ArmRight, z: 105 + 10 * Swing(t, 4));
        pose.TurnBoth(LegRight, x: -35, z: 14);
        pose.Turn(Head, x: 12);
        pose.Face = Face.Excited;
    });

    /// <summary>Sits on the couch and fidgets.</summary>
    public static readonly Clip Jiggling = Clip.Loop("Jiggling", 4, static (pose, t) =>
    {
        FigureClips.Sitting.Evaluate(pose, t);
        pose.Squash(Body, .05f * Swing(t, 2.5f) * Arc(t, 0, 2));
        pose.Turn(LegRight, x: 16 * Swing(t, 1.25f));
        pose.Turn(LegLeft, x: -16 * Swing(t, 1.25f));
    }) with { LeavesHeadFree = true };

    public static readonly Clip Trembling = Clip.Loop("Trembling", .5f, static (pose, t) =>
    {
        pose.Turn(Body, z: 3 * Swing(t, 10));
        pose.TurnBoth(ArmRight, x: -80, y: -20);
        pose.TurnBoth(ElbowRight, x: -50);
        pose.Face = Face.Surprised;
    });

    /// <summary>Idle animation of a hungry character: rubs the belly, sniffs on tiptoe, and hops from one foot to the other.</summary>
    public static readonly Clip Peckish = Clip.Loop("Peckish", 8, static (pose, t) =>
    {
        float rub = Keys(t, 0, 0, .3f, 1, 2.2f, 1, 2.6f, 0);
        float sniff = Keys(t, 3, 0, 3.4f, 1, 4.6f, 1, 5, 0);
        float jig = Keys(t, 5.2f, 0, 5.5f, 1, 7.5f, 1, 8, 0);
        float step = Swing(t, 1.5f) * jig;
        FigureClips.Idling.Evaluate(pose, t % 4);
        pose.Turn(ArmRight, x: (-52 + 12 * Swing(t, 2)) * rub, y: (-38 + 12 * Swing(t, 2, .25f)) * rub);
        pose.Turn(ElbowRight, x: -45 * rub);
        pose.Turn(Root, y: 35 * sniff);
        pose.Squash(Root, (-.09f + .02f * Swing(t, 4)) * sniff);
        pose.TurnBoth(ArmRight, x: 30 * sniff, z: 45 * jig);
        pose.Move(Root, y: .1f * MathF.Abs(step));
        pose.Turn(Hips, z: 9 * step);
        pose.Turn(LegRight, z: 22 * MathF.Max(step, 0));
        pose.Turn(LegLeft, z: 22 * MathF.Min(step, 0));
        pose.Turn(Head, x: -16 * sniff, z: 8 * rub - 7 * step);
        pose.Face = sniff > .5f ? Face.Pleased : jig > .5f ? Face.Singing : null;
    }) with { LeavesHeadFree = true };

    /// <summary>Cheers on a chair, leaning out to one side.</summary>
    /// <param name="side">1 for the character's right, -1 for its left.</param>
    public static Clip HappyAtTable(float side) => Clip.Once("Happy", FeelingClips.Happy.Length, (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .25f, 1, 1.3f, 1, 1.6f, 0);
        FeelingClips.Happy.Evaluate(pose, t);
        pose.Turn(Body, y: 16 * side * amount);
        pose.Turn(Head, y: 20 * side * amount);
    }).Seated();

    public static readonly Clip TailSwish = Clip.Once("TailSwish", .8f, static (pose, t) =>
    {
        pose.Turn(Tail, y: 40 * Swing(t, 5) * Arc(t, 0, .8f));
        pose.Turn(Hips, y: 6 * Swing(t, 5) * Arc(t, 0, .8f));
    });

    static void Fly(Pose pose, float t, float spread)
    {
        float air = Keys(t, .03f, 0, .25f, 1, .55f, 1, .8f, 0);
        pose.Squash(Root, .25f * Keys(t, 0, 1, .12f, -.3f, .4f, 0));
        pose.TurnBoth(ArmRight, z: (85 + 35 * spread) * air);
        pose.TurnBoth(LegRight, z: 48 * spread * air);
        pose.Turn(Head, x: -10 * air);
        pose.Face = spread > .9f ? Face.Laughing : Face.Excited;
    }

    static void Flip(Pose pose, float t)
    {
        float tuck = Arc(t, .05f, .7f);
        Fly(pose, t, spread: 0);
        pose.Move(Hips, y: 1.6f * tuck);
        pose.Turn(Hips, x: -360 * Keys(t, .05f, 0, .68f, 1));
        pose.TurnBoth(LegRight, x: -70 * tuck);
    }
}
