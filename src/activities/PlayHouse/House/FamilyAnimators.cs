using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.AnimalControllers;

namespace Mobbi.PlayHouse;

/// <summary>Animator controllers for the family and its pug.</summary>
static class FamilyAnimators
{
    static readonly AnimatorState[] gestures =
    [
        .. PersonGestures.CreateGesture("StirCooker", KitchenClips.Stirring),
        .. PersonGestures.CreateGesture("WashDishes", KitchenClips.WashingUp),
        .. PersonGestures.CreateGesture("Splash", HouseClips.Splashing),
        .. PersonGestures.CreateGesture("EndCouch", CouchClips.Wobbling),
        .. PersonGestures.CreateGesture("DancePoses", DanceClips.Pointing.Once()),
        .. PersonGestures.CreateGesture("Glitterstep", DanceClips.Flapping.Once()),
        .. PersonGestures.CreateGesture("GrabGuitar", HouseClips.HoldingGuitar with { Loops = false, Length = .2f }),
    ];

    static readonly AnimatorState[] jumps =
    [
        WhenJumping("StandardCouch", CouchClips.Jumping),
        WhenJumping("AlternateCouch", CouchClips.StarJump),
        WhenJumping("SpinCouch", CouchClips.SpinJump),
        WhenJumping("BackflipCouch", CouchClips.Backflip),
        WhenJumping("RockingHorseBackflip", CouchClips.HorseBackflip) with { HoldSeconds = 0 },
    ];

    static readonly AnimatorState[] reactions =
    [
        WhenTriggered("ClickRocking", RockingClips.Forward, condition: "RockingHorse") with { ExitCondition = "!RockingHorse" },
        WhenTriggered("Happy", KitchenClips.CreateHappyAtTable(side: -1), condition: "isSitting, flipSittingAnimations", name: "Happy"),
        WhenTriggered("Happy", KitchenClips.CreateHappyAtTable(side: 1), condition: "isSitting", name: "Happy"),
        WhenTriggered("WakeUp", BedtimeClips.LyingWakingUp),
    ];

    /// <summary>Animation states in order of priority, each active while its conditions are met.</summary>
    static readonly AnimatorState[] activities =
    [
        While("IsLyingDown", HouseClips.LyingInBed) with { BlendSeconds = 1 },
        While("Boop", CouchClips.Booped),
        While("OverEnvironment, isInAir, !isSliding", CouchClips.Diving) with { BlendSeconds = .08f },
        While("Startled, !isInAir, !isSitting, walkSpeed < .1", HouseClips.Trembling),
        While("RockingHorse, RockingForward", RockingClips.LeaningForward),
        While("RockingHorse, RockingBack", RockingClips.LeaningBack),
        While("RockingHorse", RockingClips.Riding, name: "Rocking Horse Start"),
        .. PersonStates.CreateStatesWhile("HoldingGuitar, !IsPlayingGuitar", HouseClips.HoldingGuitar, "HoldingGuitar"),
        While("OnCouch, isSitting, !isDancing, !isSliding", CouchClips.Jiggling, name: "Sit"),
        While("IsReading, isSitting", HouseClips.Reading.Seated(), name: "Sit"),
        While("IsReading", HouseClips.Reading, name: "Idle"),
    ];

    public static readonly AnimatorController Person = AnimalControllers.Person
        .WithAliases("ToIdle = Idle", "Dancing = isDancing", "Sliding = isSliding", "PlayingGuitar = IsPlayingGuitar")
        .With("Family", [.. gestures, .. jumps, .. reactions, .. activities]);

    /// <summary>Animator controller for characters in the kitchen, with a hungry idle animation.</summary>
    public static readonly AnimatorController Hungry =
        Person.WithClips("Hungry", static state => state.Clip == FigureClips.Idling ? KitchenClips.Peckish : null);

    public static readonly AnimatorController Dog = AnimalControllers.Animal
        .WithAliases("Bark = Call", "Impatient1 = Beg", "Impatient2 = Tap", "Scared = isScared")
        .With(new AnimatorLayer("Tail", WhenTriggered("TailSwish", HouseClips.TailSwish)) { IsAdditive = true });

    static AnimatorState WhenJumping(string trigger, Clip clip) =>
        WhenTriggered(trigger, clip, name: trigger) with { BlendSeconds = .05f, HoldSeconds = .15f };
}
