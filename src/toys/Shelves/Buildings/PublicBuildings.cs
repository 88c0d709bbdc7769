namespace Toybox.Toys;

// Factory methods for public buildings, and buildings for vehicles.
public partial record Toy
{
    /// <summary>Returns a fire station with a roller door that is large enough for all fire engines.</summary>
    public static Toy FireStation() => GetOrBuild(Garages.FireStation.CreateToy);

    public static Toy PoliceStation() => GetOrBuild(Garages.PoliceStation.CreateToy);

    public static Toy Hospital() => GetOrBuild(Scenery.Hospital.CreateToy);

    /// <summary>Returns a school with a bell that rings.</summary>
    public static Toy School(Colour? walls = null) =>
        GetOrBuild(walls, () => new School(walls ?? Palette.Honey).CreateToy());

    /// <summary>Returns an airport control tower with a rotating antenna. A figure can stand behind its windows.</summary>
    public static Toy AirportTower(Colour? trim = null) =>
        GetOrBuild(trim, () => new AirportTower(trim ?? Palette.Carrot).CreateToy());

    public static Toy StationHouse(Colour? walls = null, Colour? trim = null, Colour? roof = null) =>
        GetOrBuild((walls, trim, roof), () =>
            new StationHouse(walls ?? Palette.Straw.Mix(Palette.Milk, .5f), trim ?? Palette.Milk, roof ?? Palette.Lagoon).CreateToy());

    public static Toy Garage(Colour? walls = null, Colour? door = null) =>
        GetOrBuild((walls, door), () => Garages.CreateRepairShop(walls ?? Palette.Carrot, door ?? Palette.Ocean).CreateToy());

    /// <summary>Returns a drive-through car wash. Cars drive through it along the x axis.</summary>
    public static Toy CarWash(Colour? frame = null, Colour? brushes = null) =>
        GetOrBuild((frame, brushes), () => new CarWash(frame ?? Palette.Poppy, brushes ?? Palette.Sky).CreateToy());

    /// <summary>Returns a filling station with a fuel pump and a charging point.</summary>
    public static Toy FillingStation(Colour? roof = null, Colour? pump = null) =>
        GetOrBuild((roof, pump), () => new FillingStation(roof ?? Palette.Poppy, pump ?? Palette.Poppy).CreateToy());
}
