namespace Mobbi.FoodFun;

/// <summary>Pizza stall in the park. Its counter has room for two customers and one pizza.</summary>
public sealed class ParkPizzaStand : PizzaParkStation
{
    /// <summary>Whether nobody stands at the counter, and nobody is on the way there.</summary>
    public bool IsCounterFree => occupyPegs.TrueForAll(static peg => peg.IsAvailableAndUnoccupied);

    /// <summary>Returns a customer who stands at the counter of the pizza stall, or null.</summary>
    public PizzaCustomer? GetWaitingCustomer() => GetOccupant(0) as PizzaCustomer ?? GetOccupant(1) as PizzaCustomer;
}
