namespace Mobbi.RescueAdventure;

/// <summary>
/// Peg (<see cref="BaseSnapPeg"/>) inside the jail cell. The door opens when the player drags a character onto the peg, and closes when the
/// player releases the character.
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
