namespace Mobbi.FoodFun;

/// <summary>
/// Depth lane for a customer who is dragged in the park. Each customer gets a separate lane, so that customers do not overlap when they are
/// put down.
/// </summary>
public sealed class ZDrag : Component
{
    public PizzaCustomer? Customer { get; set; }

    public bool IsAvailable => Customer is null;

    /// <summary>
    /// Returns whether the customer is to the right of this depth lane's own position, and so blocks the way to the pizza stall.
    /// </summary>
    public bool IsCustomerToTheRight() => Customer?.Transform.Position.X > Transform.Position.X;
}
