namespace Toybox.Examples;

/// <summary>Gallery page with animations of animals with different body plans.</summary>
sealed class AnimalMovesPage : MovesPage
{
    protected override void ShowClips()
    {
        var dog = Toy.Animal("dog");
        Show(dog, AnimalClips.Idle, yaw: 130);
        Show(dog, AnimalClips.Walk, yaw: 115);
        Show(dog, AnimalClips.Gallop, yaw: 115);
        Show(dog, AnimalClips.Hanging, yaw: 125, lift: .8f);
        Show(dog, AnimalClips.Falling, yaw: 125, lift: .8f);
        Show(dog, AnimalClips.Land, yaw: 130);
        Show(dog, AnimalClips.Hop, yaw: 115);
        Show(dog, AnimalClips.Eating, yaw: 125);
        Show(dog, AnimalClips.Calling, yaw: 130);
        Show(dog, AnimalClips.Dancing, yaw: 125);
        Show(dog, AnimalClips.Cowering, yaw: 130);
        Show(dog, OutingClips.Shaking, yaw: 140);
        Show(dog, AnimalClips.FallingAsleep, yaw: 130);
        Show(dog, AnimalClips.Sleeping, yaw: 130);
        Show(dog, AnimalClips.WakingUp, yaw: 130);
        Show(Toy.Animal("rabbit"), AnimalClips.Hop, name: "Hop: rabbit", yaw: 115);
        Show(Toy.Animal("horse"), AnimalClips.Gallop, name: "Gallop: horse", yaw: 118, size: .78f);
        Show(Toy.Animal("crocodile"), AnimalClips.Calling, name: "Calling: crocodile", yaw: 140, size: .82f);
        Show(Toy.Animal("bee"), AnimalClips.Flying, name: "Flying: bee", yaw: 130, lift: 1);
        Show(Toy.Animal("seagull"), AnimalClips.Flying, name: "Flying: seagull", yaw: 150, lift: 1);
        Show(Toy.Animal("penguin"), FigureClips.Walking, name: "Walking: penguin, a figure's clip", yaw: 130);
        Show(Toy.Animal("monkey"), FigureClips.Celebrating, name: "Celebrating: monkey, a figure's clip", yaw: 165);
    }
}
