namespace Mobbi.Cars;

/// <summary>Stores the last car that the player has built. All sub-scenes share it until the app is closed.</summary>
public static class CarSelector
{
    public enum DriverType { None, HipsterDad, YellowJacketKid, BlueJacketMan, GroovyGranny, WhitePug, RedRacer, BlueRacer }

    public enum BaseType { None, Big_1_Aqua, Big_1_White, Big_2_Aqua, Big_2_White, Big_3_White, Small }

    public enum TopType
    {
        None, Vintage, RaceCar_Red, RaceCar_White, PoliceCar, Van_Surf, Van_Camper, Van_Bakery, Truck_Excavator, Truck_Fire, Truck_Garbage,
        SmallCar_Yellow, SmallCar_Red, SmallCar_Blue, SmallCar_Coral, SportsCar, SmallCar_Green,
    }

    /// <summary>Car base type with the top types that suit it.</summary>
    public readonly record struct BaseTopOptions(BaseType BaseType, params TopType[] TopTypes)
    {
        public static readonly BaseTopOptions Empty = new(BaseType.None, TopType.None);
    }

    static readonly BaseTopOptions[] options =
    [
        new(BaseType.Big_1_Aqua, TopType.SportsCar, TopType.RaceCar_White),
        new(BaseType.Big_1_White, TopType.RaceCar_Red),
        new(BaseType.Big_3_White, TopType.Vintage, TopType.Van_Surf),
    ];

    static readonly DriverType[] driverOptions =
        [DriverType.RedRacer, DriverType.BlueRacer, DriverType.GroovyGranny, DriverType.HipsterDad, DriverType.BlueJacketMan];

    static DriverType playerDefinedDriver;
    static BaseType playerDefinedBase;
    static TopType playerDefinedTop;

    static CarSelector()
    {
        Reset();
        World.Resetting += Reset;

        static void Reset() => SetPlayerDefinedCar(DriverType.RedRacer, BaseType.Big_1_White, TopType.RaceCar_Red);
    }

    public static void SetPlayerDefinedCar(DriverType carDriver, BaseType carBase, TopType carTop)
    {
        playerDefinedDriver = carDriver;
        playerDefinedBase = carBase;
        playerDefinedTop = carTop;
    }

    /// <summary>Clears the car that the player has built. A random car replaces it until the player builds a new one.</summary>
    internal static void ClearPlayerDefinedCar() => SetPlayerDefinedCar(DriverType.None, BaseType.None, TopType.None);

    /// <summary>Returns the last car that the player has built, with its driver, or a random car if there is none.</summary>
    public static (DriverType Driver, BaseType Base, TopType Top) GetPlayerDefinedCar()
    {
        bool isCarDefined =
            playerDefinedDriver != DriverType.None && playerDefinedBase != BaseType.None && playerDefinedTop != TopType.None;
        return isCarDefined ? (playerDefinedDriver, playerDefinedBase, playerDefinedTop) : GetRandomCar();
    }

    /// <summary>Returns a random dream car with its driver.</summary>
    public static (DriverType Driver, BaseType Base, TopType Top) GetRandomCar()
    {
        var option = options.RandomElement(BaseTopOptions.Empty);
        var top = option.TopTypes.RandomElement(TopType.None);
        return (GetDriverByTop(top), option.BaseType, top);
    }

    /// <summary>Prefabs of all cars that customers dream of.</summary>
    public static IEnumerable<Car> DreamCars =>
        options.SelectMany(static option => option.TopTypes.Select(top => new Car(option.BaseType, top)));

    /// <summary>Returns the driver who dreams of a car with this top, or a random driver if nobody does.</summary>
    public static DriverType GetDriverByTop(TopType top) => top switch
    {
        TopType.Vintage => DriverType.GroovyGranny,
        TopType.RaceCar_Red => DriverType.RedRacer,
        TopType.RaceCar_White => DriverType.BlueRacer,
        TopType.Van_Surf => DriverType.HipsterDad,
        TopType.SportsCar => DriverType.BlueJacketMan,
        _ => driverOptions.RandomElement(DriverType.RedRacer),
    };
}
