using static Mobbi.CreativeBuilding.Packs.BooModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of ghosts and other Halloween characters, set in a forest at night.</summary>
static class BooPages
{
    public static Book Book => new("tiptoe", Ambience: "ambience_night", GhostPage, PumpkinPage, BatPage, OwlPage, HauntedHousePage)
    {
        Backdrop = new LandBackdrop(Pattern.Strewn(new(0x605088), Palette.Carrot),
            Skyline.Firs(new(0x383868), new(0x484080))) { Width = Book.Width },
        Lighting = BookLighting.CreateMoonlit(LightingPresets.Night),
        Weather = Weather.Fireflies,
        BasePlateColour = Palette.Leaf,
        DrawFront = BasePlates.AddCaves,
        HasFallingStars = true,
    };

    static Page GhostPage => new(Ghost, Characters.Wizard, Animal: "black cat", static () =>
    [
        Prop.CreateInSky(Toy.Moon(), x: -13, up: 6.5f, sound: "moon_lullaby", size: 1.2f),
        new(Toy.BareTree(), X: 10, Z: 7, Sound: "creak", Scale: 1.2f),
        new(Toy.PumpkinLantern(), X: -8.6f, Z: 1, Sound: "giggle"),
    ]) { Companion = LittleGhost };

    static Page PumpkinPage => new(Pumpkin, Characters.CatChild, Animal: "ghost", static () =>
    [
        new(Toy.BareTree(), X: -10, Z: 7, Sound: "creak", Scale: 1.3f),
        new(Toy.Broom(), X: 9, Z: 3, Sound: "swish", Scale: 1.2f),
        new(Toy.PumpkinPlant(), X: 8.6f, Z: .6f, Sound: "pumpkin_boing"),
    ]);

    static Page BatPage => new(Bat, Characters.Magician, Animal: "spider", static () =>
    [
        Prop.CreateInSky(Toy.Moon(), x: 12, up: 5.5f, sound: "moon_lullaby", size: 1.2f),
        new(Toy.Gate(), X: -11, Z: 6, Sound: "gate_creak"),
        new(Toy.Lantern(), X: -8.4f, Z: .6f, Sound: "ding", Scale: 1.4f),
    ]);

    static Page OwlPage => new(Owl, Characters.Pirate, Animal: "mouse", static () =>
    [
        new(Toy.BareTree(), X: 10, Z: 7, Sound: "creak", Scale: 1.3f),
        new(Toy.Mushroom(Palette.Plum), X: -9, Z: 3, Sound: "mushroom_boing", Scale: 1.7f),
        new(Toy.PumpkinLantern(), X: 8.6f, Z: .6f, Sound: "giggle"),
    ]);

    static Page HauntedHousePage => new(HauntedHouse, Characters.DinosaurChild, Animal: "ghost", static () =>
    [
        Prop.CreateInSky(Toy.Moon(), x: -13, up: 8, sound: "moon_lullaby", size: 1.2f),
        new(Toy.LampPost(), X: 9.4f, Z: 4, Sound: "ding"),
        new(Toy.PumpkinLantern(), X: -8.6f, Z: 1, Sound: "giggle", Scale: 1.2f),
    ]);
}
