using static Mobbi.CreativeBuilding.Packs.AnimalModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of animals, set in a farmyard at dawn.</summary>
static class AnimalPages
{
    public static Book Book => new("paws", Ambience: "ambience_farm", CatPage, PigPage, DogPage, SheepPage, CowPage)
    {
        Backdrop = new LandBackdrop(Pattern.Strewn(new(0xDCB070), new(0xFFE490)),
            Skyline.Hills(new(0x98C068), new(0x80B8A0))) { Width = Book.Width },
        Lighting = LightingPresets.Dawn.Mix(LightingPresets.Day, .45f),
    };

    static Page CatPage => new(Cat, Characters.Grandmother, Animal: "mouse", static () =>
    [
        new(Toy.House(), X: -12, Z: 11, Sound: "door_knock", Yaw: 15),
        new(Toy.AppleTree(), X: 10, Z: 8, Sound: "leaves_rustle"),
        new(Toy.MilkBottle(), X: 8.4f, Z: 1, Sound: "pop", Scale: 1.3f),
    ]);

    static Page PigPage => new(Pig, Characters.Farmer, Animal: "piglet", static () =>
    [
        new(Toy.Windmill(), X: 11, Z: 13, Sound: "windmill_creak", Yaw: -20),
        new(Toy.Fence(), X: -11, Z: 5, Sound: "fence_knock"),
        new(Toy.FruitCrate(), X: -8.6f, Z: 1, Sound: "wood_knock"),
    ]);

    static Page DogPage => new(Dog, Characters.Ravi, Animal: "puppy", static () =>
    [
        new(Toy.Tractor(), X: -11.5f, Z: 9, Sound: "tractor_horn", Yaw: 130),
        new(Toy.Poplar(), X: 10, Z: 9, Sound: "leaves_rustle"),
        new(Toy.PetFood(), X: 8.4f, Z: .5f, Sound: "munch", Scale: 1.3f),
    ]);

    static Page SheepPage => new(Sheep, Characters.Noor, Animal: "lamb", static () =>
    [
        new(Toy.Tree(), X: -10, Z: 9, Sound: "leaves_rustle", Scale: 1.2f),
        new(Toy.Gate(), X: 8, Z: 6, Sound: "gate_creak"),
        new(Toy.Animal("hen"), X: -8.6f, Z: 1, Sound: "chicken_cluck", Yaw: 150),
    ]);

    static Page CowPage => new(Cow, Characters.Gardener, Animal: "calf", static () =>
    [
        new(Toy.Barn(), X: 13, Z: 12, Sound: "rooster_crow", Yaw: -18),
        new(Toy.HayRoll(), X: -9.5f, Z: 5, Sound: "hay_rustle", Yaw: 30),
        new(Toy.Bucket(), X: -8.4f, Z: .5f, Sound: "bucket"),
    ]);
}
