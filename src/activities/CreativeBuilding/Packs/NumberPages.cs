using static Mobbi.CreativeBuilding.Packs.NumberModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of numbers, set in a kindergarten. Each brick speaks its number.</summary>
static class NumberPages
{
    public static Book Book =>
        new("counting", Ambience: "ambience_house", ThreePage, CaterpillarPage, BusPage, CountingRobotPage, AppleTreePage)
    {
        Backdrop = new RoomBackdrop(Pattern.Boards(new(0xE4B878)), Pattern.Dots(new(0xFFF0C0), new(0xFFE29C)))
        {
            Width = Book.Width,
            LowerPattern = Pattern.Boards(new(0xA8D0E8)) with { IsRotated = true, SecondColour = new(0xB8DCF0) },
            Windows = Book.GetWindowsBetweenPages(new(0, Width: 3.4f, Height: 3.6f) { Curtains = PackColours.Mint }),
        },
        Lighting = LightingPresets.RoomByDay,
        BasePlateColour = Palette.Milk,
        DrawFront = BasePlates.AddBeads,
        CreatePerch = static () => Toy.Drum(hasSticks: false), PerchSound = "drum",
    };

    static Page ThreePage => new(Three, Characters.Teacher, Animal: "teddy", static () =>
    [
        new(Toy.Blackboard(), X: -9.5f, Z: 5, Sound: "pen_line", Yaw: 15),
        new(Toy.NumberBalloon(number: 3), X: 9, Z: 4, Sound: "boing", Scale: 1.3f),
        new(Toy.NumberBlock(number: 1), X: 8.2f, Z: .6f, Sound: "blocks"),
    ]);

    static Page CaterpillarPage => new(Caterpillar, Characters.Mei, Animal: "ladybird", static () =>
    [
        new(Toy.Bookcase(), X: -10, Z: 6.8f, Sound: "page_turn"),
        new(Toy.NumberBalloon(number: 5, Palette.Honey), X: 10.4f, Z: 4, Sound: "boing", Scale: 1.3f),
        new(Toy.Abacus(), X: -8.4f, Z: .8f, Sound: "abacus"),
    ]);

    static Page BusPage => new(Bus, Characters.Driver, Animal: "hamster", static () =>
    [
        new(Toy.Easel(), X: 9.6f, Z: 5, Sound: "brush", Yaw: -15),
        new(Toy.NumberBalloon(number: 6, Palette.Ocean), X: -9, Z: 4, Sound: "boing", Scale: 1.3f),
        new(Toy.Dice(), X: 8.3f, Z: .6f, Sound: "blocks"),
    ]);

    static Page CountingRobotPage => new(CountingRobot, Characters.Scientist, Animal: "little robot", static () =>
    [
        new(Toy.ToyChest(), X: -9.6f, Z: 6, Sound: "lid_open"),
        new(Toy.NumberBalloon(number: 8, Palette.Plum), X: 10.4f, Z: 4, Sound: "boing", Scale: 1.3f),
        new(Toy.StackingRings(), X: -8.4f, Z: .6f, Sound: "blocks"),
    ]);

    static Page AppleTreePage => new(AppleTree, Characters.Zuri, Animal: "rabbit", static () =>
    [
        new(Toy.RockingHorse(), X: 9.6f, Z: 5, Sound: "rockinghorse", Yaw: -70),
        new(Toy.Balloons(), X: -9, Z: 4, Sound: "boing", Scale: 1.2f),
        new(Toy.Xylophone(), X: -8.6f, Z: .6f, Sound: "chimes"),
    ]);
}
