namespace Mobbi.SpaceExplorers;

/// <summary>Who and what is on board. The child decides it before the launch, and all later places ask.</summary>
public sealed class SharedShuttleCargo
{
    public const int NumCargoItems = 3;
    public const int NumPilots = 2;

    readonly List<CargoType> cargo = [];
    readonly List<PilotType> pilots = [];

    static SharedShuttleCargo() => World.Ended += static () => Instance.ClearAll();

    public static SharedShuttleCargo Instance { get; } = new();

    public void AddPilotType(PilotType type) => pilots.Add(type);

    public void AddCargoType(CargoType type) => cargo.Add(type);

    public void ClearPilots() => pilots.Clear();

    public void ClearCargo() => cargo.Clear();

    public void ClearAll()
    {
        ClearPilots();
        ClearCargo();
    }

    /// <summary>The first two who went on board. If there are not so many, others are picked, and stay.</summary>
    public List<PilotType> GetPilots() => FirstOf(pilots, NumPilots);

    /// <summary>The same for the first three things.</summary>
    public List<CargoType> GetCargo() => FirstOf(cargo, NumCargoItems);

    static List<T> FirstOf<T>(List<T> list, int count) where T : struct, Enum
    {
        if (list.Count < count)
        {
            var all = Enum.GetValues<T>();
            Chance.Shuffle(all);
            list.Clear();
            list.AddRange(all[..count]);
        }
        return list[..count];
    }
}
