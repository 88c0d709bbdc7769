namespace Mobbi.ConstructionSite;

/// <summary>Lunch table with its seats and food slots.</summary>
public sealed class Table : Component
{
    /// <summary>Penalty added to the squared distance of occupied food slots when empty ones are preferred.</summary>
    const float TakenPenalty = 1000;

    /// <summary>Maximum distance between a seat and the feet of a worker who is standing on it, in units.</summary>
    const float SeatRadius = .3f;

    public SnapPegDinnerTable[] sitPegs = [];

    /// <summary>Spot where workers wait for a free seat at the lunch table.</summary>
    public Transform waitSpot = null!;

    public FoodSlot[] foodRefParents = [];

    /// <summary>Returns the first free seat, or null. A seat is taken until the last worker has got off it.</summary>
    public SnapPegDinnerTable? GetAvailableSitPeg() =>
        Array.Find(sitPegs, static seat => seat.AttachedItem is null && !IsAnyoneStandingOn(seat));

    static bool IsAnyoneStandingOn(SnapPegDinnerTable seat) => TimeForBreakActivityController.Instance.WorkersAtLunch
        .Any(worker => Vector3.Distance(worker.Transform.Position, seat.Transform.Position) < SeatRadius);

    /// <summary>Returns the food slot on the table that is nearest to a position.</summary>
    /// <param name="preferEmpty">Whether to return an occupied slot only if all slots are occupied.</param>
    public Transform GetClosestFoodRef(Vector3 refPos, bool preferEmpty)
    {
        return foodRefParents.Select(static slot => slot.Transform).MinBy(GetCost)!;

        float GetCost(Transform slot)
        {
            float penalty = preferEmpty && slot.Children.Count > 0 ? TakenPenalty : 0;
            return Vector3.DistanceSquared(slot.Position, refPos) + penalty;
        }
    }

    /// <summary>Returns the meal on the table that is nearest to a position, or null if there is none.</summary>
    public FoodItem? GetClosestFoodOnTable(Vector3 refPos)
    {
        var foodOnTable = foodRefParents.Select(static slot => FoodItem.FindOn(slot.Transform)).OfType<FoodItem>();
        return foodOnTable.MinBy(food => Vector3.DistanceSquared(food.Transform.Position, refPos));
    }
}
