namespace Toybox.Examples.Shelves;

/// <summary>What fits into a house, a hand or a mouth, on shelves by theme.</summary>
static class Shelves
{
    public static void Open()
    {
        Page("Bricks", 6, () => Toy.Brick(), () => Toy.Brick(Palette.Honey, 2, 2), () => Toy.Brick(Palette.Ocean, 4, 2), () => Toy.FlatBrick(),
            () => Toy.SmoothBrick(), () => Toy.BuildingBoard(), () => Toy.Slope(), () => Toy.RoofBrick(), () => Toy.BowBrick(), () => Toy.Arch(),
            () => Toy.RoundBrick(), () => Toy.ConeBrick(), () => Toy.DomeBrick(), () => Toy.Pillar(), () => Toy.StairBrick(), () => Toy.FenceBrick(),
            () => Toy.LadderBrick(), () => Toy.WindowBrick(), () => Toy.DoorBrick(), () => Toy.EyeBrick(), () => Toy.LampBrick(), () => Toy.FlowerBrick(),
            () => Toy.FlagBrick(), () => Toy.WheelBrick(), () => Toy.PropellerBrick());
        Page("To sit and to sleep", 4, () => Toy.Bed(), () => Toy.Cot(), () => Toy.BunkBed(), () => Toy.Cradle(), () => Toy.Chair(), () => Toy.HighChair(),
            () => Toy.Stool(), () => Toy.RockingChair(), () => Toy.Armchair(), () => Toy.Sofa(), () => Toy.BeanBag(), () => Toy.Cushion());
        Page("To keep things in", 4, () => Toy.Table(), () => Toy.RoundTable(), () => Toy.Desk(), () => Toy.BedsideTable(), () => Toy.ChestOfDrawers(),
            () => Toy.Wardrobe(), () => Toy.ToyChest(), () => Toy.Bookcase(), () => Toy.BookShelf(), () => Toy.CoatStand());
        Page("Light and time", 6, () => Toy.TableLamp(), () => Toy.FloorLamp(), () => Toy.CeilingLamp(), () => Toy.Fireplace(), () => Toy.WallClock(),
            () => Toy.GrandfatherClock(), () => Toy.AlarmClock(), () => Toy.Mirror(), () => Toy.StandingMirror(), () => Toy.Picture(), () => Toy.Picture(1),
            () => Toy.Picture(2), () => Toy.Curtains(), () => Toy.Rug(), () => Toy.RoundRug(), () => Toy.Television(), () => Toy.Radio(), () => Toy.Telephone(),
            () => Toy.Vase(), () => Toy.Book(), () => Toy.Book(Palette.Poppy, open: true));
    }

    static void Page(string theme, int columns, params Func<Toy>[] toys) =>
        Scenes.Register("Examples/Shelves/" + theme, () => new ShelfPage(columns, toys));
}
