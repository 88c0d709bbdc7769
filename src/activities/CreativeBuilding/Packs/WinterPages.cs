using static Mobbi.CreativeBuilding.Packs.WinterModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of winter things, set in snowy mountains.</summary>
static class WinterPages
{
    public static Book Book => new("mittens", Ambience: "ambience_winter", CocoaPage, PenguinPage, SnowmanPage, FirPage, CabinPage)
    {
        Backdrop = new LandBackdrop(Pattern.Snow(), Skyline.Mountains(new(0x88A4E0), new(0x7088D0))) { Width = Book.Width },
        Lighting = LightingPresets.Snow,
        Weather = Weather.Snow,
        BasePlateColour = PackColours.Azure,
        DrawFront = WaterFronts.AddDrips,
    };

    static Page CocoaPage => new(Cocoa, Characters.Winter, Animal: "robin", static () =>
    [
        new(Toy.SnowFir(), X: -10, Z: 8, Sound: "snow", Scale: 1.2f),
        new(Toy.Sledge(), X: 9, Z: 3, Sound: "slide", Yaw: 70),
    ]);

    static Page PenguinPage => new(Penguin, Characters.IceSkater, Animal: "penguin chick", static () =>
    [
        new(Toy.SnowTree(), X: 10, Z: 8, Sound: "snow", Scale: 1.2f),
        new(Toy.SnowMound(), X: -10, Z: 6, Sound: "snow"),
        new(Toy.IceSkate(), X: -8.4f, Z: .6f, Sound: "skating", Scale: 1.3f),
    ]);

    static Page SnowmanPage => new(Snowman, Characters.WinterChild, Animal: "rabbit", static () =>
    [
        new(Toy.SnowFir(), X: 10, Z: 8, Sound: "snow", Scale: 1.3f),
        new(Toy.BirdTable(), X: -9, Z: 4, Sound: "birds_chirp"),
    ]);

    static Page FirPage => new(Fir, Characters.Skier, Animal: "fox", static () =>
    [
        new(Toy.Snowman(), X: -9.6f, Z: 5, Sound: "giggle"),
        new(Toy.SnowFir(), X: 11, Z: 10, Sound: "snow"),
        new(Toy.Lantern(), X: 8.4f, Z: .6f, Sound: "ding", Scale: 1.3f),
    ]);

    static Page CabinPage => new(Cabin, Characters.Grandmother, Animal: "squirrel", static () =>
    [
        new(Toy.SnowFir(), X: -10.5f, Z: 9, Sound: "snow", Scale: 1.3f),
        new(Toy.SnowTree(), X: 10.5f, Z: 9, Sound: "snow"),
        new(Toy.Log(), X: 8.8f, Z: 1, Sound: "wood_knock"),
    ]);
}
