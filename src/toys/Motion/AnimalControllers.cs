using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.AnimalClips;

namespace Toybox.Toys.Motion;

/// <summary>Animator controllers of round people and of animals, with the triggers and parameters that start their animations.</summary>
/// <example section="Characters" seen="Farm/Bath">See [Animation](animation.md#find-the-triggers-of-a-character)</example>
public static class AnimalControllers
{
    /// <summary>Animator layer that blinks or keeps the eyes closed, in addition to any other animation.</summary>
    public static readonly AnimatorLayer Eyelids = new("Lids",
        WhenTriggered("EyeBlink", Blink, condition: "EyesOpen") with { BlendSeconds = 0 },
        While("!EyesOpen", EyesShut) with { BlendSeconds = .06f })
    {
        IsAdditive = true,
    };

    const string DraggedCondition = "isDragged";
    const string SwimmingCondition = "isSwimming";
    const string SeatedCondition = "isSitting | isDriving";
    const string CarriedCondition = "isDragged | isInAir";

    /// <summary>
    /// Animator condition that ends a gesture. A gesture must end when the character starts to walk, or the character would slide along the
    /// ground.
    /// </summary>
    const string CarriedOrWalkingCondition = CarriedCondition + " | walkSpeed > .3";

    /// <summary>Animator transitions that gameplay code queries by name, for example to find out whether a walk has just started.</summary>
    static readonly AnimatorTransition[] transitions =
        [new("ToWalk", "Idle", "Walk") { BlendSeconds = .2f }, new("ToIdle", From: null, "Idle") { Trigger = "Idle", BlendSeconds = .2f }];

    static readonly AnimatorLayer ears = new("Ears",
        WhenTriggered("EarFlick", EarFlick), WhenTriggered("EarFlickRight", EarFlick),
        WhenTriggered("EarFlickLeft", EarFlickLeft)) { IsAdditive = true };

    static readonly AnimatorLayer mouth =
        new("Mouth", Else(AnimalTricks.Gaping) with { TimeParameter = "openMouth" }) { Joints = [Joint.Jaw], Weight = 0 };

    static readonly AnimatorLayer mood =
        new("Mood", While("isSleepy, !isSleeping", AnimalMoodClips.Drowsy) with { BlendSeconds = .4f }) { IsAdditive = true };

    static readonly AnimatorLayer bothArms =
        new("Both arms", While("Holding", FigureClips.Holding)) { Joints = [.. ArmClips.Right, .. ArmClips.Left], Weight = 0 };

    static readonly AnimatorLayer wavingArm =
        new("Waving arm", WhenTriggered("Wave", WavingClips.Waving, condition: "walkSpeed > .29", name: "Wave"))
        {
            Joints = ArmClips.Right,
        };

    /// <summary>
    /// Animator controller of animals. Each trigger plays the state of the same name. Layer 1, if it has any weight, opens the mouth
    /// according to the parameter "openMouth".
    /// </summary>
    public static readonly AnimatorController Animal = CreateController("Animal",
        [
            CreateNamedState("Land", AnimalFlightClips.Land) with { BlendSeconds = .04f, ExitCondition = DraggedCondition },
            CreateNamedState("Jump", AnimalGaits.Hop) with { BlendSeconds = .06f, ExitCondition = DraggedCondition },
            CreateNamedState("Somersault", AnimalTricks.Somersault) with { BlendSeconds = .06f, ExitCondition = DraggedCondition },
            CreateNamedState("Tap", AnimalMoodClips.Giggling) with { BlendSeconds = .05f },
            CreateNamedState("Startled", AnimalMoodClips.Startled) with { BlendSeconds = .04f },
            CreateNamedState("Spin", AnimalTricks.ChasingTail),
            CreateNamedState("Beg", AnimalTricks.Begging),
            CreateNamedState("WagTail", AnimalMoodClips.Wagging),
            CreateNamedState("Call", Calling),
            CreateNamedState("Eat", AnimalTricks.Gobbling),
            CreateNamedState("Shake", OutingClips.Shaking),
            CreateNamedState("Happy", Dancing),
            CreateNamedState("Sad", AnimalMoodClips.Moping),
            CreateNamedState("Freak", Cowering),
            CreateNamedState("Yawn", AnimalMoodClips.Yawning),
            CreateNamedState("Sleep", AnimalSleepClips.FallingAsleep) with { HoldSeconds = .3f },
            CreateNamedState("WakeUp", AnimalSleepClips.WakingUp) with { BlendSeconds = .3f },
            CreateNamedState("Fly", AnimalFlightClips.Flying) with { ExitCondition = "isDragged | !isInAir" },
            While("isInAir, isDragged", AnimalFlightClips.Hanging) with { BlendSeconds = .12f },
            While("isFlying", AnimalFlightClips.Flying) with { BlendSeconds = .2f },
            While("isInAir", AnimalFlightClips.Falling) with { BlendSeconds = .1f },
            While(SwimmingCondition, AnimalTricks.Paddling, name: "Swimming") with { BlendSeconds = .3f },
            While("isSleeping", AnimalSleepClips.Sleeping) with { BlendSeconds = .4f },
            While("isEating, walkSpeed < .01", Eating),
            While("isScared, walkSpeed < .01", Cowering.Looped(), name: "Scared"),
            While("isSitting, walkSpeed < .01", AnimalTricks.Sitting, name: "Sit") with { BlendSeconds = .25f },
            While("walkSpeed < .01", Idle) with { BlendSeconds = .2f },
            Else(AnimalGaits.Walk) with { SpeedParameter = "walkSpeed", ReferenceSpeed = Grid.WalkSpeed },
        ], mouth, mood).WithAliases("Hop = Jump") with { FallbackClips = [.. All, .. AnimalTricks.All, OutingClips.Shaking] };

    static readonly AnimatorState[] jumpStates =
    [
        CreateNamedState("Land", PlaygroundClips.PloppingDown) with { BlendSeconds = .05f,
            ExitCondition = DraggedCondition + " | isSitting" },
        WhenTriggered("Jump", JumpingClips.Hopping.Seated(), SeatedCondition, name: "Jump"),
        CreateNamedState("Jump", JumpingClips.Hopping) with { BlendSeconds = .08f, ExitCondition = DraggedCondition },
        CreateNamedState("JumpToSit", PlaygroundClips.JumpingToSit) with { BlendSeconds = .05f, ExitCondition = DraggedCondition },
    ];

    static readonly AnimatorState[] feelingGestures =
    [
        .. CreateGesture("Splash", ReactionClips.Freaking),
        .. CreateGesture("Laugh", ReactionClips.Laughing),
        .. CreateGesture("Tickle", ReactionClips.Laughing),
        .. CreateGesture("Cheer", FeelingClips.Cheering),
        .. CreateGesture("Happy", FeelingClips.Skipping),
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

    static readonly AnimatorState[] handGestures =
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

    static readonly AnimatorState[] sleepStates =
    [
        WhenTriggered("Sleep", BedtimeClips.SittingFallingAsleep, SeatedCondition, name: "Sleep"),
        CreateNamedState("Sleep", BedtimeClips.FallingAsleep),
        WhenTriggered("WakeUp", BedtimeClips.SittingWakingUp, SeatedCondition, name: "WakeUp") with { BlendSeconds = .3f },
        CreateNamedState("WakeUp", BedtimeClips.WakingUp) with { BlendSeconds = .3f },
    ];

    /// <summary>
    /// Animator controller of round people. Each trigger plays the state of the same name, standing or seated. If layer 1 has a weight, it
    /// keeps the arms around an object while "Holding" is true. Layer 2 waves with an arm while the person walks.
    /// </summary>
    public static readonly AnimatorController Person = CreateController("Person",
        [
            .. jumpStates,
            .. CreateWaveStates(),
            WhenTriggered("Laugh", SwimmingClips.SwimmingLaugh, condition: SwimmingCondition, name: "Laugh"),
            WhenTriggered("Splash", SwimmingClips.SwimmingSplash, condition: SwimmingCondition, name: "Splash"),
            .. feelingGestures,
            .. handGestures,
            .. sleepStates,

            While("isSliding", PlaygroundClips.Sliding),
            While("isClimbing", PlaygroundClips.Climbing),
            // A rider stays seated even if the parameter "rodeoSpeed" is 0, because the animal then stands still.
            While("rodeoSpeed > .05", PersonClips.Riding)
                with { SpeedParameter = "rodeoSpeed", ReferenceSpeed = Grid.WalkSpeed, BlendSeconds = .25f },
            While("isSleeping, !isInAir", BedtimeClips.Sleeping) with { BlendSeconds = .4f },
            .. CreateStatesWhile("isCelebrating", ReactionClips.Celebrating.Looped(), "Celebrate"),
            .. CreateStatesWhile("isWaving", WavingClips.Waving.Looped(), "Wave"),
            .. CreateStatesWhile("IsPlayingGuitar", FigureHandClips.Guitar, "PlayingGuitar"),
            .. CreateStatesWhile("isSinging", FeelingClips.Singing, "Singing"),
            .. CreateStatesWhile("isDancing, dance = 1", DanceClips.Pointing, "Dancing"),
            .. CreateStatesWhile("isDancing, dance = 2", DanceClips.Flapping, "Dancing"),
            .. CreateStatesWhile("isDancing", DanceClips.Twisting, "Dancing"),
            While("isDriving", SeatedClips.Steering, name: "Sit"),
            While("isSitting, isHoldingItem", SeatedClips.SittingHolding, name: "Sit"),
            While("isSitting", SeatedClips.Sitting, name: "Sit"),
            While("isInAir, isDragged, isHoldingItem", HangingClips.HangingHolding) with { BlendSeconds = .12f },
            While("isInAir, isDragged", HangingClips.Hanging) with { BlendSeconds = .12f },
            While("isInAir", HangingClips.Falling) with { BlendSeconds = .1f },
            While("isSwimming, walkSpeed > .1 | isSwimming, swimSpeed > .1", SwimmingClips.Swimming) with { BlendSeconds = .3f },
            While(SwimmingCondition, SwimmingClips.Treading) with { BlendSeconds = .3f },
            // Transitions use the first state with a given name, so the states without conditions on objects come first.
            While("walkSpeed < .01, !needToPee, !isHoldingItem", FigureClips.Idling, name: "Idle") with { BlendSeconds = .2f },
            While("!needToPee, !isHoldingItem", PersonClips.Walking, name: "Walk")
                with { SpeedParameter = "walkSpeed", ReferenceSpeed = Grid.WalkSpeed },
            While("needToPee, walkSpeed < .01", OutingClips.NeedingToPee, name: "Idle"),
            While("needToPee", PlaygroundClips.HurryingToPee, name: "Walk"),
            While("walkSpeed < .01", FigureClips.Holding, name: "Idle"),
            Else(PersonClips.WalkingHolding, name: "Walk") with { SpeedParameter = "walkSpeed", ReferenceSpeed = Grid.WalkSpeed },
        ], bothArms, wavingArm).WithAliases("Hop = Jump") with
    {
        FallbackClips = [.. FigureClips.All, .. BedtimeClips.All, .. OutingClips.All, .. FeelingClips.All, .. HandClips.All,
            .. PlaygroundClips.All],
    };

    /// <summary>Animator controller of a rabbit that hides from the player. It hops and eats when triggered, and otherwise waits.</summary>
    public static readonly AnimatorController Rabbit = new("Rabbit",
        new("Whole body", WhenTriggered("Hop", AnimalGaits.Hop), WhenTriggered("Eat", Eating), WhenTriggered("ToIdle", Idle), Else(Idle)),
        Eyelids)
    {
        Bools = ["EyesOpen = 1"],
        Triggers = ["ToIdle", "Hop", "Eat", "EyeBlink"],
        FallbackClips = All,
    };

    /// <summary>Creates the states in which a person waves. The first state whose condition is met is played.</summary>
    static AnimatorState[] CreateWaveStates() =>
    [
        WhenTriggered("Wave", SwimmingClips.SwimmingWave, condition: SwimmingCondition, name: "Wave"),
        WhenTriggered("Wave", WavingClips.WavingHolding.Seated(), condition: "isHoldingItem, isSitting", name: "Wave"),
        WhenTriggered("Wave", SeatedClips.SittingWaving, SeatedCondition, name: "Wave"),
        WhenTriggered("Wave", WavingClips.WavingHolding, condition: "isHoldingItem, walkSpeed < .3", name: "Wave")
            with { ExitCondition = CarriedOrWalkingCondition },
        WhenTriggered("Wave", WavingClips.Waving, condition: "walkSpeed < .3", name: "Wave")
            with { ExitCondition = CarriedOrWalkingCondition },
    ];

    /// <summary>Creates the animator states of a gesture: one seated and one standing. Both states are named after their trigger.</summary>
    public static AnimatorState[] CreateGesture(string trigger, Clip clip, string until = CarriedOrWalkingCondition) =>
        [WhenTriggered(trigger, clip.Seated(), SeatedCondition, trigger) with { ExitCondition = until },
        CreateNamedState(trigger, clip) with { ExitCondition = until }];

    /// <summary>
    /// Creates the animator states of an animation that plays while a condition holds: one seated and one standing. The animation stops
    /// when the person walks or is carried.
    /// </summary>
    public static AnimatorState[] CreateStatesWhile(string when, Clip clip, string called) =>
        [While($"{when}, isSitting | {when}, isDriving", clip.Seated(), called), While($"{when}, !isInAir, walkSpeed < .1", clip, called)];

    // Creates a state that has the name of its trigger.
    static AnimatorState CreateNamedState(string trigger, Clip clip) => WhenTriggered(trigger, clip, name: trigger);

    static AnimatorController CreateController(string name, AnimatorState[] rows, AnimatorLayer first, AnimatorLayer second)
    {
        // The trigger "Sit" has no effect and exists for code that sets it, since the parameter "isSitting" starts the animation. "Unused"
        // stands for parameters that need no animation.
        var empty = new AnimatorController(name) { Bools = ["EyesOpen = 1", "Unused"], Triggers = ["Idle", "Sit"] };
        return empty.With(new AnimatorLayer("Whole body", rows) { DefaultExitCondition = CarriedCondition, Transitions = transitions })
            .With(first).With(second).With(Eyelids).With(ears);
    }
}
