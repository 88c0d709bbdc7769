namespace Mobbi.ConstructionSite;

/// <summary>The seat in the toilet. The door opens for whoever is held over it, and shuts behind him.</summary>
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
