namespace Mobbi.FoodFun;

/// <summary>Table of the park with two stools. It has room for one pizza.</summary>
public sealed class ParkTable : PizzaParkStation, IFoodPlace
{
    public Transform FoodParent => ItemRef;

    /// <summary>Returns a random customer who sits at the park's table, or null.</summary>
    public Human? GetSeatedCustomer() =>
        occupyPegs.Select(static seat => seat.AttachedItemAsHuman).OfType<Human>().ToList().RandomElement();
}
