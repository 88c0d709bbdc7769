namespace Mobbi.SpaceExplorers;

/// <summary>Crew and cargo that the player loaded into the shuttle before the launch, shared with all later sub-scenes.</summary>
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

    /// <summary>Returns the first two astronauts who boarded. If there are fewer, picks a random crew and stores it.</summary>
    public List<PilotType> GetPilots() => TakeOrFillAtRandom(pilots, NumPilots);

    static List<T> TakeOrFillAtRandom<T>(List<T> list, int count) where T : struct, Enum
    {
        if (list.Count < count)
        {
            var all = Enum.GetValues<T>();
            GameRandom.Shuffle(all);
            list.Clear();
            list.AddRange(all[..count]);
        }
        return list[..count];
    }

    /// <summary>Returns the first three cargo items that were loaded. If there are fewer, picks random items and stores them.</summary>
    public List<CargoType> GetCargo() => TakeOrFillAtRandom(cargo, NumCargoItems);
}
