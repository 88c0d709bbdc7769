using static Mobbi.CreativeBuilding.Packs.NorthPoleModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with animals and characters of the North Pole, under polar lights.</summary>
static class NorthPolePages
{
    public static Book Book => new("aurora", "ambience_antarctica_ambient", new(Seal, Characters.Explorer, "seal", static () =>
        [
            new(Toy.Iceberg(), -11, 10, "ice_crack"), new(Toy.Lantern(), 8.4f, .6f, "ding", Size: 1.4f),
        ]), new(Igloo, Characters.Winter, "wolf", static () =>
        [
            new(Toy.Animal("walrus"), 9.2f, 2.4f, "seal_bark", Yaw: 220), new(Toy.Sledge(), -9, 3, "slide", Yaw: 70),
        ]), new(PolarBear, Characters.Scientist, "polar bear cub", static () =>
        [
            new(Toy.Iceberg(size: 1.2f), 11.5f, 11, "ice_crack"),
            new(Toy.Flag(Palette.Carrot, Palette.Honey, Palette.Carrot), -9, 3, "flag_flutter"),
        ]), new(Reindeer, Characters.Elf, "rabbit", static () =>
        [
            new(Toy.SnowFir(), -10, 7, "snow", Size: 1.2f), new(Toy.CandyCane(), 9, 3, "jingles", Size: 2.4f),
        ]), new(FatherChristmas, Characters.Elf, "reindeer", static () =>
        [
            new(Toy.FestiveTree(), -10, 6, "jingles"), new(Toy.Present(), 9, 3, "paper_rustle", Size: 1.8f),
            new(Toy.Present(Palette.Ocean), -8.4f, .6f, "paper_rustle"),
        ]))
    {
        Backdrop = new LandBackdrop(Pattern.Snow(new(0xA8C0E8)), Skyline.Mountains(new(0x5870B8), new(0x405098)) with { Height = .5f })
        {
            Width = Book.Width,
        },
        Lighting = BookLighting.CreateMoonlit(LightingPresets.PolarNight),
        BoardColour = Palette.Lagoon,
        DrawFront = BasePlates.AddDrips,
        CreatePerch = static () => Toy.Stone(Paints.Frost), PerchSound = "stone_knock",
        HasFallingStars = true,
    };
}
