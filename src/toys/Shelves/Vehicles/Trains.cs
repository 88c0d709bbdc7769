namespace Toybox.Toys;

// Factory methods for train engines and wagons.
public partial record Toy
{
    /// <summary>
    /// Returns a railway engine with a friendly face at the front. <see cref="Trains.EngineToCarriageDistance"/> is the distance to the
    /// first carriage.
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

    /// <summary>Returns a flat railway wagon with pegs for bricks. Figures sit on the middle pegs.</summary>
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
