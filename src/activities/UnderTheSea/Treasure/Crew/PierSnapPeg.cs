namespace Mobbi.UnderTheSea;

/// <summary>A place on the pier, which tells its passenger what the finger does.</summary>
public sealed class PierSnapPeg : BaseSnapPeg
{
    public override void AnimalDragAttached(ISnappable item) => (item as SubmarinePassenger)?.DragAttachedToPier();

    public override void AnimalAttachedReleased(ISnappable item) => (item as SubmarinePassenger)?.ReleasedOnPier();

    public override void AnimalDragDetached(ISnappable item) => (item as SubmarinePassenger)?.DragDetachedFromPier();
}
