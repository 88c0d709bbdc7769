namespace Mobbi.FoodFun;

/// <summary>
/// Base class for café stations that staff walk to, such as the counter. Each has a place for one item. Only the mixer and the oven use
/// the door functionality.
/// </summary>
public abstract class KitchenStation : StationWithDoor, IFoodPlace
{
    /// <summary>Position for the item on the station.</summary>
    public Transform ItemRef = null!;

    public CafeItem? Item => ItemRef.Children.Count == 0 ? null : ItemRef.Children[0].Get<CafeItem>();

    /// <summary>Whether the station opens automatically when a staff member approaches.</summary>
    public virtual bool OpensOnApproach => true;

    Transform IFoodPlace.FoodParent => ItemRef;

    protected static CornerCafeActivityController Cafe => CornerCafeActivityController.Instance!;

    /// <summary>Handles a tap on the station or the item on it. Does nothing by default.</summary>
    public virtual void HandleTap() { }

    public virtual void DragItemHoveredOver() { }

    public virtual void DragItemHoveredAway() { }

    /// <summary>Puts an item on the station, replacing and destroying any previous item.</summary>
    public override void AssignItem(SceneObject item) => PlaceItem(ItemRef, item);

    /// <summary>Calls the baker to the station if her hands are free.</summary>
    public void CallStaff()
    {
        if (Cafe.Grandma is { HasEmptyHands: true, IsLifting: false }) Cafe.Grandma.GoToActivity(this);
    }

    void IFoodPlace.Take(DraggableFood food) => AssignItem(food.Object);

    void IFoodPlace.HandleHoveredOver() => DragItemHoveredOver();

    void IFoodPlace.HandleHoveredAway() => DragItemHoveredAway();

    /// <summary>Puts an item in a spot on the station, replacing and destroying any previous item.</summary>
    protected static void PlaceItem(Transform spot, SceneObject item)
    {
        if (item.Transform.Parent != spot) Utils.DestroyAllChildren(spot);
        var (position, rotation) = (item.Transform.Position, item.Transform.Rotation);
        item.Transform.AttachTo(spot);
        item.Transform.GlideFrom(position, rotation);
    }
}
