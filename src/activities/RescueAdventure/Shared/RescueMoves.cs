using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.AnimalMoves;

namespace Mobbi.RescueAdventure;

/// <summary>Animator controllers for the characters and vehicles of the play set about the emergency services.</summary>
static class RescueMoves
{
    public static readonly AnimatorController Dog = AnimalMoves.Animal
        .WithAliases("TailChase = Spin", "ShakeOffWater = Shake")
        .With("Rescue dog",
            On("Pee", RescueClips.Peeing, called: "Pee"),
            On("Bark", AnimalClips.Calling, called: "Bark"),
            On("DoorHit", AnimalTricks.Startled, called: "DoorHit"),
            While("isHitByWater, !isInAir", RescueClips.SoakedDog))
        .With(new AnimatorLayer("Tail", On("TailSwish", RescueClips.SwishingTail)) { IsAdditive = true });

    /// <summary>
    /// Animator controller of the firemen. The last layer raises the arms with the hose to the lift in the parameter "armLift".
    /// </summary>
    public static readonly AnimatorController Fireman = AnimalMoves.Person
        .WithAliases("ShakeOffWater = Shake")
        .With("Fireman",
            // Waves with the left hand, because the right hand holds the nozzle.
            On("Wave", FigureClips.WavingLeft, "walkSpeed < .3", called: "Wave"),
            On("WaveAside", RescueClips.WavingAside, called: "WaveAside"),
            On("initialStart", RescueClips.PressedBack, called: "SettingOut"),
            On("suddenSpeed", RescueClips.PressedBack),
            On("suddenStop", RescueClips.ThrownForward),
            On("GrabHose", FigureClips.PickingUp, called: "GrabHose"),
            While("isHitByWater, !isInAir | hit", RescueClips.Soaked))
        .With(new AnimatorLayer("Spraying arms", Else(RescueClips.Spraying) with { TimeParameter = "armLift" })
        {
            Joints = [.. ArmClips.Right, .. ArmClips.Left],
            Weight = 0,
        });

    /// <summary>Index of the layer that raises the arms with the hose.</summary>
    public static readonly int SprayingArms = Fireman.Layers.Count - 1;

    /// <summary>Animator controller of small drivers, who sit at the wheel.</summary>
    public static readonly AnimatorController Driver = FigureMoves.Figure.With("Fire engine's driver",
        On("Angry", FeelingClips.Hailing.Seated(), called: "Angry"));

    public static readonly AnimatorController Rider = AnimalMoves.Person.With("Motorcyclist",
        On("Epic", FeelingClips.Cheering.Seated(), called: "Epic"));

    public static readonly AnimatorController Bike = ThingMoves.Looping(RideClips.Parked).With("Police bike",
        On("Wheelie", RescueClips.Wheelie),
        While("currentSpeed > .05", RideClips.Chugging));

    /// <summary>
    /// Animator controller of the police officer at the pedestrian crossing. The last layer raises the left arm with the sign to the lift
    /// in the parameter "signLift".
    /// </summary>
    public static readonly AnimatorController PoliceMan = AnimalMoves.Person.With(ArmClips.LeftArm("signLift"));

    /// <summary>Index of the layer that raises the arm with the sign.</summary>
    public static readonly int SignArm = PoliceMan.Layers.Count - 1;

    public static readonly AnimatorController Pedestrian = AnimalMoves.Person.With("Pedestrian",
    [
        .. Gesture("Impatient2", FeelingClips.Stamping),
        .. Gesture("AttractAttention1", FeelingClips.Encouraging),
        .. Gesture("AttractAttention2", FeelingClips.Hailing),
    ]);

    public static readonly AnimatorController PedestrianAnimal = AnimalMoves.Animal.With("Animal that crosses",
        On("Impatient1", AnimalTricks.Yawning, called: "Impatient1"),
        On("Impatient2", AnimalTricks.Moping, called: "Impatient2"),
        On("AttractAttention1", AnimalTricks.Begging, called: "AttractAttention1"));

    /// <summary>Animator controller of the kid in the cat rescue.</summary>
    public static readonly AnimatorController Kid = AnimalMoves.Person.With("Kid with a cat",
    [
        .. Gesture("Worried", RescueClips.Worrying),
        .. Gesture("HappyJump", FeelingClips.Cheering),
        .. Gesture("NegativeReact", FeelingClips.Shrugging),
        While("isHugging", RescueClips.Hugging) with { BlendSeconds = .25f },
    ]);

    /// <summary>Animator controller of the robber and the officer in the yard.</summary>
    public static readonly AnimatorController YardRunner = AnimalMoves.Person.With("Robber and officer",
    [
        On("Bumped", RescueClips.ThrownAway, called: "Bumped") with { BlendSeconds = .05f },
        .. Gesture("Provoke", RescueClips.Provoking),
        .. Gesture("Threaten", RescueClips.Threatening),
        .. Gesture("RattleJailDoor", RescueClips.RattlingBars),
        .. Gesture("CatchDonut", RescueClips.CatchingDonut),
        .. Gesture("EatDonut", FigureClips.Eating),
        .. Gesture("ThrowAwayDonut", RescueClips.ThrowingUp),
    ]);

    public static readonly AnimatorController PoliceDog = Dog.WithAliases("NegativeReact = Sad");

    public static readonly AnimatorController PoliceCar = ThingMoves.Looping(RideClips.Parked).With("Police car",
        While("currentSpeed > .05", RideClips.Chugging));

    /// <summary>Animator controller of the sleeping driver in the police car.</summary>
    public static readonly AnimatorController Sleeper = FigureMoves.Figure.With("Driver who sleeps",
        While("Sleeping", BedtimeClips.Sleeping, called: "SleepingSitting") with { BlendSeconds = .3f });
}
