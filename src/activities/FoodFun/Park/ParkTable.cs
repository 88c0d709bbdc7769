namespace Mobbi.FoodFun;

/// <summary>Picnic table in the park, with two stools and room for one pizza.</summary>
public sealed class ParkTable : PizzaParkStation, IFoodPlace
{
    public Transform FoodParent => ItemRef;

    /// <summary>Returns a random customer sitting at the table, or null if there is none.</summary>
    public Human? GetSeatedCustomer() =>
        occupyPegs.Select(static seat => seat.AttachedItemAsHuman).OfType<Human>().ToList().RandomElement();
}
