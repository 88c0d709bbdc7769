namespace Toybox.Examples.Shelves;

/// <summary>Gallery pages of brick and furniture models.</summary>
static class FurnitureShelves
{
    public static void Register()
    {
        ShelfPage.Register("Bricks", columns: 6, () =>
        [
            Toy.Brick(), Toy.Brick(Palette.Honey, width: 2, depth: 2), Toy.Brick(Palette.Ocean, width: 4, depth: 2), Toy.FlatBrick(),
            Toy.SmoothBrick(), Toy.BuildingBoard(),
            Toy.Slope(), Toy.RoofBrick(), Toy.BowBrick(), Toy.Arch(), Toy.RoundBrick(), Toy.ConeBrick(),
            Toy.DomeBrick(), Toy.Pillar(), Toy.StairBrick(), Toy.FenceBrick(), Toy.LadderBrick(), Toy.WindowBrick(),
            Toy.DoorBrick(), Toy.EyeBrick(), Toy.LampBrick(), Toy.FlowerBrick(), Toy.FlagBrick(), Toy.WheelBrick(),
            Toy.PropellerBrick(),
        ]);
        ShelfPage.Register("To sit and to sleep", columns: 4, () =>
        [
            Toy.Bed(), Toy.Cot(), Toy.BunkBed(), Toy.Cradle(),
            Toy.Chair(), Toy.HighChair(), Toy.Stool(), Toy.RockingChair(),
            Toy.Armchair(), Toy.Sofa(), Toy.BeanBag(), Toy.Cushion(),
        ]);
        ShelfPage.Register("To keep things in", columns: 4, () =>
        [
            Toy.Table(), Toy.RoundTable(), Toy.Desk(), Toy.BedsideTable(),
            Toy.ChestOfDrawers(), Toy.Wardrobe(), Toy.ToyChest(), Toy.Bookcase(),
            Toy.BookShelf(), Toy.CoatStand(),
        ]);
        ShelfPage.Register("Light and time", columns: 6, () =>
        [
            Toy.TableLamp(), Toy.FloorLamp(), Toy.CeilingLamp(), Toy.Fireplace(), Toy.WallClock(), Toy.GrandfatherClock(),
            Toy.AlarmClock(), Toy.Mirror(), Toy.StandingMirror(),
            Toy.Picture(), Toy.Picture(PictureMotif.Boat), Toy.Picture(PictureMotif.Flower),
            Toy.Curtains(), Toy.Rug(), Toy.RoundRug(), Toy.Television(), Toy.Radio(), Toy.Telephone(),
            Toy.Vase(), Toy.Book(), Toy.Book(Palette.Poppy, open: true),
        ]);
    }
}
