namespace Toybox.Toys;

// Vehicles, boats, aircraft and spacecraft.
public partial class Toy
{
    public static Toy Tractor(Colour? body = null, Colour? trim = null) => GetOrBuild((body, trim), () => new()
    {
        Name = "Tractor",
        RiggedModel = new Tractor(body ?? Palette.Ocean, trim ?? Palette.Honey).CreateModel(),
        IdleClip = RideClips.Chugging,
        Sockets = [new(SocketKind.Seat, Vehicles.Tractor.DriverPosition, ParentJoint: Joint.Body)],
    });

    public static Toy Car(Colour? body = null, Colour? roof = null) =>
        GetOrBuild((body, roof), () => new Car("Car", body ?? Palette.Sky, roof ?? Palette.Milk, Palette.Honey).Create());

    public static Toy PoliceCar() => GetOrBuild(Vehicles.PoliceCar.Create);

    public static Toy Taxi() => GetOrBuild(Vehicles.Taxi.Create);

    public static Toy RacingCar(Colour? body = null, Colour? stripe = null) =>
        GetOrBuild((body, stripe), () => new RacingCar(body ?? Palette.Poppy, stripe ?? Palette.Honey).Create());

    /// <summary>Returns a fire engine with a ladder that rotates, rises and extends. There is a basket at its end.</summary>
    public static Toy FireEngine(Colour? colour = null) =>
        GetOrBuild(colour, () => new FireEngine(colour ?? Palette.Poppy).Create());

    /// <summary>Returns a lorry with pegs on its bed, onto which bricks can be clipped.</summary>
    public static Toy Lorry(Colour? cab = null, Colour? bed = null) =>
        GetOrBuild((cab, bed), () => new FlatbedLorry(cab ?? Palette.Ocean, bed ?? Palette.Honey).Create());

    public static Toy RubbishLorry(Colour? body = null, Colour? cab = null) =>
        GetOrBuild((body, cab), () => new RubbishLorry(body ?? Palette.Leaf, cab ?? Palette.Carrot).Create());

    /// <summary>Returns a dump truck with a bed that tips up.</summary>
    public static Toy Dumper(Colour? cab = null, Colour? bed = null) =>
        GetOrBuild((cab, bed), () => new Dumper(cab ?? Palette.Honey, bed ?? Palette.Carrot).Create());

    public static Toy Submarine(Colour? hull = null, Colour? trim = null) =>
        GetOrBuild((hull, trim), () => new Submarine(hull ?? Palette.Honey, trim ?? Palette.Carrot).Create());

    public static Toy Helicopter(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new Helicopter(body ?? Palette.Poppy, trim ?? Palette.Milk).Create());

    public static Toy Ambulance() => GetOrBuild(Vehicles.Ambulance.Create);

    public static Toy DeliveryVan(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new DeliveryVan(body ?? Palette.Plum, trim ?? Palette.Honey).Create());

    public static Toy IceCreamVan() =>
        GetOrBuild(() => new ShopVan("Ice-cream van", Palette.Sky, Palette.Blossom, ShopSigns.DrawIceCream).Create());

    public static Toy PizzaVan() =>
        GetOrBuild(() => new ShopVan("Pizza van", Palette.Leaf, Palette.Poppy, PizzaSign.DrawPizza).Create());

    public static Toy CakeVan() =>
        GetOrBuild(() => new ShopVan("Cake van", Palette.Blossom, Palette.Plum, CakeSign.DrawCake).Create());

    public static Toy HoneyVan() =>
        GetOrBuild(() => new ShopVan("Honey van", Palette.Honey, Palette.Carrot, ShopSigns.DrawHoneyPot).Create());

    /// <summary>Returns a camper van with a roof that can be raised.</summary>
    public static Toy CamperVan(Colour? lower = null, Colour? upper = null) =>
        GetOrBuild((lower, upper), () => new CamperVan(lower ?? Palette.Lagoon, upper ?? Palette.Milk).Create());

    /// <summary>Returns a school bus with seats for a driver and four children.</summary>
    public static Toy SchoolBus(Colour? colour = null) =>
        GetOrBuild(colour, () => new SchoolBus(colour ?? Palette.Honey).Create());

    /// <summary>Returns a double-decker bus with seats on both decks. The upper deck is open.</summary>
    public static Toy Bus(Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((colour, trim), () => new DoubleDeckerBus(colour ?? Palette.Poppy, trim ?? Palette.Milk).Create());

    /// <summary>Returns a digger whose turret, boom, stick and scoop move.</summary>
    public static Toy Digger(Colour? body = null, Colour? arm = null) =>
        GetOrBuild((body, arm), () => new Digger(body ?? Palette.Honey, arm ?? Palette.Carrot).Create());

    public static Toy Bulldozer(Colour? body = null, Colour? blade = null) =>
        GetOrBuild((body, blade), () => new Bulldozer(body ?? Palette.Honey, blade ?? Palette.Milk.Mix(Palette.Night, .3f)).Create());

    public static Toy Crane(Colour? body = null, Colour? arm = null) =>
        GetOrBuild((body, arm), () => new Crane(body ?? Palette.Ocean, arm ?? Palette.Honey).Create());

    public static Toy WreckingBall(Colour? body = null, Colour? arm = null) =>
        GetOrBuild((body, arm), () => new WreckingBall(body ?? Palette.Carrot, arm ?? Palette.Honey).Create());

    public static Toy Bicycle(Colour? frame = null, Colour? trim = null) =>
        GetOrBuild((frame, trim), () => new Bicycle(frame ?? Palette.Lagoon, trim ?? Palette.Honey).Create());

    public static Toy Motorbike(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new Motorbike(body ?? Palette.Sky, trim ?? Palette.Milk).Create());

    public static Toy Scooter(Colour? deck = null, Colour? trim = null) =>
        GetOrBuild((deck, trim), () => new Scooter(deck ?? Palette.Plum, trim ?? Palette.Honey).Create());

    public static Toy Skateboard(Colour? deck = null, Colour? wheels = null) =>
        GetOrBuild((deck, wheels), () => new Skateboard(deck ?? Palette.Carrot, wheels ?? Palette.Sky).Create());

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
            RiggedModel = Vehicles.SailingBoat.CreateModel(hull ?? Palette.Poppy, sail ?? Palette.Milk, trim ?? Palette.Honey),
            IdleClip = RideClips.Sailing,
            Sockets = [new(SocketKind.Stand, Vehicles.SailingBoat.SailorPosition, ParentJoint: Joint.Body, CustomName: "Deck")],
        });

    /// <summary>Returns a rowing boat with moving oars.</summary>
    public static Toy RowingBoat(Colour? hull = null, Colour? trim = null) =>
        GetOrBuild((hull, trim), () => new RowingBoat(hull ?? Palette.Ocean, trim ?? Palette.Milk).Create());

    public static Toy Canoe(Colour? hull = null, Colour? stripe = null) =>
        GetOrBuild((hull, stripe), () => new Canoe(hull ?? Palette.Poppy, stripe ?? Palette.Honey).Create());

    public static Toy Raft(Colour? sail = null) =>
        GetOrBuild(sail, () => new Raft(sail ?? Palette.Honey).Create());

    /// <summary>Returns a steamer with pegs on its foredeck.</summary>
    public static Toy Ship(Colour? hull = null, Colour? trim = null) =>
        GetOrBuild((hull, trim), () => new Ship(hull ?? Palette.Ocean, trim ?? Palette.Poppy).Create());

    public static Toy PirateShip(Colour? hull = null, Colour? sail = null) =>
        GetOrBuild((hull, sail), () => new PirateShip(hull ?? Palette.Cocoa.Mix(Palette.Carrot, .25f), sail ?? Palette.Milk).Create());

    public static Toy Plane(Colour? body = null, Colour? wings = null) =>
        GetOrBuild((body, wings), () => new PropellerPlane(body ?? Palette.Poppy, wings ?? Palette.Honey).Create());

    public static Toy Airliner(Colour? stripe = null, Colour? tail = null) =>
        GetOrBuild((stripe, tail), () => new Airliner(stripe ?? Palette.Sky, tail ?? Palette.Carrot).Create());

    public static Toy HotAirBalloon(params Colour[] colours) => GetOrBuild(string.Join(' ', colours),
        () => new HotAirBalloon(colours.Length > 0 ? colours : [Palette.Poppy, Palette.Honey, Palette.Sky]).Create());

    public static Toy Rocket(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new Rocket(body ?? Palette.Milk, trim ?? Palette.Poppy).Create());

    public static Toy Shuttle(Colour? trim = null) =>
        GetOrBuild(trim, () => new Shuttle(trim ?? Palette.Ocean).Create());

    /// <summary>Returns a planetary rover with a rotating antenna.</summary>
    public static Toy Rover(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new Rover(body ?? Palette.Milk, trim ?? Palette.Carrot).Create());

    public static Toy FlyingSaucer(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new FlyingSaucer(body ?? Palette.Lime, trim ?? Palette.Plum).Create());

    /// <summary>
    /// Returns a railway engine with a friendly face at the front. Place the first carriage at a distance of <see
    /// cref="Trains.EngineToCarriageDistance"/>.
    /// </summary>
    public static Toy TrainEngine(Colour? body = null, Colour? trim = null) => GetOrBuild((body, trim), () => new()
    {
        Name = "Train engine",
        RiggedModel = SteamEngine.CreateModel(body ?? Palette.Poppy, trim ?? Palette.Honey),
        IdleClip = RideClips.Chugging,
        Sockets = [new(SocketKind.Stand, SteamEngine.DriverPosition, ParentJoint: Joint.Body, CustomName: "Driver")],
    });

    /// <summary>Returns a railway carriage with a roof and a row of seats.</summary>
    public static Toy Carriage(Colour? body = null, Colour? roof = null) =>
        GetOrBuild((body, roof), () => new RailwayCarriage(body ?? Palette.Sky, roof ?? Palette.Poppy).Create());

    /// <summary>Returns an open railway wagon with pegs, onto which bricks can be clipped. Figures sit on the middle pegs.</summary>
    public static Toy Wagon(Colour? floor = null, Colour? ends = null, Colour? wheels = null) =>
        GetOrBuild((floor, ends, wheels), () => new()
        {
            Name = "Wagon",
            RiggedModel = RailwayWagon.CreateModel(floor ?? Palette.Leaf, ends ?? Palette.Carrot, wheels ?? Palette.Honey),
            IdleClip = RideClips.Chugging,
            Sockets =
            [
                new(SocketKind.Seat, RailwayWagon.GetSeatPosition(1), ParentJoint: Joint.Body),
                new(SocketKind.Seat, RailwayWagon.GetSeatPosition(-1), ParentJoint: Joint.Body, CustomName: "Back seat"),
                .. Pegs.CreateGrid(width: 3, depth: 4, RailwayWagon.GetSeatPosition(0), Joint.Body),
            ],
        });

    /// <summary>Returns a tank wagon for water, milk or juice.</summary>
    public static Toy TankWagon(Colour? tank = null, Colour? wheels = null) =>
        GetOrBuild((tank, wheels), () => new TankWagon(tank ?? Palette.Milk, wheels ?? Palette.Poppy).Create());
}
