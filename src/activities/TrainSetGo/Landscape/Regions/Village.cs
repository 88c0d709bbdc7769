using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Cottages with gardens, and the two stations among them.</summary>
static class Village
{
    public static readonly Region Region = new()
    {
        Ambience = Audio_TrainSetGo.SFX.tsg_ambience_scene01_loop, Verge = Landmarks.Blooming(Palette.Leaf, Palette.Blossom, Palette.Milk),
    };

    public static void Cottages(Plot plot)
    {
        plot.Floor.Lay(Stock.Paving, (8, 16), (Floor.Front, 16));
        plot.Beside(new(Stock.Cottage(0), -27, 9, -10), new(Person(Folk.Grandfather), -22, 5.2f, 190), new(BirdTable(), -19, 6),
            new(AppleTree(), -17, 10, 0, 1.25f), new(Stock.Cottage(1), -8, 9.5f, 8), new(Trampoline(), 0, 7),
            new(Person(Folk.Zuri), 0, 7, 170, Y: 1), new(School(), 11, 10, -6, .85f), new(Person(Folk.Teacher), 18, 5.5f, 195),
            new(CherryTree(), 21, 10, 0, 1.2f), new(Stock.Cottage(2), 29, 9.5f, 10));
        plot.Beside(new(Gnome(), -28, -7, 10, .8f), new(Animal("cat"), -14, -7, 150, .85f), new(WateringCan(), -1, -6.5f, 20),
            new(Animal("puppy"), 12, -6.5f, 220), new(Football(), 9.5f, -6.5f), new(FlowerTub(), 26, -6.8f, 0, .9f));
        plot.Fence(-35, -23, 3.8f);
        plot.Fence(-14, -2, 3.8f);
        plot.Fence(23, 35, 3.8f);
        plot.On(Hills.Near, (Stock.Cottage(3), -18, .5f), (Stock.Cottage(4), 1, .5f));
        Dress(plot);
    }

    public static void BuildingSite(Plot plot)
    {
        plot.Floor.Lay(Backdrops.Sand(.5f), (-16, 20), (12, 24));
        plot.Beside(new(Stock.Cottage(3), -28, 10, -8), new(Tree(), -20, 9, 0, 1.3f), new(Crane(), -9, 9, 105) { Works = true },
            new(Person(Folk.Builder), -1, 4.5f, 190), new(Dumper(), 15, 9, 240, .85f), new(TrafficCone(), 8, 4), new(TrafficCone(), -14, 4),
            new(Poplar(), 23, 10, 0, 1.4f), new(Stock.Cottage(1), 30, 11, 10));
        // A house that has only just been begun.
        foreach (var (colour, x, layer) in new[] { (Palette.Poppy, 0f, 0), (Palette.Honey, 4, 0), (Palette.Ocean, 2, 2),
            (Palette.Leaf, 0, 4), (Palette.Carrot, 4, 4), (Palette.Sky, 2, 6) })
            plot.Beside(new Thing(Brick(colour, 4, 2), 1.5f + x * Grid.Pitch, 9, Y: layer * Grid.Layer));
        plot.Beside(new(FlowerTub(), -27, -6.8f, 0, .9f), new(ToolBox(), -12, -6.5f, 15), new(TrafficCone(), 1, -6.5f),
            new(HardHat(), 4, -7), new(Animal("dalmatian"), 16, -7, 220, .85f), new(Stone(), 29, -6));
        plot.On(Hills.Near, (Stock.Cottage(0), -17, .5f), (Stock.Cottage(2), 20, .5f));
        Dress(plot);
    }

    public static void AroundTheYard(Plot plot)
    {
        plot.KeepClearForStation();
        plot.Beside(new(Garage(), -29, 10, -10, .9f), new(Person(Folk.Worker), -24, 5, 165), new(TankWagon(), 27, 7, 80, .9f),
            new(Poplar(), 33, 11, 0, 1.4f), new(TrafficCone(), -27, -6.5f), new(Animal("rabbit"), 28, -7, 210, .75f));
        plot.On(Hills.Near, (Stock.Cottage(0), -15, .5f), (Stock.Cottage(1), 3, .45f), (Stock.Cottage(2), 17, .5f));
        plot.On(Hills.Middle, (Windmill(), -6, .42f));
        Dress(plot);
    }

    public static void Market(Plot plot)
    {
        plot.Floor.Lay(Stock.Paving, (-24, 24), (12, 24));
        plot.Floor.Lay(Stock.Paving, (0, 8), (Floor.Front, 12));
        plot.Beside(new(Stock.Cottage(2), -31, 9, -8), new(Bakery(), -19, 9, -8, .9f), new(Person(Folk.Baker), -14.5f, 5, 195),
            new(LampPost(), -12, 7), new(Grocer(), -6, 9.5f, 0, .9f), new(FruitCrate(), -4, 4.8f),
            new(FruitCrate(Palette.Honey), -1.8f, 5, 15), new(CherryTree(), 1, 11, 0, 1.25f), new(CakeShop(), 8, 9.5f, 4, .9f),
            new(Person(Folk.Amara), 12.5f, 5, 170), new(PostOffice(), 19, 9, 10, .9f), new(Bicycle(), 25, 5, 100),
            new(Stock.Cottage(0), 31, 11, 10));
        plot.Beside(new(FlowerTub(), -25, -6.8f, 0, .9f), new(Animal("tabby"), -10, -7, 150, .85f),
            new(FlowerTub(Palette.Ocean), 4, -6.8f, 0, .9f), new(Animal("duck"), 17, -6.5f, 110), new(Animal("duckling"), 15, -6.5f, 110),
            new(Animal("duckling"), 13.6f, -6.3f, 110), new(Gnome(), 30, -7, -10, .8f));
        plot.On(Hills.Near, (Stock.TownHouse(1), -25, .5f), (Stock.TownHouse(3), -12, .5f), (Stock.Cottage(4), 14, .5f));
        Dress(plot);
    }

    public static void AroundTheStop(Plot plot)
    {
        plot.KeepClearForStation();
        plot.Beside(new(AppleTree(), -25, 9, 0, 1.3f), new(Bench(), -29, 5), new(BirdHouse(), -33, 6), new(IceCreamVan(), 29, 9, 250, .85f),
            new(Animal("squirrel"), -28, -7, 150, .85f), new(FlowerTub(), 28, -6.8f, 0, .9f));
        plot.On(Hills.Near, (Stock.Cottage(1), -17, .5f), (Stock.Cottage(0), -4, .5f), (Stock.Cottage(3), 13, .5f));
        plot.At(new Thing(HotAirBalloon(Palette.Ocean, Palette.Milk, Palette.Blossom), -13, 42, Size: .3f, Y: 6.6f));
        Dress(plot);
    }

    static void Dress(Plot plot)
    {
        plot.Background(10, Stock.Trees);
        plot.Wood(Hills.Near, 6, .55f, Stock.Trees);
        plot.Wood(Hills.Middle, 8, .42f, Poplar(), Tree(), Stock.Cottage(plot.Stretch), Poplar());
        plot.Wood(Hills.Far, 6, .42f, Fir());
        plot.Foreground(Stock.GardenFlowers);
    }
}
