using static Mobbi.CreativeBuilding.Packs.BathModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of bath toys, set in a tiled bathroom.</summary>
static class BathPages
{
    public static Book Book => new("suds", Ambience: "ambience_house", RubberDuckPage, FrogPage, SubmarinePage, OctopusPage, BathtubPage)
    {
        Backdrop = new RoomBackdrop(Pattern.Tiles(new(0xB8D8E8)), Pattern.Waves(new(0x9CDCE8), new(0x88D0E4)))
        {
            Width = Book.Width,
            LowerPattern = Pattern.Tiles(new(0x50B4CC), new(0x80D0DC)),
            Windows = Book.GetWindowsBetweenPages(new(0, Width: 2.6f, Height: 2.6f, SillHeight: 5.6f)),
        },
        Lighting = LightingPresets.RoomByDay,
        Weather = Weather.Specks,
        BasePlateColour = PackColours.Azure,
        DrawFront = WaterFronts.AddSuds,
        CreatePerch = static () => Toy.Stool(Palette.Honey, Palette.Milk),
    };

    static Page RubberDuckPage => new(RubberDuck, Characters.Bather, Animal: "duckling", static () =>
    [
        new(Toy.Bath(), X: -11, Z: 5.5f, Sound: "water_splash"),
        new(Toy.Towels(), X: 9, Z: 3, Sound: "towel", Scale: 1.4f),
        new(Toy.Soap(), X: 8.3f, Z: .4f, Sound: "bubble_pop", Scale: 1.4f),
    ]);

    static Page FrogPage => new(Frog, Characters.PoolChild, Animal: "turtle", static () =>
    [
        new(Toy.WashBasin(), X: 9.6f, Z: 6.6f, Sound: "drip"),
        new(Toy.Shampoo(), X: -10.2f, Z: 3, Sound: "squeeze", Scale: 1.8f),
        new(Toy.Sponge(), X: -8.3f, Z: .4f, Sound: "squeak", Scale: 1.4f),
    ]);

    static Page SubmarinePage => new(Submarine, Characters.Diver, Animal: "seal", static () =>
    [
        new(Toy.Shower(), X: -10.4f, Z: 6, Sound: "shower"),
        new(Toy.ToothMug(), X: 9, Z: 3, Sound: "toothbrush", Scale: 1.8f),
        new(Toy.Foam(), X: 8.3f, Z: .4f, Sound: "bubble_pop", Scale: 1.3f),
    ]);

    static Page OctopusPage => new(Octopus, Characters.Swimmer, Animal: "crab", static () =>
    [
        new(Toy.Toilet(), X: 11, Z: 6.2f, Sound: "flush"),
        new(Toy.LaundryBasket(), X: -9.6f, Z: 4, Sound: "cloth"),
        new(Toy.ToiletPaper(), X: 8.3f, Z: .4f, Sound: "paper_rustle", Scale: 1.3f),
    ]);

    static Page BathtubPage => new(Bathtub, Characters.SleepyChild, Animal: "pug", static () =>
    [
        new(Toy.WashingMachine(), X: -9.8f, Z: 6.4f, Sound: "washing"),
        new(Toy.SoapBottle(), X: 9, Z: 3, Sound: "bubble_pop", Scale: 1.8f),
        new(Toy.RubberDuck(), X: 8.3f, Z: .4f, Sound: "rubber_duck_squeak", Scale: 1.4f, Yaw: -60),
    ]);
}
