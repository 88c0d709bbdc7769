using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Streets, shops and those who help, around the big station.</summary>
static class Town
{
    public static readonly Region Region = new()
    {
        Ambience = Audio_TrainSetGo.SFX.tsg_ambience_scene03_loop, Verge = Landmarks.Blooming(Palette.Leaf, Palette.Poppy, Palette.Honey),
    };

    public static void HighStreet(Plot plot)
    {
        plot.Floor.Lay(Stock.Paving, (-28, 36), (4, Floor.Back));
        plot.Floor.Lay(Stock.Road, (-28, 36), (16, 18));
        plot.At(new(Stock.TownHouse(0), -25, 23), new(Stock.TownHouse(1), -20.5f, 23.3f), new(FireStation(), -11, 23.5f, -5, .85f),
            new(Stock.TownHouse(2), -3, 23), new(PizzaShop(), 3.5f, 23, 0, .9f), new(Stock.TownHouse(3), 10, 23),
            new(Hospital(), 18.5f, 23.5f, 5, .9f), new(Stock.TownHouse(4), 26.5f, 23), new(Stock.TownHouse(1), 31, 23.3f));
        plot.At(new(FireEngine(), -17, 17, 90, .8f), new(Taxi(), 0, 17, 270, .7f), new(Bus(), 24, 17, 90, .8f),
            new(Tree(), -32, 20, 0, 1.3f));
        plot.Beside(new(Person(Folk.Firefighter), -10.5f, 4, 190), new(Hydrant(), -8, 3.8f), new(TrafficLight(), 8, 4, 0, .85f),
            new(Person(Folk.Doctor), 14, 4, 175), new(LampPost(), -24, 3.6f), new(LampPost(), 32, 4));
        plot.Beside(new(FlowerTub(), -24, -6.8f, 0, .9f), new(Animal("dalmatian"), -11, -7, 140, .85f),
            new(FlowerTub(Palette.Ocean), 2, -6.8f, 0, .9f), new(Skateboard(), 15, -6.5f, 70, .8f), new(FlowerTub(), 28, -6.8f, 0, .9f));
        Dress(plot);
    }

    public static void AroundTheStation(Plot plot)
    {
        plot.KeepClearForStation();
        plot.Floor.Lay(Stock.Paving, (-36, 36), (12, Floor.Back));
        plot.Floor.Lay(Stock.Road, (-36, 36), (16, 18));
        plot.Row((-33, 34, 6.6f), 17, .85f, [.. Stock.TownHouses[..2], Poplar(), .. Stock.TownHouses[2..], Tree()]);
        plot.At(new(Car(), -29, 17, 90, .7f), new(DeliveryVan(), 29, 17, 270, .75f));
        plot.Beside(new(Kiosk(), -25, 6, -10, .8f), new(Bench(), 26, 4.5f), new(LampPost(), 23, 5), new(Person(Folk.Postie), 31, 4.5f, 195),
            new(Animal("black cat"), -28, -7, 150, .85f), new(FlowerTub(), 28, -6.8f, 0, .9f));
        Dress(plot);
    }

    public static void Outskirts(Plot plot)
    {
        plot.Floor.Lay(Stock.Paving, (-36, 8), (12, Floor.Back));
        plot.Floor.Lay(Stock.Road, (-36, 8), (16, 18));
        plot.At(new(Stock.TownHouse(2), -33, 23), new(PoliceStation(), -24, 23.5f, -5, .9f), new(Stock.TownHouse(0), -15.5f, 23),
            new(Stock.TownHouse(3), -11, 23.3f), new(AirportTower(), -3, 23.5f, 0, .8f), new(PoliceCar(), -19, 17, 90, .7f),
            new(Helicopter(), 4, 18, 235, .75f) { Works = true }, new(Plane(), 8, 40, 100, .5f, 8));
        plot.Beside(new(Person(Folk.PoliceOfficer), -26, 4.2f, 170), new(LampPost(), -12, 4), new(Person(Folk.Pilot), -2, 4.2f, 190),
            new(Stock.Cottage(1), 16, 10, 10), new(Palm(), 24, 8), new(Surfboard(), 21, 5, 15), new(IceCreamVan(), 31, 7, 250, .8f));
        plot.Beside(new(FlowerTub(Palette.Ocean), -26, -6.8f, 0, .9f), new(Animal("pug"), -12, -7, 140, .9f),
            new(Suitcase(), 2, -6.5f, 20, 1.2f), new(BeachBall(.6f), 16, -6.5f), new(Bucket(), 29, -7, 0, .8f));
        plot.Wood(Hills.Near, 7, .55f, Stock.Trees);
        plot.On(Hills.Middle, (Stock.TownHouse(1), -28, .5f), (Stock.TownHouse(4), -19, .5f), (Stock.Cottage(0), -8, .42f));
        plot.Foreground(Stock.GardenFlowers);
    }

    static void Dress(Plot plot)
    {
        plot.Wood(Hills.Near, 10, .55f, [.. Stock.TownHouses, Tree()]);
        plot.Wood(Hills.Middle, 10, .45f, [Poplar(), .. Stock.TownHouses]);
        plot.Foreground(Stock.GardenFlowers);
    }
}
