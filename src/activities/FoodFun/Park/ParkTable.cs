namespace Mobbi.FoodFun;

/// <summary>The table with two stools. There is room for one pizza on it.</summary>
public sealed class ParkTable : PizzaParkStation, IFoodPlace
{
    public Transform FoodSpot => ItemRef;

    /// <summary>Returns a random customer who sits at the table, or null.</summary>
    public Human? GetSeatedCustomer() =>
        occupyPegs.Select(static seat => seat.AttachedItemAsHuman).OfType<Human>().ToList().RandomElement();
}
