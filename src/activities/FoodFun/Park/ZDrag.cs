namespace Mobbi.FoodFun;

/// <summary>
/// Depth lane for dragging a customer in the park. Each customer gets their own, so that customers do not overlap when dropped.
/// </summary>
public sealed class ZDrag : Component
{
    public PizzaCustomer? Customer { get; set; }

    public bool IsAvailable => Customer is null;

    /// <summary>Returns whether the customer is to the right of this lane's own position, blocking the way to the pizza stall.</summary>
    public bool IsCustomerToTheRight() => Customer?.Transform.Position.X > Transform.Position.X;
}
