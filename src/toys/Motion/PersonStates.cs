using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.CharacterStates;

namespace Toybox.Toys.Motion;

/// <summary>Animator states for people with round bodies.</summary>
public static class PersonStates
{
    static readonly AnimatorState[] jumpStates =
    [
        .. CreateJump("Land", PlaygroundClips.PloppingDown, blendSeconds: .05f, until: DraggedCondition + " | isSitting"),
        WhenTriggered("Jump", JumpingClips.Hopping.Seated().Holding(), "isHoldingItem, isSitting", name: "Jump"),
        WhenTriggered("Jump", JumpingClips.Hopping.Seated(), SeatedCondition, name: "Jump"),
        .. CreateJump("Jump", JumpingClips.Hopping, blendSeconds: .08f),
        .. CreateJump("JumpToSit", PlaygroundClips.JumpingToSit, blendSeconds: .05f),
    ];

    static readonly AnimatorState[] sleepStates =
    [
        WhenTriggered("Sleep", BedtimeClips.SittingFallingAsleep, SeatedCondition, name: "Sleep"),
        CreateNamedState("Sleep", BedtimeClips.FallingAsleep),
        WhenTriggered("WakeUp", BedtimeClips.SittingWakingUp, SeatedCondition, name: "WakeUp") with { BlendSeconds = .3f },
        CreateNamedState("WakeUp", BedtimeClips.WakingUp) with { BlendSeconds = .3f },
    ];

    static readonly AnimatorState[] playgroundStates =
    [
        While("isSliding", PlaygroundClips.Sliding),
        While("isClimbing", PlaygroundClips.Climbing),
        // A rider stays seated even if the parameter "rodeoSpeed" is 0, because the animal then stands still.
        While("rodeoSpeed > .05", PersonClips.Riding)
            with { SpeedParameter = "rodeoSpeed", ReferenceSpeed = Grid.WalkSpeed, BlendSeconds = .25f },
    ];

    static readonly AnimatorState[] performances =
    [
        .. CreateStatesWhile("isCelebrating, isHoldingItem", ReactionClips.Celebrating.Looped().Holding(), "Celebrate"),
        .. CreateStatesWhile("isCelebrating", ReactionClips.Celebrating.Looped(), "Celebrate"),
        .. CreateStatesWhile("isWaving, IsSeenFromLeft", WavingClips.WavingLeft.Looped(), "Wave"),
        .. CreateStatesWhile("isWaving", WavingClips.Waving.Looped(), "Wave"),
        .. CreateStatesWhile("IsPlayingGuitar", FigureHandClips.PlayingGuitar, "PlayingGuitar"),
        .. CreateStatesWhile("isSinging", FeelingClips.Singing, "Singing"),
        .. CreateStatesWhile("isDancing, dance = 1", DanceClips.Pointing, "Dancing"),
        .. CreateStatesWhile("isDancing, dance = 2", DanceClips.Flapping, "Dancing"),
        .. CreateStatesWhile("isDancing", DanceClips.Twisting, "Dancing"),
    ];

    static readonly AnimatorState[] seatedStates =
    [
        While("isDriving", SeatedClips.Steering, name: "Sit"),
        While("isSitting, isHoldingItem", SeatedClips.SittingHolding, name: "Sit"),
        While("isSitting", SeatedClips.Sitting, name: "Sit"),
    ];

    static readonly AnimatorState[] airborneStates =
    [
        While("isInAir, isDragged, isHoldingItem", HangingClips.HangingHolding) with { BlendSeconds = .12f },
        While("isInAir, isDragged", HangingClips.Hanging) with { BlendSeconds = .12f },
        While("isInAir, isHoldingItem", HangingClips.Falling.Holding(), name: "Falling") with { BlendSeconds = .1f },
        While("isInAir", HangingClips.Falling) with { BlendSeconds = .1f },
    ];

    static readonly AnimatorState[] swimmingStates =
    [
        While("isSwimming, walkSpeed > .1 | isSwimming, swimSpeed > .1", SwimmingClips.Swimming) with { BlendSeconds = .3f },
        While(SwimmingCondition, SwimmingClips.Treading) with { BlendSeconds = .3f },
    ];

    // Standing and walking states. Transitions use the first state with a given name, so the states without conditions on objects come
    // first.
    static readonly AnimatorState[] standingAndWalkingStates =
    [
        While(StandingCondition + ", !needToPee, !isHoldingItem", FigureClips.Idling, name: "Idle") with { BlendSeconds = .2f },
        While("!needToPee, !isHoldingItem", PersonClips.Walking, name: "Walk").AtWalkingSpeed(),
        While("needToPee, " + StandingCondition, OutingClips.NeedingToPee, name: "Idle"),
        While("needToPee", PlaygroundClips.HurryingToPee, name: "Walk"),
        While(StandingCondition, FigureClips.Holding, name: "Idle"),
        Else(PersonClips.WalkingHolding, name: "Walk").AtWalkingSpeed(),
    ];

    /// <summary>Whole-body states of a person, in order of priority. The first state whose condition is met plays.</summary>
    internal static readonly AnimatorState[] All =
    [
        .. jumpStates,
        .. PersonGestures.CreateWaveStates(),
        WhenTriggered("Laugh", SwimmingClips.SwimmingLaugh, condition: SwimmingCondition, name: "Laugh"),
        WhenTriggered("Splash", SwimmingClips.SwimmingSplash, condition: SwimmingCondition, name: "Splash"),
        .. PersonGestures.Feelings,
        .. PersonGestures.HandGestures,
        .. sleepStates,
        .. playgroundStates,
        While("isSleeping, !isInAir", BedtimeClips.Sleeping) with { BlendSeconds = .4f },
        .. performances,
        .. seatedStates,
        .. airborneStates,
        .. swimmingStates,
        .. standingAndWalkingStates,
    ];

    /// <summary>Creates the animator states of a jump. With its hands full, the person keeps hold of the object.</summary>
    /// <param name="until">Animator condition that ends the jump.</param>
    static AnimatorState[] CreateJump(string trigger, Clip clip, float blendSeconds, string until = DraggedCondition)
    {
        var jump = CreateNamedState(trigger, clip) with { BlendSeconds = blendSeconds, ExitCondition = until };
        return [jump with { Clip = clip.Holding(), EntryCondition = "isHoldingItem, !isDriving" }, jump];
    }

    /// <summary>
    /// Creates two animator states, seated and standing, that play a clip while a condition holds. They end when the person walks or is
    /// carried.
    /// </summary>
    public static AnimatorState[] CreateStatesWhile(string condition, Clip clip, string name) =>
    [
        While($"{condition}, isSitting | {condition}, isDriving", clip.Seated(), name),
        While($"{condition}, !isInAir, walkSpeed < .1", clip, name),
    ];
}
