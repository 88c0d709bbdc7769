namespace Mobbi;

/// <summary>Slot for a single food item, at the position of its object. The slot is free while the object has no children.</summary>
public class FoodSlot : Component, IFoodPlace
{
    public Transform FoodParent => Transform;
}
