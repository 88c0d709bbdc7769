using static Mobbi.CreativeBuilding.Packs.WildModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of wild animals, set in the savannah in the evening sun.</summary>
static class WildPages
{
    public static Book Book => new("safari", Ambience: "ambience_desert", MonkeyPage, LionPage, ZebraPage, ElephantPage, GiraffePage)
    {
        Backdrop = new LandBackdrop(Pattern.Grass(new(0xD8BC60), Palette.Straw),
            Skyline.Mesas(new(0xC87860), new(0xB87890)) with { Height = .6f })
        {
            Width = Book.Width,
        },
        Lighting = LightingPresets.Golden,
        BasePlateColour = Palette.Leaf,
        DrawFront = BasePlates.AddZigzag,
    };

    static Page MonkeyPage => new(Monkey, Characters.Explorer, Animal: "toucan", static () =>
    [
        new(Toy.JungleTree(), X: -11, Z: 9, Sound: "leaves_rustle"),
        new(Toy.BroadLeaf(), X: 9.5f, Z: 3, Sound: "leaves_rustle", Scale: 1.2f),
        new(Toy.Banana(), X: -8.4f, Z: .6f, Sound: "banana", Scale: 1.5f),
    ]);

    static Page LionPage => new(Lion, Characters.Ranger, Animal: "lion cub", static () =>
    [
        new(Toy.Boulder(), X: 10, Z: 7, Sound: "stone_knock", Scale: 1.3f),
        new(Toy.Grass(Palette.Straw), X: -9, Z: 2, Sound: "grass", Scale: 1.8f),
    ]);

    static Page ZebraPage => new(Zebra, Characters.Photographer, Animal: "meerkat", static () =>
    [
        new(Toy.Animal("ostrich"), X: -12.6f, Z: 9, Sound: "ostrich", Yaw: 120),
        new(Toy.Bush(), X: 10, Z: 6, Sound: "leaves_rustle"),
    ]);

    static Page ElephantPage => new(Elephant, Characters.Kito, Animal: "baby elephant", static () =>
    [
        new(Toy.Animal("hippo"), X: 11, Z: 9, Sound: "hippo", Yaw: 230),
        new(Toy.Palm(), X: -10.5f, Z: 7, Sound: "palm_rustle"),
    ]);

    static Page GiraffePage => new(Giraffe, Characters.Vet, Animal: "monkey", static () =>
    [
        new(Toy.Tree(), X: -10, Z: 8, Sound: "leaves_rustle", Scale: 1.4f),
        new(Toy.Animal("rhino"), X: 11, Z: 10, Sound: "stomp", Yaw: 240),
        new(Toy.Grass(Palette.Straw), X: 8.6f, Z: 1, Sound: "grass", Scale: 1.8f),
    ]);
}
