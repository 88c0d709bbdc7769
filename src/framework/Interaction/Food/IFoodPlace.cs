namespace Mobbi;

/// <summary>Drop target for <see cref="DraggableFood"/>, such as a plate, an oven or a slot on a table.</summary>
public interface IFoodPlace
{
    /// <summary>Parent transform for food dropped here, or null if the food place is currently unavailable.</summary>
    Transform? FoodParent { get; }

    bool IsFree => FoodParent is { Children.Count: 0 };

    /// <summary>Attaches food that was dropped on the food place.</summary>
    void Take(DraggableFood food) => food.AttachTo(FoodParent!, food.GetGrip(this));

    /// <summary>Called when food is dragged near the food place, even if it is occupied. For example, an oven opens its door.</summary>
    void HandleHoveredOver() { }

    void HandleHoveredAway() { }

    /// <summary>Called when food that has snapped to the food place is dragged away again.</summary>
    void HandleSnappedAway(DraggableFood food) { }
}
