namespace Mobbi.FoodFun;

/// <summary>Pizza stall in the park. The counter has room for two customers and one pizza.</summary>
public sealed class ParkPizzaStand : PizzaParkStation
{
    /// <summary>Whether there is nobody at the counter or on the way there.</summary>
    public bool IsCounterFree => occupyPegs.TrueForAll(static peg => peg.IsAvailableAndUnoccupied);

    /// <summary>Returns a customer standing at the counter, or null if there is none.</summary>
    public PizzaCustomer? GetWaitingCustomer() => GetOccupant(0) as PizzaCustomer ?? GetOccupant(1) as PizzaCustomer;
}
