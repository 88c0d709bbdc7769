namespace Mobbi.FoodFun;

/// <summary>
/// Base class for the stations of the café, such as the counter, to which the staff walk. A station has a spot for one item. Only the mixer
/// and the oven use the door of the base class.
/// </summary>
public abstract class KitchenStation : StationWithDoor, IFoodPlace
{
    /// <summary>Position at which an item is put on the kitchen station.</summary>
    public Transform ItemRef = null!;

    public CafeItem? Item => ItemRef.Children.Count == 0 ? null : ItemRef.Children[0].Get<CafeItem>();

    /// <summary>Whether the station opens as soon as a staff member comes near.</summary>
    public virtual bool OpensOnApproach => true;

    Transform IFoodPlace.FoodParent => ItemRef;

    protected static CornerCafeActivityController Cafe => CornerCafeActivityController.Instance!;

    /// <summary>Reacts to a tap on the station or the item on it. Has no effect unless it is overridden.</summary>
    public virtual void HandleTap() { }

    public virtual void DragItemHoveredOver() { }

    public virtual void DragItemHoveredAway() { }

    /// <summary>Puts an item on the station. The previous item is destroyed.</summary>
    public override void AssignItem(SceneObject item) => PlaceItem(ItemRef, item);

    /// <summary>Calls the baker to the station, if her hands are free.</summary>
    public void CallStaff()
    {
        if (Cafe.Grandma is { HasEmptyHands: true, IsLifting: false }) Cafe.Grandma.GoToActivity(this);
    }

    void IFoodPlace.Take(DraggableFood food) => AssignItem(food.Object);

    void IFoodPlace.HandleHoveredOver() => DragItemHoveredOver();

    void IFoodPlace.HandleHoveredAway() => DragItemHoveredAway();

    /// <summary>Puts an item on a spot of the station, and destroys the previous item.</summary>
    protected static void PlaceItem(Transform spot, SceneObject item)
    {
        if (item.Transform.Parent != spot) Utils.DestroyAllChildren(spot);
        item.Transform.AttachTo(spot);
    }
}
