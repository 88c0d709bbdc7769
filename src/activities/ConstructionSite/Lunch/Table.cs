namespace Mobbi.ConstructionSite;

/// <summary>Component for the lunch table, with its seats and its slots for food.</summary>
public sealed class Table : Component
{
    /// <summary>Penalty that is added to the squared distance of occupied food slots when empty slots are preferred.</summary>
    const float TakenPenalty = 1000;

    public SnapPegDinnerTable[] sitPegs = [];

    /// <summary>Position where workers wait for a free seat at the lunch table.</summary>
    public Transform waitSpot = null!;

    public FoodSlot[] foodRefParents = [];

    public SnapPegDinnerTable? GetAvailableSitPeg() => Array.Find(sitPegs, static seat => seat.AttachedItem is null);

    /// <summary>Returns the slot for food on the table that is nearest to a position.</summary>
    /// <param name="preferEmpty">Whether an occupied slot is only returned if all slots are occupied.</param>
    public Transform GetClosestFoodRef(Vector3 refPos, bool preferEmpty)
    {
        return foodRefParents.Select(static slot => slot.Transform).MinBy(GetCost)!;

        float GetCost(Transform slot)
        {
            float penalty = preferEmpty && slot.Children.Count > 0 ? TakenPenalty : 0;
            return Vector3.DistanceSquared(slot.Position, refPos) + penalty;
        }
    }

    /// <summary>Returns the meal on the table that is nearest to a position, or null.</summary>
    public FoodItem? GetClosestFoodOnTable(Vector3 refPos)
    {
        var foodOnTable = foodRefParents.Select(static slot => FoodItem.FindOn(slot.Transform)).OfType<FoodItem>();
        return foodOnTable.MinBy(food => Vector3.DistanceSquared(food.Transform.Position, refPos));
    }
}
