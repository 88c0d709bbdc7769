namespace Mobbi.RescueAdventure;

/// <summary>
/// Snap peg inside the jail cell. The cell door opens when a character is dragged onto the peg, and closes when the character is dropped.
/// </summary>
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
        jail.CloseAfterEscape();
    }
}
