namespace Toybox.Toys;

// Vehicles, boats, aircraft and spacecraft.
public partial class Toy
{
    public static Toy Tractor(Colour? body = null, Colour? trim = null) => Once((nameof(Tractor), body, trim), () => new()
    {
        Name = "Tractor",
        Puppet = Tractors.Tractor(body ?? Palette.Ocean, trim ?? Palette.Honey),
        IdleClip = RideClips.Chugging,
        Sockets = [new(SocketKind.Seat, Tractors.Seat, ParentJoint: Joint.Body)],
    });

    public static Toy Car(Colour? body = null, Colour? roof = null) =>
        Once((nameof(Car), body, roof), () => Cars.Car("Car", body ?? Palette.Sky, roof ?? Palette.Milk, Palette.Honey));

    public static Toy PoliceCar() => Once(nameof(PoliceCar), Cars.PoliceCar);

    public static Toy Taxi() => Once(nameof(Taxi), Cars.Taxi);

    public static Toy RacingCar(Colour? body = null, Colour? stripe = null) =>
        Once((nameof(RacingCar), body, stripe), () => Cars.RacingCar(body ?? Palette.Poppy, stripe ?? Palette.Honey));

    /// <summary>Fire engine with a ladder that rotates, rises and extends. There is a basket at its end.</summary>
    public static Toy FireEngine(Colour? colour = null) =>
        Once((nameof(FireEngine), colour), () => Lorries.FireEngine(colour ?? Palette.Poppy));

    /// <summary>Lorry with pegs on its bed, onto which bricks can be plugged.</summary>
    public static Toy Lorry(Colour? cab = null, Colour? bed = null) =>
        Once((nameof(Lorry), cab, bed), () => Lorries.Lorry(cab ?? Palette.Ocean, bed ?? Palette.Honey));

    public static Toy RubbishLorry(Colour? body = null, Colour? cab = null) =>
        Once((nameof(RubbishLorry), body, cab), () => Lorries.RubbishLorry(body ?? Palette.Leaf, cab ?? Palette.Carrot));

    /// <summary>Dump truck with a bed that tips up.</summary>
    public static Toy Dumper(Colour? cab = null, Colour? bed = null) =>
        Once((nameof(Dumper), cab, bed), () => Lorries.Dumper(cab ?? Palette.Honey, bed ?? Palette.Carrot));

    public static Toy Submarine(Colour? hull = null, Colour? trim = null) =>
        Once((nameof(Submarine), hull, trim), () => VehicleShells.Submarine(hull ?? Palette.Honey, trim ?? Palette.Carrot));

    public static Toy Helicopter(Colour? body = null, Colour? trim = null) =>
        Once((nameof(Helicopter), body, trim), () => VehicleShells.Helicopter(body ?? Palette.Poppy, trim ?? Palette.Milk));

    public static Toy Ambulance() => Once(nameof(Ambulance), Vans.Ambulance);

    public static Toy DeliveryVan(Colour? body = null, Colour? trim = null) =>
        Once((nameof(DeliveryVan), body, trim), () => Vans.DeliveryVan(body ?? Palette.Plum, trim ?? Palette.Honey));

    public static Toy IceCreamVan() =>
        Once(nameof(IceCreamVan), () => Vans.ShopVan("Ice-cream van", Palette.Sky, Palette.Blossom, ShopSigns.IceCream));

    public static Toy PizzaVan() => Once(nameof(PizzaVan), () => Vans.ShopVan("Pizza van", Palette.Leaf, Palette.Poppy, ShopSigns.Pizza));

    public static Toy CakeVan() => Once(nameof(CakeVan), () => Vans.ShopVan("Cake van", Palette.Blossom, Palette.Plum, ShopSigns.Cake));

    public static Toy HoneyVan() => Once(nameof(HoneyVan), () =>
        Vans.ShopVan("Honey van", Palette.Honey, Palette.Carrot, ShopSigns.HoneyPot));

    /// <summary>Camper van with a roof that can be raised.</summary>
    public static Toy CamperVan(Colour? lower = null, Colour? upper = null) =>
        Once((nameof(CamperVan), lower, upper), () => Vans.CamperVan(lower ?? Palette.Lagoon, upper ?? Palette.Milk));

    /// <summary>School bus with seats for a driver and four children.</summary>
    public static Toy SchoolBus(Colour? colour = null) => Once((nameof(SchoolBus), colour), () => Vans.SchoolBus(colour ?? Palette.Honey));

    /// <summary>Double-decker bus with seats on both decks. The upper deck is open.</summary>
    public static Toy Bus(Colour? colour = null, Colour? trim = null) =>
        Once((nameof(Bus), colour, trim), () => Vans.Bus(colour ?? Palette.Poppy, trim ?? Palette.Milk));

    /// <summary>Digger whose turret, boom, stick and scoop move.</summary>
    public static Toy Digger(Colour? body = null, Colour? arm = null) =>
        Once((nameof(Digger), body, arm), () => Diggers.Digger(body ?? Palette.Honey, arm ?? Palette.Carrot));

    public static Toy Bulldozer(Colour? body = null, Colour? blade = null) => Once((nameof(Bulldozer), body, blade), () =>
        Diggers.Bulldozer(body ?? Palette.Honey, blade ?? Palette.Milk.Mix(Palette.Night, .3f)));

    public static Toy Crane(Colour? body = null, Colour? arm = null) =>
        Once((nameof(Crane), body, arm), () => Diggers.Crane(body ?? Palette.Ocean, arm ?? Palette.Honey));

    public static Toy WreckingBall(Colour? body = null, Colour? arm = null) =>
        Once((nameof(WreckingBall), body, arm), () => Diggers.WreckingBall(body ?? Palette.Carrot, arm ?? Palette.Honey));

    public static Toy Bicycle(Colour? frame = null, Colour? trim = null) =>
        Once((nameof(Bicycle), frame, trim), () => Bicycles.Bicycle(frame ?? Palette.Lagoon, trim ?? Palette.Honey));

    public static Toy Motorbike(Colour? body = null, Colour? trim = null) =>
        Once((nameof(Motorbike), body, trim), () => Bicycles.Motorbike(body ?? Palette.Sky, trim ?? Palette.Milk));

    public static Toy Scooter(Colour? deck = null, Colour? trim = null) =>
        Once((nameof(Scooter), deck, trim), () => Bicycles.Scooter(deck ?? Palette.Plum, trim ?? Palette.Honey));

    public static Toy Skateboard(Colour? deck = null, Colour? wheels = null) =>
        Once((nameof(Skateboard), deck, wheels), () => Bicycles.Skateboard(deck ?? Palette.Carrot, wheels ?? Palette.Sky));

    public static Toy Wheelchair(Colour? frame = null) => Once((nameof(Wheelchair), frame), () => new()
    {
        Name = "Wheelchair", Puppet = Wheelchairs.Wheelchair(frame ?? Palette.Poppy), IdleClip = RideClips.Parked,
        Sockets = [new(SocketKind.Seat, Wheelchairs.Seat, ParentJoint: Joint.Body)],
    });

    public static Toy SailingBoat(Colour? hull = null, Colour? sail = null, Colour? trim = null) =>
        Once((nameof(SailingBoat), hull, sail, trim), () => new()
        {
            Name = "Sailing boat", Puppet = Boats.Boat(hull ?? Palette.Poppy, sail ?? Palette.Milk, trim ?? Palette.Honey),
            IdleClip = RideClips.Sailing,
            Sockets = [new(SocketKind.Stand, Boats.Deck, ParentJoint: Joint.Body, CustomName: "Deck")],
        });

    /// <summary>Rowing boat with moving oars.</summary>
    public static Toy RowingBoat(Colour? hull = null, Colour? trim = null) =>
        Once((nameof(RowingBoat), hull, trim), () => Boats.RowingBoat(hull ?? Palette.Ocean, trim ?? Palette.Milk));

    public static Toy Canoe(Colour? hull = null, Colour? stripe = null) =>
        Once((nameof(Canoe), hull, stripe), () => Boats.Canoe(hull ?? Palette.Poppy, stripe ?? Palette.Honey));

    public static Toy Raft(Colour? sail = null) => Once((nameof(Raft), sail), () => Boats.Raft(sail ?? Palette.Honey));

    /// <summary>Steamer with pegs on its foredeck.</summary>
    public static Toy Ship(Colour? hull = null, Colour? trim = null) =>
        Once((nameof(Ship), hull, trim), () => Boats.Ship(hull ?? Palette.Ocean, trim ?? Palette.Poppy));

    public static Toy PirateShip(Colour? hull = null, Colour? sail = null) => Once((nameof(PirateShip), hull, sail), () =>
        Boats.PirateShip(hull ?? Palette.Cocoa.Mix(Palette.Carrot, .25f), sail ?? Palette.Milk));

    public static Toy Plane(Colour? body = null, Colour? wings = null) =>
        Once((nameof(Plane), body, wings), () => Aircraft.Plane(body ?? Palette.Poppy, wings ?? Palette.Honey));

    public static Toy Airliner(Colour? stripe = null, Colour? tail = null) =>
        Once((nameof(Airliner), stripe, tail), () => Aircraft.Airliner(stripe ?? Palette.Sky, tail ?? Palette.Carrot));

    public static Toy HotAirBalloon(params Colour[] colours) => Once((nameof(HotAirBalloon), string.Join(' ', colours)), () =>
        Aircraft.HotAirBalloon(colours.Length > 0 ? colours : [Palette.Poppy, Palette.Honey, Palette.Sky]));

    public static Toy Rocket(Colour? body = null, Colour? trim = null) =>
        Once((nameof(Rocket), body, trim), () => Spacecraft.Rocket(body ?? Palette.Milk, trim ?? Palette.Poppy));

    public static Toy Shuttle(Colour? trim = null) => Once((nameof(Shuttle), trim), () => Spacecraft.Shuttle(trim ?? Palette.Ocean));

    /// <summary>Planetary rover with a rotating antenna.</summary>
    public static Toy Rover(Colour? body = null, Colour? trim = null) =>
        Once((nameof(Rover), body, trim), () => Spacecraft.Rover(body ?? Palette.Milk, trim ?? Palette.Carrot));

    public static Toy FlyingSaucer(Colour? body = null, Colour? trim = null) =>
        Once((nameof(FlyingSaucer), body, trim), () => Spacecraft.FlyingSaucer(body ?? Palette.Lime, trim ?? Palette.Plum));

    /// <summary>
    /// Railway engine with a friendly face at the front. Place the first carriage at a distance of <see cref="Trains.EngineToCarriage"/>.
    /// </summary>
    public static Toy TrainEngine(Colour? body = null, Colour? trim = null) => Once((nameof(TrainEngine), body, trim), () => new()
    {
        Name = "Train engine", Puppet = Trains.Engine(body ?? Palette.Poppy, trim ?? Palette.Honey), IdleClip = RideClips.Chugging,
        Sockets = [new(SocketKind.Stand, Trains.Cab, ParentJoint: Joint.Body, CustomName: "Driver")],
    });

    /// <summary>Railway carriage with a roof and a row of seats.</summary>
    public static Toy Carriage(Colour? body = null, Colour? roof = null) =>
        Once((nameof(Carriage), body, roof), () => Trains.Carriage(body ?? Palette.Sky, roof ?? Palette.Poppy));

    /// <summary>Open railway wagon with pegs, onto which bricks can be plugged. Figures sit on the middle pegs.</summary>
    public static Toy Wagon(Colour? floor = null, Colour? ends = null, Colour? wheels = null) =>
        Once((nameof(Wagon), floor, ends, wheels), () => new()
        {
            Name = "Wagon", Puppet = Trains.Wagon(floor ?? Palette.Leaf, ends ?? Palette.Carrot, wheels ?? Palette.Honey),
            IdleClip = RideClips.Chugging,
            Sockets = [new(SocketKind.Seat, Trains.Seat(1), ParentJoint: Joint.Body),
                new(SocketKind.Seat, Trains.Seat(-1), ParentJoint: Joint.Body, CustomName: "Back seat"),
                .. Pegs.CreateGrid(3, 4, Trains.Seat(0), Joint.Body)],
        });

    /// <summary>Tank wagon for water, milk or juice.</summary>
    public static Toy TankWagon(Colour? tank = null, Colour? wheels = null) =>
        Once((nameof(TankWagon), tank, wheels), () => Trains.Tank(tank ?? Palette.Milk, wheels ?? Palette.Poppy));
}
