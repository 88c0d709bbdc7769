namespace Mobbi.ConstructionSite;

/// <summary>
/// Snap peg on the toilet seat. The door opens when a character is dragged above the peg, and closes when the character sits down.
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
