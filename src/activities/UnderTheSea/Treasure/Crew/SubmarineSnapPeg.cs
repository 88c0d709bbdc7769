namespace Mobbi.UnderTheSea;

/// <summary>Snap peg for a seat in the submarine. A passenger dropped on it becomes its child and travels along.</summary>
public sealed class SubmarineSnapPeg : BaseSnapPeg
{
    public SubmarineController submarine = null!;

    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        (item as SubmarinePassenger)?.DragAttachedToSubmarine();
        submarine.PunchDown();
    }

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        item.transform.Parent = Transform;
        (item as SubmarinePassenger)?.ReleasedInSubmarine();
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        item.transform.Parent = null;
        (item as SubmarinePassenger)?.DragDetachedFromSubmarine();
    }
}
