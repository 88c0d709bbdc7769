using static Mobbi.CreativeBuilding.Packs.SeasideModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with sea animals and boats, on a beach.</summary>
static class SeasidePages
{
    public static Book Book => new("gulls", "ambience_beach", new(Goldfish, Characters.Fisher, "pelican", static () =>
        [
            new(Toy.RowingBoat(), -10.5f, 6, "wood_knock", Yaw: 60), new(Toy.Shell(), 8.5f, .6f, "chimes", Size: 1.3f),
            new(Toy.Bucket(), 9.6f, 4, "bucket"),
        ]), new(Crab, Characters.Lifeguard, "turtle", static () =>
        [
            new(Toy.BeachHut(), 11, 8, "door_knock", Yaw: -15), new(Toy.Starfish(), -8.4f, .6f, "star_ping", Size: 1.3f),
            new(Toy.Surfboard(), -9.6f, 5, "water_splash"),
        ]), new(Sailboat, Characters.Sailor, "seagull", static () =>
        [
            new(Toy.SailingBoat(), -12.5f, 16.5f, "boat_bell", Size: .8f, Yaw: 80, Up: .6f), new(Toy.Anchor(), 9, 3, "bell", Size: 1.4f),
            new(Toy.SeaShell(), -8.4f, .6f, "chimes", Size: 1.4f),
        ]), new(Whale, Characters.Diver, "seal", static () =>
        [
            new(Toy.Palm(), 10.5f, 6, "palm_rustle"), new(Toy.RubberRing(), -9, 2, "squeak"),
            new(Toy.SeaShell(kind: 1), 8.4f, .6f, "chimes", Size: 1.4f),
        ]), new(Lighthouse, Characters.Captain, "seagull", static () =>
        [
            new(Toy.Ship(), 12, 16.5f, "ship_horn", Size: .6f, Yaw: -80, Up: .5f), new(Toy.Boulder(), -10, 6, "stone_knock"),
            new(Toy.TreasureChest(), 8.8f, 1, "treasurechest"),
        ]))
    {
        Backdrop = new LandBackdrop(Pattern.Sand(), Skyline.Sea()) { Width = Book.Width, BackZ = 11 },
        Lighting = LightingPresets.Beach,
        BoardColour = Palette.Sky,
        DrawFront = BasePlates.AddSea,
        CreatePerch = static () => Toy.Stone(), PerchSound = "stone_knock",
    };
}
