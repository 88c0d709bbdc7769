namespace Mobbi.FoodFun;

/// <summary>
/// Depth lane for a dragged customer. Each customer gets a separate lane, so that customers who are put down do not overlap.
/// </summary>
public sealed class ZDrag : Component
{
    public PizzaCustomer? Customer { get; set; }

    public bool IsAvailable => Customer is null;

    /// <summary>Whether the lane's customer stands where he blocks the way to the stall.</summary>
    public bool IsCustomerToTheRight() => Customer?.Transform.Position.X > Transform.Position.X;
}
