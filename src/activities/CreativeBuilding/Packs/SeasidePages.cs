using static Mobbi.CreativeBuilding.Packs.SeasideModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of sea animals and boats, set on a beach.</summary>
static class SeasidePages
{
    public static Book Book => new("gulls", Ambience: "ambience_beach", GoldfishPage, CrabPage, SailboatPage, WhalePage, LighthousePage)
    {
        Backdrop = new LandBackdrop(Pattern.Sand(), Skyline.Sea()) { Width = Book.Width, BackZ = 11 },
        Lighting = LightingPresets.Beach,
        BasePlateColour = Palette.Sky,
        DrawFront = WaterFronts.AddSea,
        CreatePerch = static () => Toy.Stone(), PerchSound = "stone_knock",
    };

    static Page GoldfishPage => new(Goldfish, Characters.Fisher, Animal: "pelican", static () =>
    [
        new(Toy.RowingBoat(), X: -10.5f, Z: 6, Sound: "wood_knock", Yaw: 60),
        new(Toy.Shell(), X: 8.5f, Z: .6f, Sound: "chimes", Scale: 1.3f),
        new(Toy.Bucket(), X: 9.6f, Z: 4, Sound: "bucket"),
    ]);

    static Page CrabPage => new(Crab, Characters.Lifeguard, Animal: "turtle", static () =>
    [
        new(Toy.BeachHut(), X: 11, Z: 8, Sound: "door_knock", Yaw: -15),
        new(Toy.Starfish(), X: -8.4f, Z: .6f, Sound: "star_ping", Scale: 1.3f),
        new(Toy.Surfboard(), X: -9.6f, Z: 5, Sound: "water_splash"),
    ]);

    static Page SailboatPage => new(Sailboat, Characters.Sailor, Animal: "seagull", static () =>
    [
        new(Toy.SailingBoat(), X: -12.5f, Z: 16.5f, Sound: "boat_bell", Scale: .8f, Yaw: 80, Up: .6f),
        new(Toy.Anchor(), X: 9, Z: 3, Sound: "bell", Scale: 1.4f),
        new(Toy.SeaShell(), X: -8.4f, Z: .6f, Sound: "chimes", Scale: 1.4f),
    ]);

    static Page WhalePage => new(Whale, Characters.Diver, Animal: "seal", static () =>
    [
        new(Toy.Palm(), X: 10.5f, Z: 6, Sound: "palm_rustle"),
        new(Toy.RubberRing(), X: -9, Z: 2, Sound: "squeak"),
        new(Toy.SeaShell(ShellKind.Pointed), X: 8.4f, Z: .6f, Sound: "chimes", Scale: 1.4f),
    ]);

    static Page LighthousePage => new(Lighthouse, Characters.Captain, Animal: "seagull", static () =>
    [
        new(Toy.Ship(), X: 12, Z: 16.5f, Sound: "ship_horn", Scale: .6f, Yaw: -80, Up: .5f),
        new(Toy.Boulder(), X: -10, Z: 6, Sound: "stone_knock"),
        new(Toy.TreasureChest(), X: 8.8f, Z: 1, Sound: "treasurechest"),
    ]);
}
