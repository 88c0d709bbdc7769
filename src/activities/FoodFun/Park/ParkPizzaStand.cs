namespace Mobbi.FoodFun;

/// <summary>The stall: two spots before the counter, and one on it.</summary>
public sealed class ParkPizzaStand : PizzaParkStation
{
    public PizzaCustomer? GetWaitingCustomer() => GetOccupant(0) as PizzaCustomer ?? GetOccupant(1) as PizzaCustomer;
}
