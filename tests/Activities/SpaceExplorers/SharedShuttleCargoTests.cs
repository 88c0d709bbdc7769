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
    public void An_incomplete_load_is_replaced_by_a_random_one_that_stays_the_same()
    {
        Shuttle.AddCargoType(CargoType.Teddy);
        var cargo = Shuttle.GetCargo();
        Assert.Equal(3, cargo.Distinct().Count());
        cargo.Clear();
        Assert.Equal(Shuttle.GetCargo(), Shuttle.GetCargo());
        Assert.Equal(3, Shuttle.GetCargo().Count);
    }
}
