using static Mobbi.CreativeBuilding.Packs.NorthPoleModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of North Pole animals and characters, set under the northern lights.</summary>
static class NorthPolePages
{
    public static Book Book =>
        new("aurora", Ambience: "ambience_antarctica_ambient", SealPage, IglooPage, PolarBearPage, ReindeerPage, FatherChristmasPage)
    {
        Backdrop = new LandBackdrop(Pattern.Snow(new(0xA8C0E8)), Skyline.Mountains(new(0x5870B8), new(0x405098)) with { Height = .5f })
        {
            Width = Book.Width,
        },
        Lighting = BookLighting.CreateMoonlit(LightingPresets.PolarNight),
        BasePlateColour = Palette.Lagoon,
        DrawFront = WaterFronts.AddDrips,
        CreatePerch = static () => Toy.Stone(PackColours.Frost), PerchSound = "stone_knock",
        HasFallingStars = true,
    };

    static Page SealPage => new(Seal, Characters.Explorer, Animal: "seal", static () =>
    [
        new(Toy.Iceberg(), X: -11, Z: 10, Sound: "ice_crack"),
        new(Toy.Lantern(), X: 8.4f, Z: .6f, Sound: "ding", Scale: 1.4f),
    ]);

    static Page IglooPage => new(Igloo, Characters.Winter, Animal: "wolf", static () =>
    [
        new(Toy.Animal("walrus"), X: 9.2f, Z: 2.4f, Sound: "seal_bark", Yaw: 220),
        new(Toy.Sledge(), X: -9, Z: 3, Sound: "slide", Yaw: 70),
    ]);

    static Page PolarBearPage => new(PolarBear, Characters.Scientist, Animal: "polar bear cub", static () =>
    [
        new(Toy.Iceberg(size: 1.2f), X: 11.5f, Z: 11, Sound: "ice_crack"),
        new(Toy.Flag(Palette.Carrot, Palette.Honey, Palette.Carrot), X: -9, Z: 3, Sound: "flag_flutter"),
    ]);

    static Page ReindeerPage => new(Reindeer, Characters.Elf, Animal: "rabbit", static () =>
    [
        new(Toy.SnowFir(), X: -10, Z: 7, Sound: "snow", Scale: 1.2f),
        new(Toy.CandyCane(), X: 9, Z: 3, Sound: "jingles", Scale: 2.4f),
    ]);

    static Page FatherChristmasPage => new(FatherChristmas, Characters.Elf, Animal: "reindeer", static () =>
    [
        new(Toy.FestiveTree(), X: -10, Z: 6, Sound: "jingles"),
        new(Toy.Present(), X: 9, Z: 3, Sound: "paper_rustle", Scale: 1.8f),
        new(Toy.Present(Palette.Ocean), X: -8.4f, Z: .6f, Sound: "paper_rustle"),
    ]);
}
