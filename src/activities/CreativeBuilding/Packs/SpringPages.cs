using static Mobbi.CreativeBuilding.Packs.SpringModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of spring animals and flowers, set in a blossoming orchard after rain.</summary>
static class SpringPages
{
    public static Book Book => new("buds", Ambience: "ambience_forest", ChickPage, FlowerPage, LadybirdPage, BunnyPage, ButterflyPage)
    {
        Backdrop = new LandBackdrop(Pattern.Grass(new(0x88D080), Palette.Milk),
            Skyline.Trees(new(0xFCD0DC), new(0xA8DCA8))) { Width = Book.Width },
        Lighting = LightingPresets.AfterRain,
        Weather = Weather.CreateLeaves(Palette.Blossom, Palette.Milk),
    };

    static Page ChickPage => new(Chick, Characters.Farmer, Animal: "hen", static () =>
    [
        new(Toy.CherryTree(), X: -10, Z: 8, Sound: "leaves_rustle", Scale: 1.2f),
        new(Toy.Nest(), X: 8.5f, Z: 1, Sound: "birds_chirp", Scale: 1.4f),
        new(Toy.Daffodil(), X: 9.5f, Z: 4, Sound: "flower", Scale: 1.3f),
    ]);

    static Page FlowerPage => new(Flower, Characters.Gardener, Animal: "snail", static () =>
    [
        new(Toy.BirdHouse(), X: 8.8f, Z: 2.4f, Sound: "birds_chirp"),
        new(Toy.WateringCan(), X: -8.6f, Z: 1, Sound: "drip", Scale: 1.3f),
        new(Toy.Tulip(), X: -9.6f, Z: 4, Sound: "flower", Scale: 1.4f),
    ]);

    static Page LadybirdPage => new(Ladybird, Characters.Ekwa, Animal: "duckling", static () =>
    [
        new(Toy.Hive(), X: -9.8f, Z: 6, Sound: "bees"),
        new(Toy.Daisy(), X: 8.6f, Z: 1, Sound: "flower", Scale: 1.5f),
        new(Toy.Bluebell(), X: -8.5f, Z: .8f, Sound: "bell", Scale: 1.5f),
    ]);

    static Page BunnyPage => new(Bunny, Characters.BunnyChild, Animal: "lamb", static () =>
    [
        new(Toy.CherryTree(), X: 10, Z: 8, Sound: "leaves_rustle", Scale: 1.2f),
        new(Toy.PaintedEgg(), X: -8.4f, Z: .8f, Sound: "egg_crack", Scale: 1.5f),
        new(Toy.CarrotPlant(), X: -9.6f, Z: 4, Sound: "plop", Scale: 1.3f),
    ]);

    static Page ButterflyPage => new(Butterfly, Characters.Beekeeper, Animal: "fawn", static () =>
    [
        new(Toy.Bush(), X: -10, Z: 7, Sound: "leaves_rustle", Scale: 1.2f),
        new(Toy.Tulip(Palette.Honey), X: 8.5f, Z: 1, Sound: "flower", Scale: 1.4f),
        new(Toy.Lavender(), X: 9.8f, Z: 4, Sound: "flower", Scale: 1.5f),
    ]);
}
