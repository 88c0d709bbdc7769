using static Mobbi.CreativeBuilding.Packs.SummerModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with summer things, on a lawn with a paddling pool at noon.</summary>
static class SummerPages
{
    public static Book Book => new("lemonade", "ambience_meadow", IceCreamPage, WatermelonPage, SunPage, PalmPage, SandCastlePage)
    {
        Backdrop = new LandBackdrop(Pattern.Grass(new(0x9CD058), Palette.Honey),
            Skyline.Trees() with { Height = .8f }) { Width = Book.Width },
        Lighting = LightingPresets.Noon,
        BoardColour = Palette.Sky,
        DrawFront = BasePlates.AddWater,
    };

    static Page IceCreamPage => new(IceCream, Characters.IceSeller, "dog", static () =>
    [
        new(Toy.IceCreamVan(), X: 12, Z: 10, "bell_ring", Yaw: -120),
        new(Toy.Parasol(), X: -9.5f, Z: 4, "parasol_open"),
    ]) { Companion = Lolly };

    static Page WatermelonPage => new(Watermelon, Characters.Amara, "hedgehog", static () =>
    [
        new(Toy.PicnicTable(), X: -10.5f, Z: 7, "wood_knock"),
        new(Toy.Sunflower(), X: 9, Z: 4, "birds_chirp", Size: 1.2f),
        new(Toy.PicnicBasket(), X: 8.4f, Z: .6f, "lid_open"),
    ]);

    static Page SunPage => new(Sun, Characters.Swimmer, "tortoise", static () =>
    [
        new(Toy.DeckChair(), X: -9.6f, Z: 4, "creak", Yaw: 30),
        new(Toy.Hammock(), X: 11, Z: 8, "swing"),
        new(Toy.Pinwheel(), X: 8.4f, Z: 1, "spin", Size: 1.3f),
    ]);

    static Page PalmPage => new(Palm, Characters.Islander, "parrot", static () =>
    [
        new(Toy.PaddlingPool(), X: 10, Z: 5, "water_splash"),
        new(Toy.Kite(), X: -10, Z: 12, "wind", Size: 1.4f, Up: 5),
        new(Toy.BeachBall(), X: -8.5f, Z: .6f, "ball_bounce"),
    ]);

    static Page SandCastlePage => new(SandCastle, Characters.PoolChild, "duckling", static () =>
    [
        new(Toy.Slide(), X: -12, Z: 9, "slide", Yaw: 60),
        new(Toy.Parasol(Palette.Ocean), X: 10, Z: 5, "parasol_open"),
        new(Toy.Bucket(), X: 8.4f, Z: .6f, "bucket"),
    ]);
}
