namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for a passenger's place on the pier. Notifies the passenger when the player attaches, releases or detaches it.
/// </summary>
public sealed class PierSnapPeg : BaseSnapPeg
{
    public override void AnimalDragAttached(ISnappable item) => (item as SubmarinePassenger)?.DragAttachedToPier();

    public override void AnimalAttachedReleased(ISnappable item) => (item as SubmarinePassenger)?.ReleasedOnPier();

    public override void AnimalDragDetached(ISnappable item) => (item as SubmarinePassenger)?.DragDetachedFromPier();
}
