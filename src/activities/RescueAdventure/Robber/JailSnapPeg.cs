namespace Mobbi.RescueAdventure;

/// <summary>The place in the cell. Its door opens for whoever is carried in, and shuts behind him.</summary>
public sealed class JailSnapPeg : BaseSnapPeg
{
    public Jail jail = null!;

    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        if (item is Animal { IsDragged: true }) jail.OpenDoor();
    }

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        if (jail.IsDoorOpen) jail.ShutDoor();
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        jail.CloseBehind();
    }
}
