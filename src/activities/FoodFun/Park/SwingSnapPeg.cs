namespace Mobbi.FoodFun;

/// <summary>The seat of the swing: whoever sits there swings along.</summary>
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
