namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Base class for cabins that hold one character, such as the toilet. The door opens when a character is dragged in, and closes when the
/// character is released.
/// </summary>
public abstract class Cabin : StationWithDoor
{
    /// <summary>Visitor in the cabin, or null. A visitor who is still jumping in does not count.</summary>
    protected AirportVisitor? Visitor =>
        StationPeg?.AttachedItem is AirportVisitor visitor && visitor.Transform.Parent == StationPeg.Transform ? visitor : null;

    public override void AssignItem(SceneObject item)
    {
        base.AssignItem(item);
        Close();
    }

    public override void DragAttachItem(SceneObject item) => Open();

    public override void DragDetachItem(SceneObject item) => Close();
}
