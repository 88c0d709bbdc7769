using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.AnimalControllers;

namespace Mobbi.RescueAdventure;

/// <summary>Animator controllers for the characters and vehicles in the emergency services play set.</summary>
static class RescueAnimators
{
    /// <summary>Animator condition for a character who is being hit by water and is not in mid-air.</summary>
    const string IsSoakedOnGround = "isHitByWater, !isInAir";

    public static readonly AnimatorController Dog = AnimalControllers.Animal
        .WithAliases("TailChase = Spin", "ShakeOffWater = Shake")
        .With("Rescue dog",
            WhenTriggered("Pee", DogClips.Peeing, name: "Pee"),
            WhenTriggered("Bark", AnimalClips.Calling, name: "Bark"),
            WhenTriggered("DoorHit", AnimalMoodClips.Startled, name: "DoorHit"),
            While(IsSoakedOnGround, WaterClips.SoakedDog))
        .With(new AnimatorLayer("Tail", WhenTriggered("TailSwish", DogClips.SwishingTail)) { IsAdditive = true });

    /// <summary>
    /// Animator controller of the firemen. Its last layer raises the arms with the hose, controlled by the parameter "armLift".
    /// </summary>
    public static readonly AnimatorController Fireman = AnimalControllers.Person
        .WithAliases("ShakeOffWater = Shake")
        .With("Fireman",
            // The fireman waves with the left hand, because the right hand holds the nozzle.
            WhenTriggered("Wave", WavingClips.WavingLeft, condition: "walkSpeed < .3", name: "Wave"),
            WhenTriggered("WaveAside", TruckClips.WavingAside, name: "WaveAside"),
            WhenTriggered("initialStart", TruckClips.PressedBack, name: "SettingOut"),
            WhenTriggered("suddenSpeed", TruckClips.PressedBack),
            WhenTriggered("suddenStop", TruckClips.ThrownForward),
            WhenTriggered("GrabHose", FigureHandClips.PickingUp, name: "GrabHose"),
            While(IsSoakedOnGround + " | hit", WaterClips.Soaked))
        .With(new AnimatorLayer("Spraying arms", Else(WaterClips.Spraying) with { TimeParameter = "armLift" })
        {
            Joints = [.. ArmClips.Right, .. ArmClips.Left],
            Weight = 0,
        });

    /// <summary>Index of the animator layer that raises a fireman's arms with the hose.</summary>
    public static readonly int SprayingArmsLayer = Fireman.Layers.Count - 1;

    /// <summary>Animator controller of the figures who drive vehicles.</summary>
    public static readonly AnimatorController Driver = FigureControllers.Figure.With("Fire engine's driver",
        WhenTriggered("Angry", ImpatienceClips.Hailing.Seated(), name: "Angry"));

    public static readonly AnimatorController Rider = AnimalControllers.Person.With("Motorcyclist",
        WhenTriggered("Epic", FeelingClips.Cheering.Seated(), name: "Epic"));

    public static readonly AnimatorController Bike = ObjectControllers.GetLoopController(RideClips.Still).With("Police bike",
        WhenTriggered("Wheelie", TruckClips.Wheelie),
        While("currentSpeed > .05", RideClips.Chugging));

    /// <summary>
    /// Animator controller of the police officer at the pedestrian crossing. Its last layer raises the left arm with the sign, controlled
    /// by the parameter "signLift".
    /// </summary>
    public static readonly AnimatorController PoliceMan = AnimalControllers.Person.With(ArmClips.CreateLeftArmLayer("signLift"));

    /// <summary>Index of the animator layer that raises the police officer's arm with the stop sign.</summary>
    public static readonly int SignArmLayer = PoliceMan.Layers.Count - 1;

    public static readonly AnimatorController Pedestrian = AnimalControllers.Person.With("Pedestrian",
    [
        .. PersonGestures.CreateGesture("Impatient2", ImpatienceClips.Stamping),
        .. PersonGestures.CreateGesture("AttractAttention1", FeelingClips.Encouraging),
        .. PersonGestures.CreateGesture("AttractAttention2", ImpatienceClips.Hailing),
    ]);

    public static readonly AnimatorController PedestrianAnimal = AnimalControllers.Animal.With("Animal that crosses",
        WhenTriggered("Impatient1", AnimalMoodClips.Yawning, name: "Impatient1"),
        WhenTriggered("Impatient2", AnimalMoodClips.Moping, name: "Impatient2"),
        WhenTriggered("AttractAttention1", AnimalTricks.Begging, name: "AttractAttention1"));

    /// <summary>Animator controller of the kid in the cat rescue.</summary>
    public static readonly AnimatorController Kid = AnimalControllers.Person.With("Kid with a cat",
    [
        .. PersonGestures.CreateGesture("Worried", CatRescueClips.Worrying),
        .. PersonGestures.CreateGesture("HappyJump", FeelingClips.Cheering),
        .. PersonGestures.CreateGesture("NegativeReact", RefusalClips.Shrugging),
        While("isHugging", CatRescueClips.Hugging) with { BlendSeconds = .25f },
    ]);

    /// <summary>Animator controller of the robber and the police officer in the police station's yard.</summary>
    public static readonly AnimatorController YardRunner = AnimalControllers.Person.With("Robber and officer",
    [
        WhenTriggered("Bumped", YardClips.ThrownAway, name: "Bumped") with { BlendSeconds = .05f },
        .. PersonGestures.CreateGesture("Provoke", YardClips.Provoking),
        .. PersonGestures.CreateGesture("Threaten", YardClips.Threatening),
        .. PersonGestures.CreateGesture("RattleJailDoor", YardClips.RattlingBars),
        .. PersonGestures.CreateGesture("CatchDonut", YardClips.CatchingDonut),
        .. PersonGestures.CreateGesture("EatDonut", FigureHandClips.Eating),
        .. PersonGestures.CreateGesture("ThrowAwayDonut", YardClips.ThrowingUp),
    ]);

    public static readonly AnimatorController PoliceDog = Dog.WithAliases("NegativeReact = Sad");

    public static readonly AnimatorController PoliceCar = ObjectControllers.GetLoopController(RideClips.Still)
        .With("Police car", While("currentSpeed > .05", RideClips.Chugging));

    /// <summary>Animator controller of the police car's sleeping driver.</summary>
    public static readonly AnimatorController Sleeper = FigureControllers.Figure.With("Driver who sleeps",
        While("Sleeping", BedtimeClips.Sleeping, name: "SleepingSitting") with { BlendSeconds = .3f });
}
