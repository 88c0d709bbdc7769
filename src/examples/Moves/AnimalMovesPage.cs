namespace Toybox.Examples;

/// <summary>Gallery page of animal animations, with examples of different body plans.</summary>
sealed class AnimalMovesPage : MovesPage
{
    protected override void ShowClips()
    {
        var dog = Toy.Animal("dog");
        Show(dog, AnimalClips.Idle, yaw: 130);
        Show(dog, AnimalGaits.Walk, yaw: 115);
        Show(dog, AnimalGaits.Gallop, yaw: 115);
        Show(dog, AnimalFlightClips.Hanging, yaw: 125, lift: .8f);
        Show(dog, AnimalFlightClips.Falling, yaw: 125, lift: .8f);
        Show(dog, AnimalFlightClips.Land, yaw: 130);
        Show(dog, AnimalGaits.Hop, yaw: 115);
        Show(dog, AnimalClips.Eating, yaw: 125);
        Show(dog, AnimalClips.Calling, yaw: 130);
        Show(dog, AnimalClips.Dancing, yaw: 125);
        Show(dog, AnimalClips.Cowering, yaw: 130);
        Show(dog, OutingClips.Shaking, yaw: 140);
        Show(dog, AnimalSleepClips.FallingAsleep, yaw: 130);
        Show(dog, AnimalSleepClips.Sleeping, yaw: 130);
        Show(dog, AnimalSleepClips.WakingUp, yaw: 130);
        Show(Toy.Animal("rabbit"), AnimalGaits.Hop, name: "Hop: rabbit", yaw: 115);
        Show(Toy.Animal("horse"), AnimalGaits.Gallop, name: "Gallop: horse", yaw: 118, size: .78f);
        Show(Toy.Animal("crocodile"), AnimalClips.Calling, name: "Calling: crocodile", yaw: 140, size: .82f);
        Show(Toy.Animal("bee"), AnimalFlightClips.Flying, name: "Flying: bee", yaw: 130, lift: 1);
        Show(Toy.Animal("seagull"), AnimalFlightClips.Flying, name: "Flying: seagull", yaw: 150, lift: 1);
        Show(Toy.Animal("penguin"), WalkingClips.Walking, name: "Walking: penguin, a figure's clip", yaw: 130);
        Show(Toy.Animal("monkey"), ReactionClips.Celebrating, name: "Celebrating: monkey, a figure's clip", yaw: 165);
    }
}
