using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.CharacterStates;

namespace Toybox.Toys.Motion;

/// <summary>Animator states for the gestures of people with round bodies, either standing or seated.</summary>
public static class PersonGestures
{
    /// <summary>
    /// Animator condition that ends a gesture when the character is carried or starts to walk. Otherwise, the character would slide along
    /// the ground.
    /// </summary>
    const string CarriedOrWalkingCondition = CarriedCondition + " | walkSpeed > .3";

    internal static readonly AnimatorState[] Feelings =
    [
        .. CreateGesture("Splash", ReactionClips.Freaking),
        .. CreateGesture("Laugh", ReactionClips.Laughing),
        .. CreateGesture("Tickle", ReactionClips.Laughing),
        .. CreateGesture("Cheer", FeelingClips.Cheering),
        .. CreateGesture("Happy", FeelingClips.Happy),
        .. CreateGesture("Celebrate", ReactionClips.Celebrating),
        .. CreateGesture("Freak", ReactionClips.Freaking),
        .. CreateGesture("Startled", BalanceClips.Startled),
        .. CreateGesture("Fart", ReactionClips.Farting),
        .. CreateGesture("Dizzy", BalanceClips.Dizzy),
        .. CreateGesture("LoseBalance", BalanceClips.LosingBalance),
        .. CreateGesture("Impatient1", ImpatienceClips.Tapping),
        .. CreateGesture("Impatient2", ImpatienceClips.Hailing),
        .. CreateGesture("Impatient3", ImpatienceClips.Stamping),
        .. CreateGesture("Encourage", FeelingClips.Encouraging),
        .. CreateGesture("Sad", RefusalClips.Sad),
        .. CreateGesture("Negative", RefusalClips.Refusing),
        .. CreateGesture("Shrug", RefusalClips.Shrugging),
        .. CreateGesture("ShakeFist", RefusalClips.Scolding),
        .. CreateGesture("Shake", OutingClips.Shaking),
        .. CreateGesture("NeedToPee", OutingClips.NeedingToPee.Once()),
    ];

    internal static readonly AnimatorState[] HandGestures =
    [
        .. CreateGesture("PreCatch", BallClips.AwaitingCatch, until: CarriedOrWalkingCondition + " | isHoldingItem"),
        // These gestures do not end when the person walks, because activity code waits for their events and their end.
        .. CreateGesture("Eat", HandClips.Eating, until: CarriedCondition),
        .. CreateGesture("Drink", HandClips.Drinking, until: CarriedCondition),
        .. CreateGesture("Throw", BallClips.Throwing, until: CarriedCondition),
        .. CreateGesture("Catch", BallClips.Catching, until: CarriedCondition),
        .. CreateGesture("PickUp", FigureHandClips.PickingUp, until: CarriedCondition),
        .. CreateGesture("LiftUpItem", HandClips.Lifting, until: CarriedCondition),
        .. CreateGesture("PutDownItem", PersonClips.PuttingDown),
    ];

    /// <summary>Creates the animator states for waving. The first state whose condition is met plays.</summary>
    internal static AnimatorState[] CreateWaveStates() =>
    [
        WhenTriggered("Wave", SwimmingClips.SwimmingWave, condition: SwimmingCondition, name: "Wave"),
        WhenTriggered("Wave", WavingClips.WavingHolding.Seated(), condition: "isHoldingItem, isSitting", name: "Wave"),
        WhenTriggered("Wave", SeatedClips.SittingWaving, SeatedCondition, name: "Wave"),
        WhenTriggered("Wave", WavingClips.WavingHolding, condition: "isHoldingItem, walkSpeed < .3", name: "Wave")
            with { ExitCondition = CarriedOrWalkingCondition },
        WhenTriggered("Wave", WavingClips.Waving, condition: "walkSpeed < .3", name: "Wave")
            with { ExitCondition = CarriedOrWalkingCondition },
    ];

    /// <summary>Creates the two animator states of a gesture: one seated and one standing. Both are named after their trigger.</summary>
    /// <param name="until">Animator condition that ends the gesture.</param>
    public static AnimatorState[] CreateGesture(string trigger, Clip clip, string until = CarriedOrWalkingCondition) =>
        [WhenTriggered(trigger, clip.Seated(), SeatedCondition, trigger) with { ExitCondition = until },
        CreateNamedState(trigger, clip) with { ExitCondition = until }];
}
