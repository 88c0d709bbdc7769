using static Mobbi.CreativeBuilding.Packs.SummerModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with summer things, on a lawn with a paddling pool at noon.</summary>
static class SummerPages
{
    public static Book Book => new("lemonade", "ambience_meadow", new(IceCream, Characters.IceSeller, "dog", static () =>
        [
            new(Toy.IceCreamVan(), 12, 10, "bell_ring", Yaw: -120), new(Toy.Parasol(), -9.5f, 4, "parasol_open"),
        ]) { Companion = Lolly }, new(Watermelon, Characters.Amara, "hedgehog", static () =>
        [
            new(Toy.PicnicTable(), -10.5f, 7, "wood_knock"), new(Toy.Sunflower(), 9, 4, "birds_chirp", Size: 1.2f),
            new(Toy.PicnicBasket(), 8.4f, .6f, "lid_open"),
        ]), new(Sun, Characters.Swimmer, "tortoise", static () =>
        [
            new(Toy.DeckChair(), -9.6f, 4, "creak", Yaw: 30), new(Toy.Hammock(), 11, 8, "swing"),
            new(Toy.Pinwheel(), 8.4f, 1, "spin", Size: 1.3f),
        ]), new(Palm, Characters.Islander, "parrot", static () =>
        [
            new(Toy.PaddlingPool(), 10, 5, "water_splash"), new(Toy.Kite(), -10, 12, "wind", Size: 1.4f, Up: 5),
            new(Toy.BeachBall(), -8.5f, .6f, "ball_bounce"),
        ]), new(SandCastle, Characters.PoolChild, "duckling", static () =>
        [
            new(Toy.Slide(), -12, 9, "slide", Yaw: 60), new(Toy.Parasol(Palette.Ocean), 10, 5, "parasol_open"),
            new(Toy.Bucket(), 8.4f, .6f, "bucket"),
        ]))
    {
        Backdrop = new LandBackdrop(Pattern.Grass(new(0x9CD058), Palette.Honey),
            Skyline.Trees() with { Height = .8f }) { Width = Book.Width },
        Lighting = LightingPresets.Noon,
        BoardColour = Palette.Sky,
        DrawFront = BasePlates.AddWater,
    };
}
