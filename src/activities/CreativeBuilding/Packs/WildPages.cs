using static Mobbi.CreativeBuilding.Packs.WildModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with wild animals, in the savannah in the evening sun.</summary>
static class WildPages
{
    public static Book Book => new("safari", "ambience_desert", new(Monkey, Characters.Explorer, "toucan", static () =>
        [
            new(Toy.JungleTree(), -11, 9, "leaves_rustle"), new(Toy.BroadLeaf(), 9.5f, 3, "leaves_rustle", Size: 1.2f),
            new(Toy.Banana(), -8.4f, .6f, "banana", Size: 1.5f),
        ]), new(Lion, Characters.Ranger, "lion cub", static () =>
        [
            new(Toy.Boulder(), 10, 7, "stone_knock", Size: 1.3f), new(Toy.Grass(Palette.Straw), -9, 2, "grass", Size: 1.8f),
        ]), new(Zebra, Characters.Photographer, "meerkat", static () =>
        [
            new(Toy.Animal("ostrich"), -12.6f, 9, "ostrich", Yaw: 120), new(Toy.Bush(), 10, 6, "leaves_rustle"),
        ]), new(Elephant, Characters.Kito, "baby elephant", static () =>
        [
            new(Toy.Animal("hippo"), 11, 9, "hippo", Yaw: 230), new(Toy.Palm(), -10.5f, 7, "palm_rustle"),
        ]), new(Giraffe, Characters.Vet, "monkey", static () =>
        [
            new(Toy.Tree(), -10, 8, "leaves_rustle", Size: 1.4f), new(Toy.Animal("rhino"), 11, 10, "stomp", Yaw: 240),
            new(Toy.Grass(Palette.Straw), 8.6f, 1, "grass", Size: 1.8f),
        ]))
    {
        Backdrop = new LandBackdrop(Pattern.Grass(new(0xD8BC60), Palette.Straw),
            Skyline.Mesas(new(0xC87860), new(0xB87890)) with { Height = .6f })
        {
            Width = Book.Width,
        },
        Lighting = LightingPresets.Golden,
        BoardColour = Palette.Leaf,
        DrawFront = BasePlates.AddZigzag,
    };
}
