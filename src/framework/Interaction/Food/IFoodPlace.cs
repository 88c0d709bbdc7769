namespace Mobbi;

/// <summary>Somewhere to put a <see cref="DraggableFood"/>: a plate, an oven, a slot on a table.</summary>
public interface IFoodPlace
{
    /// <summary>Where food lies; a place without one is passed over.</summary>
    Transform? FoodSpot { get; }

    bool IsFree => FoodSpot is { Children.Count: 0 };

    /// <summary>Takes it for good.</summary>
    void Take(DraggableFood food) => food.LayOn(FoodSpot!, food.GripFor(this));

    /// <summary>Food has come near, whether there is room for it or not: a door may open.</summary>
    void HandleHoveredOver() { }

    void HandleHoveredAway() { }

    /// <summary>Food that had snapped into it has been dragged on.</summary>
    void HandleSnappedAway(DraggableFood food) { }
}
