namespace Mobbi.FoodFun;

/// <summary>A depth lane: whoever is dragged gets one, so that no two who are put down stand in each other.</summary>
public sealed class ZDrag : Component
{
    public PizzaCustomer? Customer { get; set; }

    public bool IsAvailable => Customer is null;

    /// <summary>He stands in the way of those who come to the stall.</summary>
    public bool IsCustomerToTheRight() => Customer?.Transform.Position.X > Transform.Position.X;
}
