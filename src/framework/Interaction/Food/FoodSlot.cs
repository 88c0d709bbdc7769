namespace Mobbi;

/// <summary>Place for one piece of food, at the position of its object. The place is free while the object has no children.</summary>
public class FoodSlot : Component, IFoodPlace
{
    public Transform FoodSpot => Transform;
}
