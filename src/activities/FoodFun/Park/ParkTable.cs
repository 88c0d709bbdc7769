namespace Mobbi.FoodFun;

/// <summary>The table with its stools, and room for one pizza.</summary>
public sealed class ParkTable : PizzaParkStation, IFoodPlace
{
    public Transform FoodSpot => ItemRef;

    /// <summary>Any of those who sit there.</summary>
    public Human? GetSeatedCustomer() =>
        occupyPegs.Select(static seat => seat.AttachedItemAsHuman).OfType<Human>().ToList().RandomElement();
}
