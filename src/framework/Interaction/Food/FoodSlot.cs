namespace Mobbi;

/// <summary>A place for food that is nothing but a spot, and free while nothing hangs on it.</summary>
public class FoodSlot : Component, IFoodPlace
{
    public Transform FoodSpot => Transform;
}
