namespace Mobbi;

/// <summary>Finds drop targets for food near a pointer: characters' hands, and food places.</summary>
/// <param name="Reach">Maximum screen distance from the pointer, as a fraction of the screen height.</param>
/// <param name="CurrentTargets">Current drop targets of the food, or null if it is not dragged.</param>
readonly record struct FoodTargetSearch(DraggableFood Food, PointerEvent Pointer, float Reach, FoodDragTargets? CurrentTargets = null)
{
    /// <summary>Returns the nearest character that can take the food in its empty hands, or null if none is within reach.</summary>
    public ICanHoldItem? FindHolder() => DistanceUtils.GetNearest(Food.Holders, this, static (holder, search) =>
    {
        if (!search.CanTakeFood(holder)) return null;
        var distance = search.MeasureWithinReach(holder.GetReachPoint());
        // The raised hands may be out of reach. If only they counted, the character would keep raising and lowering them.
        if (search.CurrentTargets?.GetLoweredReachPoint(holder) is not { } loweredReachPoint) return distance;
        var loweredDistance = search.MeasureWithinReach(loweredReachPoint);
        return distance is null || loweredDistance < distance ? loweredDistance : distance;
    });

    /// <summary>Returns the nearest food place that accepts the food, or null if none is within reach.</summary>
    public IFoodPlace? FindPlace(bool includeOccupied = false) =>
        DistanceUtils.GetNearest(Food.Places, (Search: this, IncludeOccupied: includeOccupied), static (place, state) =>
            state.Search.HasRoom(place, state.IncludeOccupied) ? state.Search.MeasureWithinReach(place.FoodParent!.Position) : null);

    bool CanTakeFood(ICanHoldItem holder)
    {
        bool hasFreeHands = holder.HasEmptyHands() && holder.ItemHoldParent is { Object.IsActiveInHierarchy: true };
        return hasFreeHands && Food.IsSuitable(holder);
    }

    bool HasRoom(IFoodPlace place, bool includeOccupied)
    {
        bool isAvailable = place.IsAlive() && place.FoodParent is not null && (includeOccupied || place.IsFree);
        return isAvailable && Food.IsSuitable(place);
    }

    // Returns the distance on the screen between the pointer and a point in world space, or null if the point is not within reach.
    float? MeasureWithinReach(Vector3 point)
    {
        float distance = DraggableFood.GetScreenDistance(Pointer, point);
        return distance < Reach ? distance : null;
    }
}
