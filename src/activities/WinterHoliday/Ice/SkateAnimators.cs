using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.WinterHoliday;

using static Joint;

/// <summary>Animations of the skaters: gliding, pushing off, tricks, and spinning with a partner.</summary>
static class SkateAnimators
{
    /// <summary>Name of the clip event that is raised when a skater's blade pushes against the ice.</summary>
    public const string Push = "Push";

    /// <summary>Name of the clip event that is raised when the skater jumps.</summary>
    public const string Leap = "Leap";

    /// <summary>Name of the clip event that is raised when the skater lands after a jump.</summary>
    public const string Landed = "Landed";

    /// <summary>Name of the clip event that is raised when the skater cheers during a trick.</summary>
    public const string Wow = "Wow";

    /// <summary>Name of the clip event that is raised when the skater loses his balance.</summary>
    public const string Wobble = "Wobble";

    /// <summary>Name of the clip event that is raised at the end of a skater's trick.</summary>
    public const string Done = "Done";

    /// <summary>Name of the clip event that is raised when the skater changes direction on the way around the lake.</summary>
    public const string Turned = "Turned";

    static readonly Clip gliding = Clip.Loop("Skating", seconds: 2.4f, static (pose, t) =>
    {
        float sway = SineWave(t, 1 / 2.4f);
        ApplyGlidingPose(pose);
        pose.Rotate(Body, x: 2 * sway, z: 4 * sway);
        pose.Rotate(ArmRight, z: 8 * sway);
        pose.Rotate(ArmLeft, z: 8 * sway);
        pose.Rotate(Head, z: -5 * sway);
        pose.Face = Face.Happy;
    }) with { LeavesHeadFree = true };

    const float AxelTakeOff = .34f;
    const float AxelLanding = .98f;

    /// <summary>Animation clip of a skater's axel jump with two full turns.</summary>
    static readonly Clip axel = CreateTrick("Axel", length: 1.5f, static (pose, t) =>
    {
        float crouch = InterpolateKeys(t, (0, 0), (.22f, 1), (.36f, 0));
        float lift = Arc(t, AxelTakeOff, AxelLanding);
        float turnProgress = InterpolateKeys(t, (.3f, 0), (.62f, .55f), (1, 1));
        pose.Squash(Root, .24f * crouch - .1f * lift + .22f * DampedOscillation(t - AxelLanding, frequency: 3, damping: 9));
        pose.Move(Root, y: 1.25f * lift);
        pose.Rotate(Root, y: 720 * turnProgress);
        pose.RotatePair(ArmRight, x: -50 * lift, y: -30 * lift, z: 60 * InterpolateKeys(t, (.95f, 0), (1.1f, 1), (1.3f, 1), (1.5f, 0)));
        pose.Rotate(LegLeft, x: 36 * InterpolateKeys(t, (.95f, 0), (1.08f, 1), (1.5f, 0)));
    }, (AxelTakeOff, Leap), (.5f, Wow), (AxelLanding, Landed));

    /// <summary>Animation clip of a skater's spiral: a glide on one leg, with the other leg stretched back and the arms spread.</summary>
    static readonly Clip swallow = CreateTrick("Swallow", length: 2.1f, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.35f, 1.08f), (.5f, 1), (1.7f, 1), (2.1f, 0));
        float flap = SineWave(t, 2) * amount;
        pose.Rotate(Root, x: 34 * amount);
        pose.Rotate(LegLeft, x: 66 * amount);
        pose.Rotate(LegRight, x: -34 * amount);
        pose.RotatePair(ArmRight, z: 82 * amount + 9 * flap);
        pose.Rotate(Head, x: -32 * amount);
    }, (.4f, Wow));

    /// <summary>Animation clip of a skater's sit spin with three full turns.</summary>
    static readonly Clip sitSpin = CreateTrick("Sit spin", length: 2.2f, static (pose, t) =>
    {
        float sinking = InterpolateKeys(t, (0, 0), (.35f, 1), (1.7f, 1), (2.2f, 0));
        float turnProgress = InterpolateKeys(t, (.1f, 0), (1.1f, .52f), (2, 1));
        pose.Squash(Root, .22f * sinking);
        pose.Rotate(Root, y: -1080 * turnProgress);
        pose.Rotate(LegRight, x: -82 * sinking);
        pose.RotatePair(ArmRight, x: -78 * sinking, y: -16 * sinking);
        pose.Rotate(Body, x: 16 * sinking);
    }, (.2f, Push), (.8f, Wow), (1.7f, Turned));

    /// <summary>Animation clip of a skater's upright spin with raised arms and three full turns.</summary>
    static readonly Clip pirouette = CreateTrick("Pirouette", length: 2, static (pose, t) =>
    {
        float rise = InterpolateKeys(t, (0, 0), (.3f, 1), (1.6f, 1), (2, 0));
        float turnProgress = InterpolateKeys(t, (.1f, 0), (1, .5f), (1.8f, 1));
        pose.Squash(Root, -.12f * rise + .12f * DampedOscillation(t - 1.75f, frequency: 3, damping: 9));
        pose.Rotate(Root, y: 1080 * turnProgress);
        pose.RotatePair(ArmRight, z: 150 * rise);
        pose.Rotate(LegLeft, x: -30 * rise, z: -10 * rise);
    }, (.2f, Push), (.7f, Wow));

    const float StarTakeOff = .3f;
    const float StarLanding = .86f;

    /// <summary>Animation clip of a skater's jump with spread arms and legs.</summary>
    static readonly Clip starJump = CreateTrick("Star jump", length: 1.3f, static (pose, t) =>
    {
        float crouch = InterpolateKeys(t, (0, 0), (.2f, 1), (.32f, 0));
        float lift = Arc(t, StarTakeOff, StarLanding);
        pose.Squash(Root, .26f * crouch - .08f * lift + .24f * DampedOscillation(t - StarLanding, frequency: 3, damping: 9));
        pose.Move(Root, y: 1.1f * lift);
        pose.RotatePair(ArmRight, z: 118 * lift + 20 * crouch);
        pose.RotatePair(LegRight, z: 44 * lift);
        pose.Rotate(Head, x: -12 * lift);
    }, (StarTakeOff, Leap), (.4f, Wow), (StarLanding, Landed));

    /// <summary>
    /// Animation clip of a skater leaning into a turn. The "lean" parameter sets the time in the clip, from 0 to 1. At 0.5, the skater is
    /// upright.
    /// </summary>
    static readonly Clip leaning = Clip.Loop("Leaning", seconds: 1, static (pose, t) =>
    {
        float lean = 2 * t - 1;
        pose.Rotate(Root, z: -24 * lean);
        pose.Rotate(Head, z: 14 * lean);
    });

    const string SkatingIsOver = "isDragged | !isSkating";
    const string SpinIsOver = "!isSpinningWithPartner | isDragged";

    static readonly AnimatorState leftSpin =
        WhenTriggered("SpinWithPartner_Left", CreateHandInHand(side: -1)) with { ExitCondition = SpinIsOver };

    static readonly AnimatorState rightSpin =
        WhenTriggered("SpinWithPartner_Right", CreateHandInHand(side: 1)) with { ExitCondition = SpinIsOver };

    static readonly AnimatorState losingBalance =
        WhenTriggered("LooseBalance", BalanceClips.LosingBalance with { Events = [(.1f, Wobble)] }, name: "LoseBalance")
            with { ExitCondition = "isDragged" };

    static readonly AnimatorState rightStroke =
        WhenTriggered("SkateStroke", CreateStroke(side: 1), condition: "isRightStroke") with { ExitCondition = SkatingIsOver };

    static readonly AnimatorState leftStroke = WhenTriggered("SkateStroke", CreateStroke(side: -1)) with { ExitCondition = SkatingIsOver };

    static readonly AnimatorState skating = While("isSkating, !isDragged, !isInAir", gliding) with { BlendSeconds = .25f };

    static readonly AnimatorLayer leanLayer = new("Lean", Else(leaning) with { TimeParameter = "lean" }) { IsAdditive = true };

    public static readonly AnimatorController Skater = AnimalControllers.Person
        .WithAliases("LooseBalance = LoseBalance")
        .With("Skater",
            CreateTrickState("axel", axel, number: 0),
            CreateTrickState("swallow", swallow, number: 1),
            CreateTrickState("sit spin", sitSpin, number: 2),
            CreateTrickState("pirouette", pirouette, number: 3),
            CreateTrickState("star jump", starJump, number: 4),
            leftSpin, rightSpin, losingBalance, rightStroke, leftStroke, skating)
        .With(leanLayer) with { Ints = ["skateTrickID"] };

    static AnimatorState CreateTrickState(string name, Clip clip, int number) =>
        WhenTriggered("DoSkateTrick", clip, $"skateTrickID = {number}", name) with
        {
            ExitCondition = SkatingIsOver,
            BlendSeconds = .08f,
        };

    static Clip CreateTrick(string name, float length, Action<Pose, float> applyPose, params ClipEvent[] events) =>
        Clip.Once(name, length, (pose, t) =>
        {
            applyPose(pose, t);
            pose.Face = t < length - .2f ? Face.Excited : Face.Happy;
        }) with { Events = [.. events, (length - .05f, Done)] };

    static Clip CreateStroke(int side) => Clip.Once(side > 0 ? "Right stroke" : "Left stroke", seconds: .8f, (pose, t) =>
    {
        var (pushingLeg, standingLeg) = side > 0 ? (LegRight, LegLeft) : (LegLeft, LegRight);
        float push = InterpolateKeys(t, (0, 0), (.1f, -.15f), (.32f, 1), (.5f, .9f), (.8f, 0));
        ApplyGlidingPose(pose);
        pose.Rotate(pushingLeg, x: 44 * push, z: side * 22 * push);
        pose.Rotate(standingLeg, x: -16 * push);
        pose.Rotate(Root, z: side * 9 * push);
        pose.Rotate(Body, x: 9 * push, y: side * 12 * push);
        pose.Rotate(ArmRight, x: -side * 42 * push);
        pose.Rotate(ArmLeft, x: side * 42 * push);
        pose.Face = Face.Happy;
    }) with { Events = [(.1f, Push)] };

    // Creates the animation clip of two skaters who spin, hold hands and lean back.
    static Clip CreateHandInHand(int side) => Clip.Loop(side > 0 ? "Spin, partner right" : "Spin, partner left", seconds: .8f, (pose, t) =>
    {
        var (partnerArm, freeArm, freeLeg) = side > 0 ? (ArmRight, ArmLeft, LegLeft) : (ArmLeft, ArmRight, LegRight);
        float beat = SineWave(t, 1.25f);
        pose.Rotate(Root, z: side * 13 + 3 * beat);
        pose.Rotate(partnerArm, x: -20, z: side * 82);
        pose.Rotate(freeArm, z: -side * (62 + 10 * beat));
        pose.Rotate(freeLeg, x: 32 + 8 * beat, z: -side * 18);
        pose.Rotate(Head, y: side * 34, z: -side * 8);
        pose.Face = Face.Laughing;
    });

    static void ApplyGlidingPose(Pose pose)
    {
        pose.Squash(Root, .07f);
        pose.Rotate(Body, x: 13);
        pose.Rotate(Head, x: -9);
        pose.Rotate(LegRight, x: -9);
        pose.Rotate(LegLeft, x: 12);
        pose.RotatePair(ArmRight, x: 16, z: 34);
    }
}
