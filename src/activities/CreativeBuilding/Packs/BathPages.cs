using static Mobbi.CreativeBuilding.Packs.BathModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with bath toys, in a tiled bathroom.</summary>
static class BathPages
{
    public static Book Book => new("suds", "ambience_house", new(RubberDuck, Characters.Bather, "duckling", static () =>
        [
            new(Toy.Bath(), -11, 5.5f, "water_splash"), new(Toy.Towels(), 9, 3, "towel", Size: 1.4f),
            new(Toy.Soap(), 8.3f, .4f, "bubble_pop", Size: 1.4f),
        ]), new(Frog, Characters.PoolChild, "turtle", static () =>
        [
            new(Toy.WashBasin(), 9.6f, 6.6f, "drip"), new(Toy.Shampoo(), -10.2f, 3, "squeeze", Size: 1.8f),
            new(Toy.Sponge(), -8.3f, .4f, "squeak", Size: 1.4f),
        ]), new(Submarine, Characters.Diver, "seal", static () =>
        [
            new(Toy.Shower(), -10.4f, 6, "shower"), new(Toy.ToothMug(), 9, 3, "toothbrush", Size: 1.8f),
            new(Toy.Foam(), 8.3f, .4f, "bubble_pop", Size: 1.3f),
        ]), new(Octopus, Characters.Swimmer, "crab", static () =>
        [
            new(Toy.Toilet(), 11, 6.2f, "flush"), new(Toy.LaundryBasket(), -9.6f, 4, "cloth"),
            new(Toy.ToiletPaper(), 8.3f, .4f, "paper_rustle", Size: 1.3f),
        ]), new(Bathtub, Characters.SleepyChild, "pug", static () =>
        [
            new(Toy.WashingMachine(), -9.8f, 6.4f, "washing"), new(Toy.SoapBottle(), 9, 3, "bubble_pop", Size: 1.8f),
            new(Toy.RubberDuck(), 8.3f, .4f, "rubber_duck_squeak", Size: 1.4f, Yaw: -60),
        ]))
    {
        Backdrop = new RoomBackdrop(Pattern.Tiles(new(0xB8D8E8)), Pattern.Waves(new(0x9CDCE8), new(0x88D0E4)))
        {
            Width = Book.Width,
            LowerPattern = Pattern.Tiles(new(0x50B4CC), new(0x80D0DC)),
            Windows = Book.GetWindowsBetweenPages(new(0, Width: 2.6f, Height: 2.6f, SillHeight: 5.6f)),
        },
        Lighting = LightingPresets.RoomByDay,
        Weather = Weather.Specks,
        BoardColour = Paints.Azure,
        DrawFront = BasePlates.AddSuds,
        CreatePerch = static () => Toy.Stool(Palette.Honey, Palette.Milk),
    };
}
