namespace Mobbi.FoodFun;

/// <summary>Snap peg on the swing's seat. A character on it becomes a child of the seat, and swings with it.</summary>
public sealed class SwingSnapPeg : BaseSnapPeg
{
    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        item.transform.Parent = Transform.Parent;
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        item.transform.Parent = null;
    }
}
