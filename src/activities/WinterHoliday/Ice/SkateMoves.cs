using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.WinterHoliday;

using static Joint;

/// <summary>Animations of the skaters: gliding, pushing off, tricks, and spinning with a partner.</summary>
static class SkateMoves
{
    /// <summary>Name of the clip event when a blade pushes against the ice.</summary>
    public const string Push = "Push";

    /// <summary>Name of the clip event when the skater jumps.</summary>
    public const string Leap = "Leap";

    /// <summary>Name of the clip event when the skater lands after a jump.</summary>
    public const string Landed = "Landed";

    /// <summary>Name of the clip event when the skater cheers during a trick.</summary>
    public const string Wow = "Wow";

    /// <summary>Name of the clip event when the skater loses his balance.</summary>
    public const string Wobble = "Wobble";

    /// <summary>Name of the clip event when a trick is over.</summary>
    public const string Done = "Done";

    /// <summary>Name of the clip event when the skater changes his direction around the lake.</summary>
    public const string Turned = "Turned";

    static readonly Clip gliding = Clip.Loop("Skating", 2.4f, static (pose, t) =>
    {
        float sway = Swing(t, 1 / 2.4f);
        Glide(pose);
        pose.Turn(Body, x: 2 * sway, z: 4 * sway);
        pose.Turn(ArmRight, z: 8 * sway);
        pose.Turn(ArmLeft, z: 8 * sway);
        pose.Turn(Head, z: -5 * sway);
        pose.Face = Face.Happy;
    }) with { LeavesHeadFree = true };

    /// <summary>Jump with two full turns.</summary>
    static readonly Clip axel = Trick("Axel", 1.5f, static (pose, t) =>
    {
        float crouch = Keys(t, 0, 0, .22f, 1, .36f, 0);
        float air = Arc(t, .34f, .98f);
        float angle = Keys(t, .3f, 0, .62f, .55f, 1, 1);
        pose.Squash(Root, .24f * crouch - .1f * air + .22f * Settle(t - .98f, 3, 9));
        pose.Move(Root, y: 1.25f * air);
        pose.Turn(Root, y: 720 * angle);
        pose.TurnBoth(ArmRight, x: -50 * air, y: -30 * air, z: 60 * Keys(t, .95f, 0, 1.1f, 1, 1.3f, 1, 1.5f, 0));
        pose.Turn(LegLeft, x: 36 * Keys(t, .95f, 0, 1.08f, 1, 1.5f, 0));
    }, (.34f, Leap), (.5f, Wow), (.98f, Landed));

    /// <summary>Glide on one leg, with the other leg stretched back and the arms spread.</summary>
    static readonly Clip swallow = Trick("Swallow", 2.1f, static (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .35f, 1.08f, .5f, 1, 1.7f, 1, 2.1f, 0);
        float flap = Swing(t, 2) * amount;
        pose.Turn(Root, x: 34 * amount);
        pose.Turn(LegLeft, x: 66 * amount);
        pose.Turn(LegRight, x: -34 * amount);
        pose.TurnBoth(ArmRight, z: 82 * amount + 9 * flap);
        pose.Turn(Head, x: -32 * amount);
    }, (.4f, Wow));

    /// <summary>Sit spin with three full turns.</summary>
    static readonly Clip sitSpin = Trick("Sit spin", 2.2f, static (pose, t) =>
    {
        float low = Keys(t, 0, 0, .35f, 1, 1.7f, 1, 2.2f, 0);
        float angle = Keys(t, .1f, 0, 1.1f, .52f, 2, 1);
        pose.Squash(Root, .22f * low);
        pose.Turn(Root, y: -1080 * angle);
        pose.Turn(LegRight, x: -82 * low);
        pose.TurnBoth(ArmRight, x: -78 * low, y: -16 * low);
        pose.Turn(Body, x: 16 * low);
    }, (.2f, Push), (.8f, Wow), (1.7f, Turned));

    /// <summary>Upright spin with raised arms and three full turns.</summary>
    static readonly Clip pirouette = Trick("Pirouette", 2, static (pose, t) =>
    {
        float up = Keys(t, 0, 0, .3f, 1, 1.6f, 1, 2, 0);
        float angle = Keys(t, .1f, 0, 1, .5f, 1.8f, 1);
        pose.Squash(Root, -.12f * up + .12f * Settle(t - 1.75f, 3, 9));
        pose.Turn(Root, y: 1080 * angle);
        pose.TurnBoth(ArmRight, z: 150 * up);
        pose.Turn(LegLeft, x: -30 * up, z: -10 * up);
    }, (.2f, Push), (.7f, Wow));

    /// <summary>Jump with spread arms and legs.</summary>
    static readonly Clip starJump = Trick("Star jump", 1.3f, static (pose, t) =>
    {
        float crouch = Keys(t, 0, 0, .2f, 1, .32f, 0);
        float air = Arc(t, .3f, .86f);
        pose.Squash(Root, .26f * crouch - .08f * air + .24f * Settle(t - .86f, 3, 9));
        pose.Move(Root, y: 1.1f * air);
        pose.TurnBoth(ArmRight, z: 118 * air + 20 * crouch);
        pose.TurnBoth(LegRight, z: 44 * air);
        pose.Turn(Head, x: -12 * air);
    }, (.3f, Leap), (.4f, Wow), (.86f, Landed));

    /// <summary>Sideways lean in a curve. The "lean" parameter sets the time in the clip; 0.5 is upright.</summary>
    static readonly Clip leaning = Clip.Loop("Leaning", 1, static (pose, t) =>
    {
        float lean = 2 * t - 1;
        pose.Turn(Root, z: -24 * lean);
        pose.Turn(Head, z: 14 * lean);
    });

    public static readonly AnimatorController Skater = AnimalMoves.Person
        .WithAliases("LooseBalance = LoseBalance")
        .With("Skater",
            TrickState("axel", axel, 0), TrickState("swallow", swallow, 1), TrickState("sit spin", sitSpin, 2),
            TrickState("pirouette", pirouette, 3), TrickState("star jump", starJump, 4),
            On("SpinWithPartner_Left", HandInHand(-1)) with { Until = "!isSpinningWithPartner | isDragged" },
            On("SpinWithPartner_Right", HandInHand(1)) with { Until = "!isSpinningWithPartner | isDragged" },
            On("LooseBalance", FeelingClips.LosingBalance with { Events = [(.1f, Wobble)] }, called: "LoseBalance")
                with { Until = "isDragged" },
            On("SkateStroke", Stroke(1), "isRightStroke") with { Until = "isDragged | !isSkating" },
            On("SkateStroke", Stroke(-1)) with { Until = "isDragged | !isSkating" },
            While("isSkating, !isDragged, !isInAir", gliding) with { BlendSeconds = .25f })
        .With(new AnimatorLayer("Lean", Else(leaning) with { TimeParameter = "lean" }) { IsAdditive = true })
        with { Ints = ["skateTrickID"] };

    static AnimatorState TrickState(string name, Clip clip, int number) =>
        On("DoSkateTrick", clip, $"skateTrickID = {number}", name) with { Until = "isDragged | !isSkating", BlendSeconds = .08f };

    static Clip Trick(string name, float length, Action<Pose, float> move, params ClipEvent[] events) =>
        Clip.Once(name, length, (pose, t) =>
        {
            move(pose, t);
            pose.Face = t < length - .2f ? Face.Excited : Face.Happy;
        }) with { Events = [.. events, (length - .05f, Done)] };

    static Clip Stroke(int side) => Clip.Once(side > 0 ? "Right stroke" : "Left stroke", .8f, (pose, t) =>
    {
        float push = Keys(t, 0, 0, .1f, -.15f, .32f, 1, .5f, .9f, .8f, 0);
        Glide(pose);
        pose.Turn(side > 0 ? LegRight : LegLeft, x: 44 * push, z: side * 22 * push);
        pose.Turn(side > 0 ? LegLeft : LegRight, x: -16 * push);
        pose.Turn(Root, z: side * 9 * push);
        pose.Turn(Body, x: 9 * push, y: side * 12 * push);
        pose.Turn(ArmRight, x: -side * 42 * push);
        pose.Turn(ArmLeft, x: side * 42 * push);
        pose.Face = Face.Happy;
    }) with { Events = [(.1f, Push)] };

    // Spin of two partners who hold hands and lean back.
    static Clip HandInHand(int side) => Clip.Loop(side > 0 ? "Spin, partner right" : "Spin, partner left", .8f, (pose, t) =>
    {
        float beat = Swing(t, 1.25f);
        pose.Turn(Root, z: side * 13 + 3 * beat);
        pose.Turn(side > 0 ? ArmRight : ArmLeft, x: -20, z: side * 82);
        pose.Turn(side > 0 ? ArmLeft : ArmRight, z: -side * (62 + 10 * beat));
        pose.Turn(side > 0 ? LegLeft : LegRight, x: 32 + 8 * beat, z: -side * 18);
        pose.Turn(Head, y: side * 34, z: -side * 8);
        pose.Face = Face.Laughing;
    });

    static void Glide(Pose pose)
    {
        pose.Squash(Root, .07f);
        pose.Turn(Body, x: 13);
        pose.Turn(Head, x: -9);
        pose.Turn(LegRight, x: -9);
        pose.Turn(LegLeft, x: 12);
        pose.TurnBoth(ArmRight, x: 16, z: 34);
    }
}
