namespace Toybox.Toys;

// Vehicles, boats, aircraft and spacecraft.
public partial class Toy
{
    public static Toy Tractor(Colour? body = null, Colour? trim = null) => GetOrBuild((body, trim), () => new()
    {
        Name = "Tractor",
        RiggedModel = Tractors.CreateTractor(body ?? Palette.Ocean, trim ?? Palette.Honey),
        IdleClip = RideClips.Chugging,
        Sockets = [new(SocketKind.Seat, Tractors.DriverPosition, ParentJoint: Joint.Body)],
    });

    public static Toy Car(Colour? body = null, Colour? roof = null) =>
        GetOrBuild((body, roof), () => Cars.CreateCar("Car", body ?? Palette.Sky, roof ?? Palette.Milk, Palette.Honey));

    public static Toy PoliceCar() => GetOrBuild(Cars.CreatePoliceCar);

    public static Toy Taxi() => GetOrBuild(Cars.CreateTaxi);

    public static Toy RacingCar(Colour? body = null, Colour? stripe = null) =>
        GetOrBuild((body, stripe), () => Cars.CreateRacingCar(body ?? Palette.Poppy, stripe ?? Palette.Honey));

    /// <summary>Returns a fire engine with a ladder that rotates, rises and extends. There is a basket at its end.</summary>
    public static Toy FireEngine(Colour? colour = null) =>
        GetOrBuild(colour, () => Lorries.CreateFireEngine(colour ?? Palette.Poppy));

    /// <summary>Returns a lorry with pegs on its bed, onto which bricks can be clipped.</summary>
    public static Toy Lorry(Colour? cab = null, Colour? bed = null) =>
        GetOrBuild((cab, bed), () => Lorries.CreateLorry(cab ?? Palette.Ocean, bed ?? Palette.Honey));

    public static Toy RubbishLorry(Colour? body = null, Colour? cab = null) =>
        GetOrBuild((body, cab), () => Lorries.CreateRubbishLorry(body ?? Palette.Leaf, cab ?? Palette.Carrot));

    /// <summary>Returns a dump truck with a bed that tips up.</summary>
    public static Toy Dumper(Colour? cab = null, Colour? bed = null) =>
        GetOrBuild((cab, bed), () => Lorries.CreateDumper(cab ?? Palette.Honey, bed ?? Palette.Carrot));

    public static Toy Submarine(Colour? hull = null, Colour? trim = null) =>
        GetOrBuild((hull, trim), () => Submarines.CreateSubmarine(hull ?? Palette.Honey, trim ?? Palette.Carrot));

    public static Toy Helicopter(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => Helicopters.CreateHelicopter(body ?? Palette.Poppy, trim ?? Palette.Milk));

    public static Toy Ambulance() => GetOrBuild(Vans.CreateAmbulance);

    public static Toy DeliveryVan(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => Vans.CreateDeliveryVan(body ?? Palette.Plum, trim ?? Palette.Honey));

    public static Toy IceCreamVan() =>
        GetOrBuild(() => Vans.CreateShopVan("Ice-cream van", Palette.Sky, Palette.Blossom, ShopSigns.DrawIceCream));

    public static Toy PizzaVan() =>
        GetOrBuild(() => Vans.CreateShopVan("Pizza van", Palette.Leaf, Palette.Poppy, PizzaSign.DrawPizza));

    public static Toy CakeVan() =>
        GetOrBuild(() => Vans.CreateShopVan("Cake van", Palette.Blossom, Palette.Plum, CakeSign.DrawCake));

    public static Toy HoneyVan() =>
        GetOrBuild(() => Vans.CreateShopVan("Honey van", Palette.Honey, Palette.Carrot, ShopSigns.DrawHoneyPot));

    /// <summary>Returns a camper van with a roof that can be raised.</summary>
    public static Toy CamperVan(Colour? lower = null, Colour? upper = null) =>
        GetOrBuild((lower, upper), () => Vans.CreateCamperVan(lower ?? Palette.Lagoon, upper ?? Palette.Milk));

    /// <summary>Returns a school bus with seats for a driver and four children.</summary>
    public static Toy SchoolBus(Colour? colour = null) =>
        GetOrBuild(colour, () => Vans.CreateSchoolBus(colour ?? Palette.Honey));

    /// <summary>Returns a double-decker bus with seats on both decks. The upper deck is open.</summary>
    public static Toy Bus(Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((colour, trim), () => Vans.CreateBus(colour ?? Palette.Poppy, trim ?? Palette.Milk));

    /// <summary>Returns a digger whose turret, boom, stick and scoop move.</summary>
    public static Toy Digger(Colour? body = null, Colour? arm = null) =>
        GetOrBuild((body, arm), () => Diggers.CreateDigger(body ?? Palette.Honey, arm ?? Palette.Carrot));

    public static Toy Bulldozer(Colour? body = null, Colour? blade = null) =>
        GetOrBuild((body, blade), () => Diggers.CreateBulldozer(body ?? Palette.Honey, blade ?? Palette.Milk.Mix(Palette.Night, .3f)));

    public static Toy Crane(Colour? body = null, Colour? arm = null) =>
        GetOrBuild((body, arm), () => Diggers.CreateCrane(body ?? Palette.Ocean, arm ?? Palette.Honey));

    public static Toy WreckingBall(Colour? body = null, Colour? arm = null) =>
        GetOrBuild((body, arm), () => Diggers.CreateWreckingBall(body ?? Palette.Carrot, arm ?? Palette.Honey));

    public static Toy Bicycle(Colour? frame = null, Colour? trim = null) =>
        GetOrBuild((frame, trim), () => Bicycles.CreateBicycle(frame ?? Palette.Lagoon, trim ?? Palette.Honey));

    public static Toy Motorbike(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => Bicycles.CreateMotorbike(body ?? Palette.Sky, trim ?? Palette.Milk));

    public static Toy Scooter(Colour? deck = null, Colour? trim = null) =>
        GetOrBuild((deck, trim), () => Bicycles.CreateScooter(deck ?? Palette.Plum, trim ?? Palette.Honey));

    public static Toy Skateboard(Colour? deck = null, Colour? wheels = null) =>
        GetOrBuild((deck, wheels), () => Bicycles.CreateSkateboard(deck ?? Palette.Carrot, wheels ?? Palette.Sky));

    public static Toy Wheelchair(Colour? frame = null) => GetOrBuild(frame, () => new()
    {
        Name = "Wheelchair",
        RiggedModel = Wheelchairs.CreateWheelchair(frame ?? Palette.Poppy),
        IdleClip = RideClips.Still,
        Sockets = [new(SocketKind.Seat, Wheelchairs.Seat, ParentJoint: Joint.Body)],
    });

    public static Toy SailingBoat(Colour? hull = null, Colour? sail = null, Colour? trim = null) =>
        GetOrBuild((hull, sail, trim), () => new()
        {
            Name = "Sailing boat",
            RiggedModel = Boats.CreateBoat(hull ?? Palette.Poppy, sail ?? Palette.Milk, trim ?? Palette.Honey),
            IdleClip = RideClips.Sailing,
            Sockets = [new(SocketKind.Stand, Boats.SailorPosition, ParentJoint: Joint.Body, CustomName: "Deck")],
        });

    /// <summary>Returns a rowing boat with moving oars.</summary>
    public static Toy RowingBoat(Colour? hull = null, Colour? trim = null) =>
        GetOrBuild((hull, trim), () => Boats.CreateRowingBoat(hull ?? Palette.Ocean, trim ?? Palette.Milk));

    public static Toy Canoe(Colour? hull = null, Colour? stripe = null) =>
        GetOrBuild((hull, stripe), () => Boats.CreateCanoe(hull ?? Palette.Poppy, stripe ?? Palette.Honey));

    public static Toy Raft(Colour? sail = null) =>
        GetOrBuild(sail, () => Boats.CreateRaft(sail ?? Palette.Honey));

    /// <summary>Returns a steamer with pegs on its foredeck.</summary>
    public static Toy Ship(Colour? hull = null, Colour? trim = null) =>
        GetOrBuild((hull, trim), () => Boats.CreateShip(hull ?? Palette.Ocean, trim ?? Palette.Poppy));

    public static Toy PirateShip(Colour? hull = null, Colour? sail = null) =>
        GetOrBuild((hull, sail), () => Boats.CreatePirateShip(hull ?? Palette.Cocoa.Mix(Palette.Carrot, .25f), sail ?? Palette.Milk));

    public static Toy Plane(Colour? body = null, Colour? wings = null) =>
        GetOrBuild((body, wings), () => Aircraft.CreatePlane(body ?? Palette.Poppy, wings ?? Palette.Honey));

    public static Toy Airliner(Colour? stripe = null, Colour? tail = null) =>
        GetOrBuild((stripe, tail), () => Aircraft.CreateAirliner(stripe ?? Palette.Sky, tail ?? Palette.Carrot));

    public static Toy HotAirBalloon(params Colour[] colours) => GetOrBuild(string.Join(' ', colours),
        () => HotAirBalloons.CreateHotAirBalloon(colours.Length > 0 ? colours : [Palette.Poppy, Palette.Honey, Palette.Sky]));

    public static Toy Rocket(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => Spacecraft.CreateRocket(body ?? Palette.Milk, trim ?? Palette.Poppy));

    public static Toy Shuttle(Colour? trim = null) =>
        GetOrBuild(trim, () => Spacecraft.CreateShuttle(trim ?? Palette.Ocean));

    /// <summary>Returns a planetary rover with a rotating antenna.</summary>
    public static Toy Rover(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => Spacecraft.CreateRover(body ?? Palette.Milk, trim ?? Palette.Carrot));

    public static Toy FlyingSaucer(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => Spacecraft.CreateFlyingSaucer(body ?? Palette.Lime, trim ?? Palette.Plum));

    /// <summary>
    /// Returns a railway engine with a friendly face at the front. Place the first carriage at a distance of <see
    /// cref="Trains.EngineToCarriageDistance"/>.
    /// </summary>
    public static Toy TrainEngine(Colour? body = null, Colour? trim = null) => GetOrBuild((body, trim), () => new()
    {
        Name = "Train engine",
        RiggedModel = Trains.CreateEngine(body ?? Palette.Poppy, trim ?? Palette.Honey),
        IdleClip = RideClips.Chugging,
        Sockets = [new(SocketKind.Stand, Trains.DriverPosition, ParentJoint: Joint.Body, CustomName: "Driver")],
    });

    /// <summary>Returns a railway carriage with a roof and a row of seats.</summary>
    public static Toy Carriage(Colour? body = null, Colour? roof = null) =>
        GetOrBuild((body, roof), () => Trains.CreateCarriage(body ?? Palette.Sky, roof ?? Palette.Poppy));

    /// <summary>Returns an open railway wagon with pegs, onto which bricks can be clipped. Figures sit on the middle pegs.</summary>
    public static Toy Wagon(Colour? floor = null, Colour? ends = null, Colour? wheels = null) =>
        GetOrBuild((floor, ends, wheels), () => new()
        {
            Name = "Wagon",
            RiggedModel = Trains.CreateWagon(floor ?? Palette.Leaf, ends ?? Palette.Carrot, wheels ?? Palette.Honey),
            IdleClip = RideClips.Chugging,
            Sockets =
            [
                new(SocketKind.Seat, Trains.GetSeatPosition(1), ParentJoint: Joint.Body),
                new(SocketKind.Seat, Trains.GetSeatPosition(-1), ParentJoint: Joint.Body, CustomName: "Back seat"),
                .. Pegs.CreateGrid(width: 3, depth: 4, Trains.GetSeatPosition(0), Joint.Body),
            ],
        });

    /// <summary>Returns a tank wagon for water, milk or juice.</summary>
    public static Toy TankWagon(Colour? tank = null, Colour? wheels = null) =>
        GetOrBuild((tank, wheels), () => Trains.CreateTank(tank ?? Palette.Milk, wheels ?? Palette.Poppy));
}
