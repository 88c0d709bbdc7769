using static Mobbi.CreativeBuilding.Packs.RainbowModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of colourful things, set above the clouds.</summary>
static class RainbowPages
{
    public static Book Book => new("colours", Ambience: "ambience_dream", HeartPage, UmbrellaPage, BalloonPage, RainbowPage, UnicornPage)
    {
        Backdrop = new LandBackdrop(Pattern.Snow(new(0xF0DCF8)), Skyline.Clouds(new(0xE4CCF8), new(0xB8B0F0))) { Width = Book.Width },
        Lighting = LightingPresets.HighSky,
        BasePlateColour = Palette.Milk,
        DrawFront = BasePlates.AddBeads,
        CreatePerch = static () => Toy.Present(), PerchSound = "box_rattle",
    };

    static Page HeartPage => new(Heart, Characters.Fairy, Animal: "lamb", static () =>
    [
        new(Toy.Rainbow(radius: 5), X: 12, Z: 13, Sound: "rainbow"),
        new(Toy.HeartBalloon(), X: -9, Z: 3, Sound: "boing", Scale: 1.3f),
    ]);

    static Page UmbrellaPage => new(Umbrella, Characters.Layla, Animal: "frog", static () =>
    [
        Prop.CreateInSky(Toy.Cloud(kind: 1, colour: PackColours.Grey), x: -15, up: 5.4f, sound: "rain", size: 1.8f),
        Prop.CreateInSky(Toy.Sun(), x: 11.5f, up: 6, sound: "sun_sparkle", size: 1.2f),
        new(Toy.Flower(), X: 8.5f, Z: 1, Sound: "flower"),
    ]);

    static Page BalloonPage => new(Balloon, Characters.Pilot, Animal: "budgie", static () =>
    [
        Prop.CreateInSky(Toy.HotAirBalloon(), x: 10.5f, up: 2.6f, sound: "float", size: .7f),
        Prop.CreateInSky(Toy.Cloud(), x: -15, up: 4.5f, sound: "cloud_puff", size: 1.8f),
    ]);

    static Page RainbowPage => new(Rainbow, Characters.Painter, Animal: "chameleon", static () =>
    [
        Prop.CreateInSky(Toy.Sun(), x: -13, up: 6, sound: "sun_sparkle", size: 1.2f),
        new(Toy.PaintPot(Palette.Poppy), X: 8.4f, Z: 1, Sound: "splat", Scale: 1.3f),
        new(Toy.PaintPot(Palette.Ocean), X: -8.4f, Z: 1, Sound: "splat", Scale: 1.3f),
    ]);

    static Page UnicornPage => new(Unicorn, Characters.Princess, Animal: "pony", static () =>
    [
        new(Toy.Castle(), X: 13, Z: 15, Sound: "castle_trumpet", Scale: .7f),
        new(Toy.StarBalloon(), X: -9, Z: 3, Sound: "star_ping", Scale: 1.3f),
    ]);
}
