namespace Toybox.Examples.ToyShop;

/// <summary>Registers the gallery pages of vehicles, buildings, plants and landscapes, by theme.</summary>
static class Shop
{
    // Rotation at which vehicles are shown from the side, in degrees. Vehicles face along the z axis, and all other models face the camera.
    const float DrivingYaw = 118;
    const float StandingYaw = -14;

    public static void Register()
    {
        AddVehicles();
        AddBuildings();
        AddNature();
        AddRooms();
    }

    static void AddVehicles()
    {
        AddPage("Cars", DrivingYaw, columns: 4, () =>
        [
            Toy.Car(), Toy.PoliceCar(), Toy.Taxi(), Toy.RacingCar(),
            Toy.Ambulance(), Toy.DeliveryVan(), Toy.CamperVan(), Toy.SchoolBus(),
            Toy.Bus(), Toy.Bicycle(), Toy.Motorbike(), Toy.Scooter(),
        ]);
        AddPage("Work", DrivingYaw, columns: 4, () =>
        [
            Toy.FireEngine(), Toy.Lorry(), Toy.Dumper(), Toy.RubbishLorry(),
            Toy.Digger(), Toy.Bulldozer(), Toy.Crane(), Toy.WreckingBall(),
            Toy.Tractor(), Toy.IceCreamVan(), Toy.PizzaVan(), Toy.CakeVan(),
        ]);
        AddPage("Rails and water", DrivingYaw, columns: 4, () =>
        [
            Toy.TrainEngine(), Toy.Carriage(), Toy.Wagon(), Toy.TankWagon(),
            Toy.SailingBoat(), Toy.RowingBoat(), Toy.Canoe(), Toy.Raft(),
            Toy.Ship(), Toy.PirateShip(), Toy.Submarine(), Toy.HoneyVan(),
        ]);
        AddPage("Air and space", DrivingYaw, columns: 4, () =>
        [
            Toy.Plane(), Toy.Airliner(), Toy.Helicopter(), Toy.HotAirBalloon(),
            Toy.Shuttle(), Toy.Rover(), Toy.FlyingSaucer(), Toy.Skateboard(),
        ]);
    }

    static void AddBuildings()
    {
        AddPage("Shops", StandingYaw, columns: 4, () =>
        [
            Toy.Bakery(), Toy.PizzaShop(), Toy.Grocer(), Toy.CakeShop(),
            Toy.PostOffice(), Toy.Kiosk(), Toy.FireStation(), Toy.PoliceStation(),
            Toy.Garage(), Toy.CarWash(), Toy.FillingStation(), Toy.AirportTower(),
        ]);
        AddPage("Houses", StandingYaw, columns: 4, () =>
        [
            Toy.House(), Toy.TownHouse(), Toy.Hospital(), Toy.School(),
            Toy.Barn(), Toy.Windmill(), Toy.StationHouse(), Toy.Lighthouse(),
            Toy.BeachHut(), Toy.TreeHouse(), Toy.Castle(), Toy.Rocket(),
        ]);
        AddPage("Camp and street", StandingYaw, columns: 5, () =>
        [
            Toy.Tent(), Toy.Igloo(), Toy.Bridge(), Toy.RopeBridge(), Toy.Tunnel(),
            Toy.TrafficLight(), Toy.Barrier(), Toy.StopSign(), Toy.ArrowSign(), Toy.Signpost(),
            Toy.LampPost(), Toy.Bench(), Toy.Fence(), Toy.Gate(), Toy.Door(),
        ]);
        AddPage("Playground", StandingYaw, columns: 4, () =>
        [
            Toy.Slide(), Toy.Swings(), Toy.SeeSaw(), Toy.Roundabout(),
            Toy.FerrisWheel(), Toy.Carousel(), Toy.Teacups(), Toy.Sandpit(),
            Toy.SandCastle(), Toy.Parasol(), Toy.BeachBall(), Toy.Bucket(),
        ]);
    }

    static void AddNature()
    {
        AddPage("Trees", StandingYaw, columns: 5, () =>
        [
            Toy.Tree(), Toy.AppleTree(), Toy.CherryTree(), Toy.AutumnTree(), Toy.Fir(),
            Toy.Poplar(), Toy.BareTree(), Toy.SnowFir(), Toy.SnowTree(), Toy.Palm(),
            Toy.JungleTree(), Toy.Bamboo(), Toy.Cactus(), Toy.BallCactus(), Toy.BroadLeaf(),
        ]);
        AddPage("Garden", StandingYaw, columns: 5, () =>
        [
            Toy.Flower(), Toy.Tulip(), Toy.Sunflower(), Toy.FlowerTub(), Toy.PottedPlant(),
            Toy.Mushroom(), Toy.VegetableBed(), Toy.PumpkinPlant(), Toy.FruitCrate(), Toy.HayRoll(),
            Toy.Hive(), Toy.Stump(), Toy.Log(), Toy.Pond(), Toy.Waterfall(),
        ]);
        AddPage("Far lands", StandingYaw, columns: 5, () =>
        [
            Toy.SeaGrass(), Toy.BranchCoral(), Toy.TubeCoral(), Toy.BrainCoral(), Toy.Shell(),
            Toy.Iceberg(), Toy.IceFloe(), Toy.Snowman(), Toy.Mesa(), Toy.Dune(),
            Toy.Mountain(), Toy.Volcano(), Toy.Crater(), Toy.Planet(), Toy.Rainbow(),
        ]);
        AddPage("Sky", yaw: 0, columns: 4, () =>
        [
            Toy.Sun(), Toy.Moon(), Toy.Cloud(), Toy.Star(),
        ]);
    }

    static void AddRooms()
    {
        AddPage("Rooms", yaw: 0, columns: 2, () =>
        [
            Toy.Room(), Toy.Bedroom(),
            Toy.Kitchen(), Toy.Bathroom(),
            Toy.Cabin(),
        ]);
    }

    static void AddPage(string theme, float yaw, int columns, Func<Toy[]> createToys) =>
        Scenes.Register("Examples/ToyShop/" + theme, () => new ShopPage(yaw, columns, createToys));
}
