namespace Mobbi;

/// <summary>A simple place for food, at the position of its object. It is free while it has no children.</summary>
public class FoodSlot : Component, IFoodPlace
{
    public Transform FoodSpot => Transform;
}
