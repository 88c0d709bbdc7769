namespace Mobbi.FoodFun;

/// <summary>The pizza stall. Two customers can stand at the counter, and one pizza can lie on it.</summary>
public sealed class ParkPizzaStand : PizzaParkStation
{
    /// <summary>Returns a customer who stands at the counter, or null.</summary>
    public PizzaCustomer? GetWaitingCustomer() => GetOccupant(0) as PizzaCustomer ?? GetOccupant(1) as PizzaCustomer;
}
