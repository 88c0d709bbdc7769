namespace Mobbi.FoodFun;

/// <summary>Pizza stall of the park. Two customers can stand at the counter, which has room for one pizza.</summary>
public sealed class ParkPizzaStand : PizzaParkStation
{
    /// <summary>Returns a customer who stands at the counter of the pizza stall, or null.</summary>
    public PizzaCustomer? GetWaitingCustomer() => GetOccupant(0) as PizzaCustomer ?? GetOccupant(1) as PizzaCustomer;
}
