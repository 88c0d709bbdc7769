using static Mobbi.CreativeBuilding.Packs.NumberModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with numbers, in a kindergarten. Each brick speaks its number.</summary>
static class NumberPages
{
    public static Book Book => new("counting", "ambience_house", new(Three, Characters.Teacher, "teddy", static () =>
        [
            new(Toy.Blackboard(), -9.5f, 5, "pen_line", Yaw: 15), new(Toy.NumberBalloon(number: 3), 9, 4, "boing", Size: 1.3f),
            new(Toy.NumberBlock(number: 1), 8.2f, .6f, "blocks"),
        ]), new(Caterpillar, Characters.Mei, "ladybird", static () =>
        [
            new(Toy.Bookcase(), -10, 6.8f, "page_turn"), new(Toy.NumberBalloon(number: 5, Palette.Honey), 10.4f, 4, "boing", Size: 1.3f),
            new(Toy.Abacus(), -8.4f, .8f, "abacus"),
        ]), new(Bus, Characters.Driver, "hamster", static () =>
        [
            new(Toy.Easel(), 9.6f, 5, "brush", Yaw: -15), new(Toy.NumberBalloon(number: 6, Palette.Ocean), -9, 4, "boing", Size: 1.3f),
            new(Toy.Dice(), 8.3f, .6f, "blocks"),
        ]), new(CountingRobot, Characters.Scientist, "little robot", static () =>
        [
            new(Toy.ToyChest(), -9.6f, 6, "lid_open"), new(Toy.NumberBalloon(number: 8, Palette.Plum), 10.4f, 4, "boing", Size: 1.3f),
            new(Toy.StackingRings(), -8.4f, .6f, "blocks"),
        ]), new(AppleTree, Characters.Zuri, "rabbit", static () =>
        [
            new(Toy.RockingHorse(), 9.6f, 5, "rockinghorse", Yaw: -70), new(Toy.Balloons(), -9, 4, "boing", Size: 1.2f),
            new(Toy.Xylophone(), -8.6f, .6f, "chimes"),
        ]))
    {
        Backdrop = new RoomBackdrop(Pattern.Boards(new(0xE4B878)), Pattern.Dots(new(0xFFF0C0), new(0xFFE29C)))
        {
            Width = Book.Width,
            LowerPattern = Pattern.Boards(new(0xA8D0E8)) with { IsRotated = true, SecondColour = new(0xB8DCF0) },
            Windows = Book.GetWindowsBetweenPages(new(0, Width: 3.4f, Height: 3.6f) { Curtains = Paints.Mint }),
        },
        Lighting = LightingPresets.RoomByDay,
        BoardColour = Palette.Milk,
        DrawFront = BasePlates.AddBeads,
        CreatePerch = static () => Toy.Drum(), PerchSound = "drum",
    };
}
