namespace Mobbi;

/// <summary>Place on which <see cref="DraggableFood"/> can be put, such as a plate, an oven or a slot on a table.</summary>
public interface IFoodPlace
{
    /// <summary>Transform of the place to which food is attached, or null if the place is currently unavailable.</summary>
    Transform? FoodSpot { get; }

    bool IsFree => FoodSpot is { Children.Count: 0 };

    /// <summary>Attaches food that has been dropped on the place.</summary>
    void Take(DraggableFood food) => food.AttachTo(FoodSpot!, food.GetGrip(this));

    /// <summary>
    /// Reacts to food that is dragged near the place, even if the place is occupied. For example, an oven can open its door.
    /// </summary>
    void HandleHoveredOver() { }

    void HandleHoveredAway() { }

    /// <summary>Called when food that had snapped to the place is dragged away.</summary>
    void HandleSnappedAway(DraggableFood food) { }
}
