namespace Mobbi.ConstructionSite;

/// <summary>The lunch table: its seats, the slots for food, and where one waits for a seat.</summary>
public sealed class Table : Component
{
    /// <summary>A taken slot counts as so much further away, squared.</summary>
    const float TakenPenalty = 1000;

    public SnapPegDinnerTable[] sitPegs = [];
    public Transform waitSpot = null!;
    public FoodSlot[] foodRefParents = [];

    public SnapPegDinnerTable? GetAvailableSitPeg() => Array.Find(sitPegs, static seat => seat.AttachedItem is null);

    public Transform GetClosestFoodRef(Vector3 refPos, bool preferEmpty) => foodRefParents.Select(static slot => slot.Transform)
        .MinBy(slot => Vector3.DistanceSquared(slot.Position, refPos) + (preferEmpty && slot.Children.Count > 0 ? TakenPenalty : 0))!;

    public FoodItem? GetClosestFoodOnTable(Vector3 refPos) =>
        foodRefParents.Select(static slot => FoodItem.On(slot.Transform)).OfType<FoodItem>()
        .MinBy(food => Vector3.DistanceSquared(food.Transform.Position, refPos));
}
