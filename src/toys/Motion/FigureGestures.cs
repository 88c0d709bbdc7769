using static Toybox.AnimatorState;

namespace Toybox.Toys.Motion;

/// <summary>Animator states for the gestures of figures. Most gestures have a standing and a seated version.</summary>
public static class FigureGestures
{
    internal const string SittingCondition = "IsSitting";

    internal static readonly AnimatorState[] Waves =
    [
        WhenTriggered("Wave", SwimmingClips.SwimmingWave, condition: "IsSwimming"),
        WhenTriggered("Wave", WavingClips.WavingHolding.Seated(), condition: "IsSitting, IsHoldingItem", name: "Sitting-Waving"),
        WhenTriggered("Wave", WavingClips.WavingLeft.Seated(), condition: "IsSitting, IsSeenFromLeft, LeftArmLiftAmount < .1",
            name: SeatedClips.SittingWaving.Name),
        WhenTriggered("Wave", SeatedClips.SittingWaving, condition: SittingCondition),
        WhenTriggered("Wave", WavingClips.WavingHolding,
            condition: "IsHoldingItem | RightArmLiftAmount > .1, LeftArmLiftAmount > .1", name: "Waving"),
        // If the right hand is holding up an object, or is hidden behind the head, the figure waves with the left hand.
        WhenTriggered("Wave", WavingClips.WavingLeft,
            condition: "RightArmLiftAmount > .1 | IsSeenFromLeft, LeftArmLiftAmount < .1", name: "Waving"),
        WhenTriggered("Wave", WavingClips.Waving),
    ];

    internal static readonly AnimatorState[] Feelings =
    [
        WhenTriggered("Laugh", SwimmingClips.SwimmingLaugh, condition: "IsSwimming"),
        .. CreateGesture("Laugh", sitting: SeatedClips.SittingLaughing, standing: ReactionClips.Laughing),
        .. CreateGesture("Celebrate", sitting: SeatedClips.SittingCelebrating, standing: ReactionClips.Celebrating),
        .. CreateGesture("Fret", sitting: SeatedClips.SittingFretting, standing: ReactionClips.Fretting),
        WhenTriggered("Freak", ReactionClips.FreakingHolding.Seated(), condition: "IsSitting, IsHoldingItem", name: "Sitting-Freaking"),
        WhenTriggered("Freak", ReactionClips.FreakingHolding, condition: "IsHoldingItem", name: "Freaking"),
        .. CreateGesture("Freak", sitting: ReactionClips.Freaking.Seated(), standing: ReactionClips.Freaking),
        WhenTriggered("Fart", ReactionClips.Farting),
        WhenTriggered("PickUp", FigureHandClips.PickingUp),
    ];

    internal static readonly AnimatorState[] HandGestures =
    [
        .. CreateGesture("Catch", sitting: BallClips.Catching.Seated(), standing: BallClips.Catching, name: "Catching"),
        // At double speed, the object leaves the hands after .4 seconds.
        .. CreateGesture("Throw", sitting: BallClips.Throwing.Seated(), standing: BallClips.Throwing, name: "ThrowItem", speed: 2),
        .. CreateGesture("Happy", sitting: FeelingClips.Happy.Seated(), standing: FeelingClips.Happy, name: "Happy"),
    ];

    internal static readonly AnimatorState[] SleepGestures =
    [
        .. CreateGesture("Sleep", sitting: BedtimeClips.SittingFallingAsleep, standing: BedtimeClips.FallingAsleep),
        .. CreateGesture("WakeUp", sitting: BedtimeClips.SittingWakingUp, standing: BedtimeClips.WakingUp, blendSeconds: .3f),
    ];

    internal static readonly AnimatorState[] TrainGestures =
    [
        WhenTriggered("CelebrateInTrain", TrainRideClips.TrainCelebrating),
        WhenTriggered("LaughCelebrateInTrain", TrainRideClips.TrainLaughing),
        WhenTriggered("FretInTrain", TrainRideClips.TrainFretting),
    ];

    /// <summary>Creates the two animator states of a gesture: one for seated and one for standing figures.</summary>
    /// <param name="name">Name of both states, or null to name them after their clips.</param>
    static AnimatorState[] CreateGesture(string trigger, Clip sitting, Clip standing, string? name = null, float speed = 1,
        float blendSeconds = .15f) =>
    [
        WhenTriggered(trigger, sitting, SittingCondition, name) with { Speed = speed, BlendSeconds = blendSeconds },
        WhenTriggered(trigger, standing, name: name) with { Speed = speed, BlendSeconds = blendSeconds },
    ];
}
