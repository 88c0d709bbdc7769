namespace Mobbi.SpaceExplorers.Tests;

public sealed class SharedShuttleCargoTests
{
    static SharedShuttleCargo Shuttle => SharedShuttleCargo.Instance;

    public SharedShuttleCargoTests() => Shuttle.ClearAll();

    [Fact]
    public void The_two_pilots_who_boarded_first_fly()
    {
        Shuttle.AddPilotType(PilotType.Female);
        Shuttle.AddPilotType(PilotType.Pug);
        Shuttle.AddPilotType(PilotType.Male);

        Assert.Equal([PilotType.Female, PilotType.Pug], Shuttle.GetPilots());
    }

    [Fact]
    public void An_incomplete_load_is_replaced_by_three_different_items()
    {
        Shuttle.AddCargoType(CargoType.Teddy);

        var load = Shuttle.GetCargo();
        Assert.Equal(3, load.Count);
        Assert.Distinct(load);
    }

    [Fact]
    public void The_load_stays_the_same_even_if_a_caller_empties_the_returned_list()
    {
        Shuttle.AddCargoType(CargoType.Teddy);
        var load = Shuttle.GetCargo();
        CargoType[] initialLoad = [.. load];

        load.Clear();

        Assert.Equal(initialLoad, Shuttle.GetCargo());
    }
}
