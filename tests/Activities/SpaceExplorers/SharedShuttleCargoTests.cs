namespace Mobbi.SpaceExplorers.Tests;

public sealed class SharedShuttleCargoTests
{
    static SharedShuttleCargo Record => SharedShuttleCargo.Instance;

    public SharedShuttleCargoTests() => Record.ClearAll();

    [Fact]
    public void The_two_pilots_who_boarded_first_fly()
    {
        foreach (var type in (PilotType[])[PilotType.Female, PilotType.Pug, PilotType.Male]) Record.AddPilotType(type);
        Assert.Equal([PilotType.Female, PilotType.Pug], Record.GetPilots());
    }

    [Fact]
    public void An_incomplete_load_is_replaced_by_a_random_one_that_stays_the_same()
    {
        Record.AddCargoType(CargoType.Teddy);
        var cargo = Record.GetCargo();
        Assert.Equal(3, cargo.Distinct().Count());
        cargo.Clear();
        Assert.Equal(Record.GetCargo(), Record.GetCargo());
        Assert.Equal(3, Record.GetCargo().Count);
    }
}
