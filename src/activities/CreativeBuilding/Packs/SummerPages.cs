using static Mobbi.CreativeBuilding.Packs.SummerModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of summer things, set on a lawn with a paddling pool at noon.</summary>
static class SummerPages
{
    public static Book Book => new("lemonade", Ambience: "ambience_meadow", IceCreamPage, WatermelonPage, SunPage, PalmPage, SandCastlePage)
    {
        Backdrop = new LandBackdrop(Pattern.Grass(new(0x9CD058), Palette.Honey),
            Skyline.Trees() with { Height = .8f }) { Width = Book.Width },
        Lighting = LightingPresets.Noon,
        BasePlateColour = Palette.Sky,
        DrawFront = WaterFronts.AddWater,
    };

    static Page IceCreamPage => new(IceCream, Characters.IceSeller, Animal: "dog", static () =>
    [
        new(Toy.IceCreamVan(), X: 12, Z: 10, Sound: "bell_ring", Yaw: -120),
        new(Toy.Parasol(), X: -9.5f, Z: 4, Sound: "parasol_open"),
    ]) { Companion = Lolly };

    static Page WatermelonPage => new(Watermelon, Characters.Amara, Animal: "hedgehog", static () =>
    [
        new(Toy.PicnicTable(), X: -10.5f, Z: 7, Sound: "wood_knock"),
        new(Toy.Sunflower(), X: 9, Z: 4, Sound: "birds_chirp", Scale: 1.2f),
        new(Toy.PicnicBasket(), X: 8.4f, Z: .6f, Sound: "lid_open"),
    ]);

    static Page SunPage => new(Sun, Characters.Swimmer, Animal: "tortoise", static () =>
    [
        new(Toy.DeckChair(), X: -9.6f, Z: 4, Sound: "creak", Yaw: 30),
        new(Toy.Hammock(), X: 11, Z: 8, Sound: "swing"),
        new(Toy.Pinwheel(), X: 8.4f, Z: 1, Sound: "spin", Scale: 1.3f),
    ]);

    static Page PalmPage => new(Palm, Characters.Islander, Animal: "parrot", static () =>
    [
        new(Toy.PaddlingPool(), X: 10, Z: 5, Sound: "water_splash"),
        // The line ends behind the parrot, which seems to hold it.
        new(Toy.Kite(), X: -8, Z: 7, Sound: "wind", Scale: 1.8f),
        new(Toy.BeachBall(), X: -8.5f, Z: .6f, Sound: "ball_bounce"),
    ]);

    static Page SandCastlePage => new(SandCastle, Characters.PoolChild, Animal: "duckling", static () =>
    [
        new(Toy.Slide(), X: -12, Z: 9, Sound: "slide", Yaw: 60),
        new(Toy.Parasol(Palette.Ocean), X: 10, Z: 5, Sound: "parasol_open"),
        new(Toy.Bucket(), X: 8.4f, Z: .6f, Sound: "bucket"),
    ]);
}
