using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.AnimalClips;

namespace Toybox.Toys.Motion;

/// <summary>Animator controllers of round people and of animals, with the triggers and parameters that start their animations.</summary>
/// <example section="Characters" seen="Farm/Bath">See [Animation](animation.md#find-the-triggers-of-a-character)</example>
public static class AnimalMoves
{
    /// <summary>Layer that blinks or keeps the eyes closed, in addition to any other animation.</summary>
    public static readonly AnimatorLayer Eyelids = new("Lids",
        On("EyeBlink", Blink, "EyesOpen") with { BlendSeconds = 0 },
        While("!EyesOpen", EyesShut) with { BlendSeconds = .06f })
    {
        IsAdditive = true,
    };

    const string SeatedCondition = "isSitting | isDriving";
    const string CarriedCondition = "isDragged | isInAir";

    /// <summary>
    /// Condition that ends a gesture. A gesture must end when the character starts to walk, or the character would slide along the ground.
    /// </summary>
    const string CarriedOrWalkingCondition = CarriedCondition + " | walkSpeed > .3";

    /// <summary>Transitions that activity code queries by name, for example to find out whether a walk has just started.</summary>
    static readonly AnimatorTransition[] transitions =
        [new("ToWalk", "Idle", "Walk") { BlendSeconds = .2f }, new("ToIdle", null, "Idle") { Trigger = "Idle", BlendSeconds = .2f }];

    static readonly AnimatorLayer ears = new("Ears",
        On("EarFlick", EarFlick), On("EarFlickRight", EarFlick), On("EarFlickLeft", EarFlickLeft)) { IsAdditive = true };

    /// <summary>
    /// Animator controller of animals. Each trigger plays the state of the same name. If layer 1 has a weight, it opens the mouth as far as
    /// the parameter "openMouth" says.
    /// </summary>
    public static readonly AnimatorController Animal = Table("Animal",
        [
            OnTrigger("Land", Land) with { BlendSeconds = .04f, Until = "isDragged" },
            OnTrigger("Jump", Hop) with { BlendSeconds = .06f, Until = "isDragged" },
            OnTrigger("Somersault", AnimalTricks.Somersault) with { BlendSeconds = .06f, Until = "isDragged" },
            OnTrigger("Tap", AnimalTricks.Giggling) with { BlendSeconds = .05f },
            OnTrigger("Startled", AnimalTricks.Startled) with { BlendSeconds = .04f },
            OnTrigger("Spin", AnimalTricks.ChasingTail),
            OnTrigger("Beg", AnimalTricks.Begging),
            OnTrigger("WagTail", AnimalTricks.Wagging),
            OnTrigger("Call", Calling),
            OnTrigger("Eat", AnimalTricks.Gobbling),
            OnTrigger("Shake", OutingClips.Shaking),
            OnTrigger("Happy", Dancing),
            OnTrigger("Sad", AnimalTricks.Moping),
            OnTrigger("Freak", Cowering),
            OnTrigger("Yawn", AnimalTricks.Yawning),
            OnTrigger("Sleep", FallingAsleep) with { HoldSeconds = .3f },
            OnTrigger("WakeUp", WakingUp) with { BlendSeconds = .3f },
            OnTrigger("Fly", Flying) with { Until = "isDragged | !isInAir" },
            While("isInAir, isDragged", Hanging) with { BlendSeconds = .12f },
            While("isFlying", Flying) with { BlendSeconds = .2f },
            While("isInAir", Falling) with { BlendSeconds = .1f },
            While("isSwimming", AnimalTricks.Paddling, called: "Swimming") with { BlendSeconds = .3f },
            While("isSleeping", Sleeping) with { BlendSeconds = .4f },
            While("isEating, walkSpeed < .01", Eating),
            While("isScared, walkSpeed < .01", Cowering.Looped(), called: "Scared"),
            While("isSitting, walkSpeed < .01", AnimalTricks.Sitting, called: "Sit") with { BlendSeconds = .25f },
            While("walkSpeed < .01", Idle) with { BlendSeconds = .2f },
            Else(Walk) with { SpeedParameter = "walkSpeed", NormalSpeedAt = Grid.WalkSpeed },
        ],
        new("Mouth", Else(AnimalTricks.Gaping) with { TimeParameter = "openMouth" }) { Joints = [Joint.Jaw], Weight = 0 },
        new("Mood", While("isSleepy, !isSleeping", AnimalTricks.Drowsy) with { BlendSeconds = .4f }) { IsAdditive = true })
        .WithAliases("Hop = Jump") with { FallbackClips = [.. All, .. AnimalTricks.All, OutingClips.Shaking] };

    /// <summary>
    /// Animator controller of round people. Each trigger plays the state of the same name, standing or seated. If layer 1 has a weight, it
    /// keeps the arms around an object while "Holding" is true. Layer 2 waves with an arm while the person walks.
    /// </summary>
    public static readonly AnimatorController Person = Table("Person",
        [
            OnTrigger("Land", RompClips.Plumping) with { BlendSeconds = .05f, Until = "isDragged | isSitting" },
            On("Jump", FigureClips.Hopping.Seated(), SeatedCondition, called: "Jump"),
            OnTrigger("Jump", FigureClips.Hopping) with { BlendSeconds = .08f, Until = "isDragged" },
            OnTrigger("JumpToSit", RompClips.JumpingToSit) with { BlendSeconds = .05f, Until = "isDragged" },
            On("Wave", FigureClips.SwimmingWave, "isSwimming", called: "Wave"),
            On("Wave", FigureClips.WavingHolding.Seated(), "isHoldingItem, isSitting", called: "Wave"),
            On("Wave", FigureClips.SittingWaving, SeatedCondition, called: "Wave"),
            On("Wave", FigureClips.WavingHolding, "isHoldingItem, walkSpeed < .3", called: "Wave")
                with { Until = CarriedOrWalkingCondition },
            On("Wave", FigureClips.Waving, "walkSpeed < .3", called: "Wave") with { Until = CarriedOrWalkingCondition },
            On("Laugh", FigureClips.SwimmingLaugh, "isSwimming", called: "Laugh"),
            On("Splash", FigureClips.SwimmingSplash, "isSwimming", called: "Splash"),
            .. Gesture("Splash", FigureClips.Freaking),
            .. Gesture("Laugh", FigureClips.Laughing),
            .. Gesture("Tickle", FigureClips.Laughing),
            .. Gesture("Cheer", FeelingClips.Cheering),
            .. Gesture("Happy", FeelingClips.Happy),
            .. Gesture("Celebrate", FigureClips.Celebrating),
            .. Gesture("Freak", FigureClips.Freaking),
            .. Gesture("Startled", FeelingClips.Startled),
            .. Gesture("Fart", FigureClips.Farting),
            .. Gesture("Dizzy", FeelingClips.Dizzy),
            .. Gesture("LoseBalance", FeelingClips.LosingBalance),
            .. Gesture("Impatient1", FeelingClips.Tapping),
            .. Gesture("Impatient2", FeelingClips.Hailing),
            .. Gesture("Impatient3", FeelingClips.Stamping),
            .. Gesture("Encourage", FeelingClips.Encouraging),
            .. Gesture("Sad", FeelingClips.Sad),
            .. Gesture("Negative", FeelingClips.Refusing),
            .. Gesture("Shrug", FeelingClips.Shrugging),
            .. Gesture("ShakeFist", FeelingClips.Scolding),
            .. Gesture("Shake", OutingClips.Shaking),
            .. Gesture("NeedToPee", OutingClips.NeedingToPee.Once()),
            .. Gesture("PreCatch", HandClips.AwaitingCatch, until: CarriedOrWalkingCondition + " | isHoldingItem"),
            // These gestures do not end when the person walks, because activity code waits for their events and their end.
            .. Gesture("Eat", HandClips.Eating, until: CarriedCondition),
            .. Gesture("Drink", HandClips.Drinking, until: CarriedCondition),
            .. Gesture("Throw", HandClips.Throwing, until: CarriedCondition),
            .. Gesture("Catch", HandClips.Catching, until: CarriedCondition),
            .. Gesture("PickUp", FigureClips.PickingUp, until: CarriedCondition),
            .. Gesture("LiftUpItem", HandClips.Lifting, until: CarriedCondition),
            .. Gesture("PutDownItem", PersonClips.PuttingDown),
            On("Sleep", BedtimeClips.SittingFallingAsleep, SeatedCondition, called: "Sleep"),
            OnTrigger("Sleep", BedtimeClips.FallingAsleep),
            On("WakeUp", BedtimeClips.SittingWakingUp, SeatedCondition, called: "WakeUp") with { BlendSeconds = .3f },
            OnTrigger("WakeUp", BedtimeClips.WakingUp) with { BlendSeconds = .3f },

            While("isSliding", RompClips.Sliding),
            While("isClimbing", RompClips.Climbing),
            // A rider stays seated even if the parameter is 0, because the animal stands still.
            While("rodeoSpeed > .05", PersonClips.Riding)
                with { SpeedParameter = "rodeoSpeed", NormalSpeedAt = Grid.WalkSpeed, BlendSeconds = .25f },
            While("isSleeping, !isInAir", BedtimeClips.Sleeping) with { BlendSeconds = .4f },
            .. StatesWhile("isCelebrating", FigureClips.Celebrating.Looped(), "Celebrate"),
            .. StatesWhile("isWaving", FigureClips.Waving.Looped(), "Wave"),
            .. StatesWhile("IsPlayingGuitar", FigureClips.Guitar, "PlayingGuitar"),
            .. StatesWhile("isSinging", FeelingClips.Singing, "Singing"),
            .. StatesWhile("isDancing, dance = 1", RompClips.Pointing, "Dancing"),
            .. StatesWhile("isDancing, dance = 2", RompClips.Flapping, "Dancing"),
            .. StatesWhile("isDancing", RompClips.Twisting, "Dancing"),
            While("isDriving", FigureClips.Steering, called: "Sit"),
            While("isSitting, isHoldingItem", FigureClips.SittingHolding, called: "Sit"),
            While("isSitting", FigureClips.Sitting, called: "Sit"),
            While("isInAir, isDragged, isHoldingItem", FigureClips.HangingHolding) with { BlendSeconds = .12f },
            While("isInAir, isDragged", FigureClips.Hanging) with { BlendSeconds = .12f },
            While("isInAir", FigureClips.Falling) with { BlendSeconds = .1f },
            While("isSwimming, walkSpeed > .1 | isSwimming, swimSpeed > .1", FigureClips.Swimming) with { BlendSeconds = .3f },
            While("isSwimming", FigureClips.Treading) with { BlendSeconds = .3f },
            // Transitions use the first state with a given name, so the states without conditions on objects come first.
            While("walkSpeed < .01, !needToPee, !isHoldingItem", FigureClips.Idling, called: "Idle") with { BlendSeconds = .2f },
            While("!needToPee, !isHoldingItem", PersonClips.Walking, called: "Walk")
                with { SpeedParameter = "walkSpeed", NormalSpeedAt = Grid.WalkSpeed },
            While("needToPee, walkSpeed < .01", OutingClips.NeedingToPee, called: "Idle"),
            While("needToPee", RompClips.HurryingToPee, called: "Walk"),
            While("walkSpeed < .01", FigureClips.Holding, called: "Idle"),
            Else(PersonClips.WalkingHolding, called: "Walk") with { SpeedParameter = "walkSpeed", NormalSpeedAt = Grid.WalkSpeed },
        ],
        new("Both arms", While("Holding", FigureClips.Holding)) { Joints = [.. ArmClips.Right, .. ArmClips.Left], Weight = 0 },
        new("Waving arm", On("Wave", FigureClips.Waving, "walkSpeed > .29", called: "Wave")) { Joints = ArmClips.Right })
        .WithAliases("Hop = Jump") with
    {
        FallbackClips = [.. FigureClips.All, .. BedtimeClips.All, .. OutingClips.All, .. FeelingClips.All, .. HandClips.All,
            .. RompClips.All],
    };

    /// <summary>Animator controller of the rabbit that hides. It hops and eats when triggered, and otherwise waits.</summary>
    public static readonly AnimatorController Rabbit = new("Rabbit",
        new("Whole body", On("Hop", Hop), On("Eat", Eating), On("ToIdle", Idle), Else(Idle)),
        Eyelids)
    {
        Bools = ["EyesOpen = 1"],
        Triggers = ["ToIdle", "Hop", "Eat", "EyeBlink"],
        FallbackClips = All,
    };

    /// <summary>Returns the seated and the standing state of a gesture. Both states are named after their trigger.</summary>
    public static AnimatorState[] Gesture(string trigger, Clip clip, string until = CarriedOrWalkingCondition) =>
        [On(trigger, clip.Seated(), SeatedCondition, trigger) with { Until = until }, OnTrigger(trigger, clip) with { Until = until }];

    /// <summary>
    /// Returns the seated and the standing state of an animation that plays while a condition holds. The animation stops when the person
    /// walks or is carried.
    /// </summary>
    public static AnimatorState[] StatesWhile(string when, Clip clip, string called) =>
        [While($"{when}, isSitting | {when}, isDriving", clip.Seated(), called), While($"{when}, !isInAir, walkSpeed < .1", clip, called)];

    static AnimatorState OnTrigger(string trigger, Clip clip) => On(trigger, clip, called: trigger);

    static AnimatorController Table(string name, AnimatorState[] rows, AnimatorLayer first, AnimatorLayer second)
    {
        // The trigger "Sit" has no effect and exists for code that sets it, since the parameter "isSitting" starts the animation. "Unused"
        // stands for parameters that need no animation.
        var empty = new AnimatorController(name) { Bools = ["EyesOpen = 1", "Unused"], Triggers = ["Idle", "Sit"] };
        return empty.With(new AnimatorLayer("Whole body", rows) { Until = CarriedCondition, Transitions = transitions })
            .With(first).With(second).With(Eyelids).With(ears);
    }
}
