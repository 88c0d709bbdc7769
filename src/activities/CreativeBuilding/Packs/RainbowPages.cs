using static Mobbi.CreativeBuilding.Packs.RainbowModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with colourful things, above the clouds.</summary>
static class RainbowPages
{
    public static Book Book => new("colours", "ambience_dream", new(Heart, Characters.Fairy, "lamb", static () =>
        [
            new(Toy.Rainbow(radius: 5), 12, 13, "rainbow"), new(Toy.HeartBalloon(), -9, 3, "boing", Size: 1.3f),
        ]), new(Umbrella, Characters.Layla, "frog", static () =>
        [
            new(Toy.Cloud(kind: 1, colour: Paints.Grey), -10, 12, "rain", Size: 1.2f, Up: 6),
            Prop.CreateInSky(Toy.Sun(), 13, 6, "sun_sparkle", size: 1.2f),
            new(Toy.Flower(), 8.5f, 1, "flower"),
        ]), new(Balloon, Characters.Pilot, "budgie", static () =>
        [
            new(Toy.HotAirBalloon(), 9.2f, 14, "float", Size: .5f, Up: 3), new(Toy.Cloud(), -10, 12, "cloud_puff", Size: 1.2f, Up: 5),
        ]), new(Rainbow, Characters.Painter, "chameleon", static () =>
        [
            Prop.CreateInSky(Toy.Sun(), -13, 6, "sun_sparkle", size: 1.2f), new(Toy.PaintPot(Palette.Poppy), 8.4f, 1, "splat", Size: 1.3f),
            new(Toy.PaintPot(Palette.Ocean), -8.4f, 1, "splat", Size: 1.3f),
        ]), new(Unicorn, Characters.Princess, "pony", static () =>
        [
            new(Toy.Castle(), 13, 15, "castle_trumpet", Size: .7f), new(Toy.StarBalloon(), -9, 3, "star_ping", Size: 1.3f),
        ]))
    {
        Backdrop = new LandBackdrop(Pattern.Snow(new(0xF0DCF8)), Skyline.Clouds(new(0xE4CCF8), new(0xB8B0F0))) { Width = Book.Width },
        Lighting = LightingPresets.HighSky,
        BoardColour = Palette.Milk,
        DrawFront = BasePlates.AddBeads,
        CreatePerch = static () => Toy.Present(), PerchSound = "box_rattle",
    };
}
