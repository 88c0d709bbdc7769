namespace Mobbi;

/// <summary>
/// Slot for one food item, which becomes a child of the slot's object. The slot is free while the object has no children.
/// </summary>
public class FoodSlot : Component, IFoodPlace
{
    public Transform FoodParent => Transform;
}
