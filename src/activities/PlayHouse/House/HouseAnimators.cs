using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.AnimalControllers;

namespace Mobbi.PlayHouse;

/// <summary>Animator controllers for the family, the pug, the water taps and the furniture of the house.</summary>
static class HouseAnimators
{
    static readonly Clip flowing =
        Clip.Loop("Flowing", seconds: .5f, static (pose, t) => pose.Scale(Joint.Root, 1 + .2f * Curves.SineWave(t, 8), 1, 1));

    static readonly Clip rattling = Clip.Once("Rattle", seconds: .5f, static (pose, t) =>
    {
        float amount = Curves.InterpolateKeys(t, (0, 0), (.05f, 1), (.5f, 0));
        pose.Rotate(Joint.Root, y: 1.5f * Curves.SineWave(t, 7) * amount, z: 1.8f * Curves.SineWave(t, 7, phase: .25f) * amount);
    });

    public static readonly AnimatorController Person = AnimalControllers.Person
        .WithAliases("ToIdle = Idle", "Dancing = isDancing", "Sliding = isSliding", "PlayingGuitar = IsPlayingGuitar")
        .With("Family",
        [
            .. PersonGestures.CreateGesture("StirCooker", KitchenClips.Stirring),
            .. PersonGestures.CreateGesture("WashDishes", KitchenClips.WashingUp),
            .. PersonGestures.CreateGesture("Splash", HouseClips.Splashing),
            .. PersonGestures.CreateGesture("EndCouch", CouchClips.Wobbling),
            .. PersonGestures.CreateGesture("DancePoses", DanceClips.Pointing.Once()),
            .. PersonGestures.CreateGesture("Glitterstep", DanceClips.Flapping.Once()),
            .. PersonGestures.CreateGesture("GrabGuitar", HouseClips.HoldingGuitar with { Loops = false, Length = .2f }),
            WhenJumping("StandardCouch", CouchClips.Jumping),
            WhenJumping("AlternateCouch", CouchClips.StarJump),
            WhenJumping("SpinCouch", CouchClips.SpinJump),
            WhenJumping("BackflipCouch", CouchClips.Backflip),
            WhenJumping("RockingHorseBackflip", CouchClips.HorseBackflip) with { HoldSeconds = 0 },
            WhenTriggered("ClickRocking", RockingClips.Forward, condition: "RockingHorse") with { ExitCondition = "!RockingHorse" },
            WhenTriggered("Happy", KitchenClips.CreateHappyAtTable(side: -1), condition: "isSitting, flipSittingAnimations", name: "Happy"),
            WhenTriggered("Happy", KitchenClips.CreateHappyAtTable(side: 1), condition: "isSitting", name: "Happy"),
            WhenTriggered("WakeUp", BedtimeClips.LyingWakingUp),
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
        ]);

    /// <summary>Animator controller for characters in the kitchen, who look hungry while idle.</summary>
    public static readonly AnimatorController Hungry =
        Person.WithClips("Hungry", static state => state.Clip == FigureClips.Idling ? KitchenClips.Peckish : null);

    public static readonly AnimatorController Dog = AnimalControllers.Animal
        .WithAliases("Bark = Call", "Impatient1 = Beg", "Impatient2 = Tap", "Scared = isScared")
        .With(new AnimatorLayer("Tail", WhenTriggered("TailSwish", HouseClips.TailSwish)) { IsAdditive = true });

    /// <summary>Animator controller for a jet of water, which is visible while the parameter "IsFlowing" is true.</summary>
    public static readonly AnimatorController Jet =
        new("Jet", new AnimatorLayer("All", While("IsFlowing", flowing), Else(ObjectClips.Gone)))
    {
        Bools = ["IsFlowing"],
    };

    /// <summary>
    /// Animator controller for furniture, which shakes on the trigger "Rattle". It only animates the rotation, because a scale animation
    /// would distort objects that are taken out of the furniture at the same time.
    /// </summary>
    public static readonly AnimatorController Furniture = new("Furniture",
        new AnimatorLayer("All", WhenTriggered("Rattle", rattling) with { BlendSeconds = .03f }, Else(ObjectClips.Resting)))
    {
        Triggers = ["Rattle"],
    };

    static AnimatorState WhenJumping(string trigger, Clip clip) =>
        WhenTriggered(trigger, clip, name: trigger) with { BlendSeconds = .05f, HoldSeconds = .15f };

    /// <summary>
    /// Starts an animation of a character, even if the character is just returning to its idle animation. If the animation cannot start
    /// within .2 seconds, it is skipped.
    /// </summary>
    public static void StartNow(this AbstractCharacter figure, string trigger)
    {
        figure.animator.ResetTrigger("Idle");
        figure.SetTriggerBriefly(trigger, resetAfter: .2f);
    }
}
