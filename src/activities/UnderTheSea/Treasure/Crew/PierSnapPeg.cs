namespace Mobbi.UnderTheSea;

/// <summary>
/// Snap peg for a passenger on the pier. Notifies the passenger when the player snaps it to the peg, lets go of it or drags it away.
/// </summary>
public sealed class PierSnapPeg : BaseSnapPeg
{
    public override void AnimalDragAttached(ISnappable item) => (item as SubmarinePassenger)?.DragAttachedToPier();

    public override void AnimalAttachedReleased(ISnappable item) => (item as SubmarinePassenger)?.ReleasedOnPier();

    public override void AnimalDragDetached(ISnappable item) => (item as SubmarinePassenger)?.DragDetachedFromPier();
}
