namespace Mobbi;

/// <summary>Food place: a drop target for <see cref="DraggableFood"/>, such as a plate, an oven or a slot on a table.</summary>
public interface IFoodPlace
{
    /// <summary>Transform to which dropped food is attached, or null if the food place is currently unavailable.</summary>
    Transform? FoodParent { get; }

    bool IsFree => FoodParent is { Children.Count: 0 };

    /// <summary>Attaches food that has been dropped on the food place.</summary>
    void Take(DraggableFood food) => food.AttachTo(FoodParent!, food.GetGrip(this));

    /// <summary>Called when food is dragged near the food place, even if it is occupied. For example, an oven can open its door.</summary>
    void HandleHoveredOver() { }

    void HandleHoveredAway() { }

    /// <summary>Called when food that had snapped to the food place is dragged away.</summary>
    void HandleSnappedAway(DraggableFood food) { }
}
