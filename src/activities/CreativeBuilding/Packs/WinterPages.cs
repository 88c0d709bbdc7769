using static Mobbi.CreativeBuilding.Packs.WinterModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with winter things, in snowy mountains.</summary>
static class WinterPages
{
    public static Book Book => new("mittens", "ambience_winter", new(Cocoa, Characters.Winter, "robin", static () =>
        [
            new(Toy.SnowFir(), -10, 8, "snow", Size: 1.2f), new(Toy.Sledge(), 9, 3, "slide", Yaw: 70),
        ]), new(Penguin, Characters.IceSkater, "penguin chick", static () =>
        [
            new(Toy.SnowTree(), 10, 8, "snow", Size: 1.2f), new(Toy.SnowMound(), -10, 6, "snow"),
            new(Toy.IceSkate(), -8.4f, .6f, "skating", Size: 1.3f),
        ]), new(Snowman, Characters.WinterChild, "rabbit", static () =>
        [
            new(Toy.SnowFir(), 10, 8, "snow", Size: 1.3f), new(Toy.BirdTable(), -9, 4, "birds_chirp"),
        ]), new(Fir, Characters.Skier, "fox", static () =>
        [
            new(Toy.Snowman(), -9.6f, 5, "giggle"), new(Toy.SnowFir(), 11, 10, "snow"), new(Toy.Lantern(), 8.4f, .6f, "ding", Size: 1.3f),
        ]), new(Cabin, Characters.Grandmother, "squirrel", static () =>
        [
            new(Toy.SnowFir(), -10.5f, 9, "snow", Size: 1.3f), new(Toy.SnowTree(), 10.5f, 9, "snow"), new(Toy.Log(), 8.8f, 1, "wood_knock"),
        ]))
    {
        Backdrop = new LandBackdrop(Pattern.Snow(), Skyline.Mountains(new(0x88A4E0), new(0x7088D0))) { Width = Book.Width },
        Lighting = LightingPresets.Snow,
        Weather = Weather.Snow,
        BoardColour = Paints.Azure,
        DrawFront = BasePlates.AddDrips,
    };
}
