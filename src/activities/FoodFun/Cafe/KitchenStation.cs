namespace Mobbi.FoodFun;

/// <summary>
/// A place of the café that staff walk to, with a spot for one item. Mixer and oven have a lid; the others never swing one.
/// </summary>
public abstract class KitchenStation : StationWithDoor, IFoodPlace
{
    public Transform ItemRef = null!;

    public CafeItem? Item => ItemRef.Children.Count == 0 ? null : ItemRef.Children[0].Get<CafeItem>();

    Transform IFoodPlace.FoodSpot => ItemRef;

    protected static CornerCafeActivityController Cafe => CornerCafeActivityController.Instance!;

    /// <summary>A tap on it, or on what lies on it.</summary>
    public virtual void HandleTap() { }

    public virtual void DragItemHoveredOver() { }

    public virtual void DragItemHoveredAway() { }

    /// <summary>In place of whatever was there.</summary>
    public override void AssignItem(SceneObject item) => Replace(ItemRef, item);

    /// <summary>The baker comes if her hands are free.</summary>
    public void CallStaff()
    {
        if (Cafe.Grandma is { HasEmptyHands: true, IsLifting: false }) Cafe.Grandma.GoToActivity(this);
    }

    void IFoodPlace.Take(DraggableFood food) => AssignItem(food.Object);

    void IFoodPlace.HandleHoveredOver() => DragItemHoveredOver();

    void IFoodPlace.HandleHoveredAway() => DragItemHoveredAway();

    protected static void Replace(Transform target, SceneObject item)
    {
        if (item.Transform.Parent != target) Utils.DestroyAllChildren(target);
        item.Transform.PlaceOn(target);
    }
}
