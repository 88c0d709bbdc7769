using static Mobbi.CreativeBuilding.Packs.SpringModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with spring animals and flowers, in a blossoming orchard after rain.</summary>
static class SpringPages
{
    public static Book Book => new("buds", "ambience_forest", new(Chick, Characters.Farmer, "hen", static () =>
        [
            new(Toy.CherryTree(), -10, 8, "leaves_rustle", Size: 1.2f), new(Toy.Nest(), 8.5f, 1, "birds_chirp", Size: 1.4f),
            new(Toy.Daffodil(), 9.5f, 4, "flower", Size: 1.3f),
        ]), new(Flower, Characters.Gardener, "snail", static () =>
        [
            new(Toy.BirdHouse(), 8.8f, 2.4f, "birds_chirp"), new(Toy.WateringCan(), -8.6f, 1, "drip", Size: 1.3f),
            new(Toy.Tulip(), -9.6f, 4, "flower", Size: 1.4f),
        ]), new(Ladybird, Characters.Ekwa, "duckling", static () =>
        [
            new(Toy.Hive(), -9.8f, 6, "bees"), new(Toy.Daisy(), 8.6f, 1, "flower", Size: 1.5f),
            new(Toy.Bluebell(), -8.5f, .8f, "bell", Size: 1.5f),
        ]), new(Bunny, Characters.BunnyChild, "lamb", static () =>
        [
            new(Toy.CherryTree(), 10, 8, "leaves_rustle", Size: 1.2f), new(Toy.PaintedEgg(), -8.4f, .8f, "egg_crack", Size: 1.5f),
            new(Toy.CarrotPlant(), -9.6f, 4, "plop", Size: 1.3f),
        ]), new(Butterfly, Characters.Beekeeper, "fawn", static () =>
        [
            new(Toy.Bush(), -10, 7, "leaves_rustle", Size: 1.2f), new(Toy.Tulip(Palette.Honey), 8.5f, 1, "flower", Size: 1.4f),
            new(Toy.Lavender(), 9.8f, 4, "flower", Size: 1.5f),
        ]))
    {
        Backdrop = new LandBackdrop(Pattern.Grass(new(0x88D080), Palette.Milk),
            Skyline.Trees(new(0xFCD0DC), new(0xA8DCA8))) { Width = Book.Width },
        Lighting = LightingPresets.AfterRain,
        Weather = Weather.CreateLeaves(Palette.Blossom, Palette.Milk),
    };
}
