namespace Mobbi.SpaceExplorers.Tests;

public sealed class SharedShuttleCargoTests
{
    static SharedShuttleCargo Record => SharedShuttleCargo.Instance;

    public SharedShuttleCargoTests() => Record.ClearAll();

    [Fact]
    public void Whoever_boarded_first_flies()
    {
        foreach (var type in (PilotType[])[PilotType.Female, PilotType.Pug, PilotType.Male]) Record.AddPilotType(type);
        Assert.Equal([PilotType.Female, PilotType.Pug], Record.GetPilots());
    }

    [Fact]
    public void A_load_that_is_not_complete_is_replaced_once_and_for_all()
    {
        Record.AddCargoType(CargoType.Teddy);
        var cargo = Record.GetCargo();
        Assert.Equal(3, cargo.Distinct().Count());
        cargo.Clear();
        Assert.Equal(Record.GetCargo(), Record.GetCargo());
        Assert.Equal(3, Record.GetCargo().Count);
    }
}
