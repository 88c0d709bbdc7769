namespace Mobbi.ConstructionSite;

/// <summary>
/// Peg (<see cref="BaseSnapPeg"/>) on the toilet. The door opens when a figure is dragged above the peg, and closes when the figure sits
/// down.
/// </summary>
public sealed class SnapPegToilet : BaseSnapPeg
{
    public Toilet toilet = null!;

    public SnapPegToilet() => IsSitPegForHuman = true;

    public override void AnimalDragAttached(ISnappable item)
    {
        toilet.OpenDoor();
        base.AnimalDragAttached(item);
    }

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        toilet.CloseDoor(0);
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        toilet.CloseDoor(1);
    }
}
