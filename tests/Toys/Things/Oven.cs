using Mobbi;

namespace Toybox.Toys.Tests.Things;

/// <summary>Test double for an oven. Opens while food is dragged over it.</summary>
sealed class Oven : Component, IFoodPlace
{
    public bool IsOpen { get; private set; }

    public Transform FoodParent => Transform;

    public void HandleHoveredOver() => IsOpen = true;

    public void HandleHoveredAway() => IsOpen = false;
}
