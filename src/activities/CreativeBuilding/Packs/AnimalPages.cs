using static Mobbi.CreativeBuilding.Packs.AnimalModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with animals, in a farmyard at dawn.</summary>
static class AnimalPages
{
    public static Book Book => new("paws", "ambience_farm", new(Cat, Characters.Grandmother, "mouse", static () =>
        [
            new(Toy.House(), -12, 11, "door_knock", Yaw: 15), new(Toy.AppleTree(), 10, 8, "leaves_rustle"),
            new(Toy.MilkBottle(), 8.4f, 1, "pop", Size: 1.3f),
        ]), new(Pig, Characters.Farmer, "piglet", static () =>
        [
            new(Toy.Windmill(), 11, 13, "windmill_creak", Yaw: -20), new(Toy.Fence(), -11, 5, "fence_knock"),
            new(Toy.FruitCrate(), -8.6f, 1, "wood_knock"),
        ]), new(Dog, Characters.Ravi, "puppy", static () =>
        [
            new(Toy.Tractor(), -11.5f, 9, "tractor_horn", Yaw: 130), new(Toy.Poplar(), 10, 9, "leaves_rustle"),
            new(Toy.PetFood(), 8.4f, .5f, "munch", Size: 1.3f),
        ]), new(Sheep, Characters.Noor, "lamb", static () =>
        [
            new(Toy.Tree(), -10, 9, "leaves_rustle", Size: 1.2f), new(Toy.Gate(), 8, 6, "gate_creak"),
            new(Toy.Animal("hen"), -8.6f, 1, "chicken_cluck", Yaw: 150),
        ]), new(Cow, Characters.Gardener, "calf", static () =>
        [
            new(Toy.Barn(), 13, 12, "rooster_crow", Yaw: -18), new(Toy.HayRoll(), -9.5f, 5, "hay_rustle", Yaw: 30),
            new(Toy.Bucket(), -8.4f, .5f, "bucket"),
        ]))
    {
        Backdrop = new LandBackdrop(Pattern.Strewn(new(0xDCB070), new(0xFFE490)),
            Skyline.Hills(new(0x98C068), new(0x80B8A0))) { Width = Book.Width },
        Lighting = LightingPresets.Dawn.Mix(LightingPresets.Day, .45f),
    };
}
