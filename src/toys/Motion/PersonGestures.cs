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
        .. CreateFeeling("Splash", ReactionClips.Freaking),
        .. CreateFeeling("Laugh", ReactionClips.Laughing),
        .. CreateFeeling("Tickle", ReactionClips.Laughing),
        .. CreateFeeling("Cheer", FeelingClips.Cheering),
        .. CreateFeeling("Happy", FeelingClips.Happy),
        .. CreateFeeling("Celebrate", ReactionClips.Celebrating),
        .. CreateFeeling("Freak", ReactionClips.Freaking),
        .. CreateFeeling("Startled", BalanceClips.Startled),
        .. CreateFeeling("Fart", ReactionClips.Farting),
        .. CreateFeeling("Dizzy", BalanceClips.Dizzy),
        .. CreateFeeling("LoseBalance", BalanceClips.LosingBalance),
        .. CreateFeeling("Impatient1", ImpatienceClips.Tapping),
        .. CreateFeeling("Impatient2", ImpatienceClips.Hailing),
        .. CreateFeeling("Impatient3", ImpatienceClips.Stamping),
        .. CreateFeeling("Encourage", FeelingClips.Encouraging),
        .. CreateFeeling("Sad", RefusalClips.Sad),
        .. CreateFeeling("Negative", RefusalClips.Refusing),
        .. CreateFeeling("Shrug", RefusalClips.Shrugging),
        .. CreateFeeling("ShakeFist", RefusalClips.Scolding),
        .. CreateFeeling("Shake", OutingClips.Shaking),
        .. CreateFeeling("NeedToPee", OutingClips.NeedingToPee.Once()),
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
        WhenTriggered("Wave", WavingClips.WavingLeft.Seated(), "isSitting, IsSeenFromLeft | isDriving, IsSeenFromLeft", name: "Wave"),
        WhenTriggered("Wave", SeatedClips.SittingWaving, SeatedCondition, name: "Wave"),
        WhenTriggered("Wave", WavingClips.WavingHolding, condition: "isHoldingItem, walkSpeed < .3", name: "Wave")
            with { ExitCondition = CarriedOrWalkingCondition },
        WhenTriggered("Wave", WavingClips.WavingLeft, condition: "walkSpeed < .3, IsSeenFromLeft", name: "Wave")
            with { ExitCondition = CarriedOrWalkingCondition },
        WhenTriggered("Wave", WavingClips.Waving, condition: "walkSpeed < .3", name: "Wave")
            with { ExitCondition = CarriedOrWalkingCondition },
    ];

    /// <summary>Creates the animator states of a gesture during which the person keeps hold of an object in both hands.</summary>
    public static AnimatorState[] CreateFeeling(string trigger, Clip clip) =>
    [
        WhenTriggered(trigger, clip.Holding().Seated(), "isHoldingItem, isSitting", trigger)
            with { ExitCondition = CarriedOrWalkingCondition },
        WhenTriggered(trigger, clip.Holding(), "isHoldingItem, !isDriving", trigger)
            with { ExitCondition = CarriedOrWalkingCondition },
        .. CreateGesture(trigger, clip),
    ];

    /// <summary>Creates the two animator states of a gesture: one seated and one standing. Both are named after their trigger.</summary>
    /// <param name="until">Animator condition that ends the gesture.</param>
    public static AnimatorState[] CreateGesture(string trigger, Clip clip, string until = CarriedOrWalkingCondition) =>
        [WhenTriggered(trigger, clip.Seated(), SeatedCondition, trigger) with { ExitCondition = until },
        CreateNamedState(trigger, clip) with { ExitCondition = until }];
}
