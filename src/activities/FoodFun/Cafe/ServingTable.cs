namespace Mobbi.FoodFun;

/// <summary>The guests' table. What is brought goes to the nearest free spot on it, or replaces what lies on the nearest.</summary>
public sealed class ServingTable : KitchenStation
{
    public Transform[] ItemRefs = [];

    public override void CharacterReachedFloorMark(ComplexCharacter staff) => (staff as WaitingStaff)?.ReachedServingTable(this);

    public override void AssignItem(SceneObject item)
    {
        Replace(ItemRefs.MinBy(target =>
            Vector3.DistanceSquared(target.Position, item.Transform.Position) + (target.Children.Count > 0 ? 1000 : 0))!, item);
        if (item.Get<FoodItem>() is { } food) Cafe.FoodServedOnTable(food);
    }

    public FoodItem? GetClosestFoodOnTable(Vector3 refPos) =>
        Nearest(ItemRefs.Select(static target => target.GetBelow<FoodItem>()).OfType<FoodItem>(), refPos);

    public CafeCustomer? GetClosestAvailableIdleGuest(Vector3 refPos) =>
        Nearest(Cafe.SittingCustomers.Where(static guest => guest is { ReadyToEat: true, HasEmptyHands: true }), refPos);

    static T? Nearest<T>(IEnumerable<T> things, Vector3 to) where T : Component =>
        things.MinBy(thing => Vector3.Distance(thing.Transform.Position, to));
}
