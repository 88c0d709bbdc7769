using static Toybox.AnimatorState;

namespace Mobbi.WinterHoliday;

/// <summary>Animator controller of the skaters, for gliding, pushing off, tricks and pair spins.</summary>
static class SkateAnimators
{
    const string SkatingIsOver = "isDragged | !isSkating";
    const string SpinIsOver = "!isSpinningWithPartner | isDragged";

    static readonly AnimatorState leftSpin =
        WhenTriggered("SpinWithPartner_Left", SkatingClips.CreatePairSpin(side: -1)) with { ExitCondition = SpinIsOver };

    static readonly AnimatorState rightSpin =
        WhenTriggered("SpinWithPartner_Right", SkatingClips.CreatePairSpin(side: 1)) with { ExitCondition = SpinIsOver };

    static readonly AnimatorState losingBalance =
        WhenTriggered("LooseBalance", BalanceClips.LosingBalance with { Events = [(.1f, SkateEvents.Wobble)] }, name: "LoseBalance")
            with { ExitCondition = "isDragged" };

    static readonly AnimatorState rightStroke =
        WhenTriggered("SkateStroke", SkatingClips.CreateStroke(side: 1), condition: "isRightStroke")
            with { ExitCondition = SkatingIsOver };

    static readonly AnimatorState leftStroke =
        WhenTriggered("SkateStroke", SkatingClips.CreateStroke(side: -1)) with { ExitCondition = SkatingIsOver };

    static readonly AnimatorState skating =
        While("isSkating, !isDragged, !isInAir", SkatingClips.Gliding) with { BlendSeconds = .25f };

    static readonly AnimatorLayer leanLayer =
        new("Lean", Else(SkatingClips.Leaning) with { TimeParameter = "lean" }) { IsAdditive = true };

    public static readonly AnimatorController Skater = AnimalControllers.Person
        .WithAliases("LooseBalance = LoseBalance")
        .With("Skater",
            CreateTrickState("axel", SkateTricks.Axel, number: 0),
            CreateTrickState("spiral", SkateTricks.Spiral, number: 1),
            CreateTrickState("sit spin", SkateTricks.SitSpin, number: 2),
            CreateTrickState("pirouette", SkateTricks.Pirouette, number: 3),
            CreateTrickState("star jump", SkateTricks.StarJump, number: 4),
            leftSpin, rightSpin, losingBalance, rightStroke, leftStroke, skating)
        .With(leanLayer) with { Ints = ["skateTrickID"] };

    static AnimatorState CreateTrickState(string name, Clip clip, int number) =>
        WhenTriggered("DoSkateTrick", clip, $"skateTrickID = {number}", name) with
        {
            ExitCondition = SkatingIsOver,
            BlendSeconds = .08f,
        };
}
