namespace Mobbi.FoodFun;

/// <summary>Café table for customers. New food goes to the nearest free spot, or replaces the nearest food if no spot is free.</summary>
public sealed class ServingTable : KitchenStation
{
    /// <summary>Penalty added to the squared distance of occupied spots, so that free spots are preferred.</summary>
    const float OccupiedPenalty = 1000;

    public Transform[] ItemRefs = [];

    public override void CharacterReachedFloorMark(ComplexCharacter staff) => (staff as WaitingStaff)?.ReachedServingTable(this);

    public override void AssignItem(SceneObject item)
    {
        PlaceItem(FindSpot(item), item);
        if (item.Get<FoodItem>() is { } food) Cafe.FoodServedOnTable(food);
    }

    Transform FindSpot(SceneObject item) => ItemRefs.MinBy(spot =>
    {
        float distanceSquared = Vector3.DistanceSquared(spot.Position, item.Transform.Position);
        return spot.Children.Count > 0 ? distanceSquared + OccupiedPenalty : distanceSquared;
    })!;

    public FoodItem? GetClosestFoodOnTable(Vector3 refPos) =>
        FindNearest(ItemRefs.Select(static spot => spot.GetInChildren<FoodItem>()).OfType<FoodItem>(), refPos);

    static T? FindNearest<T>(IEnumerable<T> components, Vector3 position) where T : Component =>
        components.MinBy(component => Vector3.Distance(component.Transform.Position, position));

    public CafeCustomer? GetClosestAvailableIdleGuest(Vector3 refPos) =>
        FindNearest(Cafe.SittingCustomers.Where(static customer => customer is { ReadyToEat: true, HasEmptyHands: true }), refPos);
}
