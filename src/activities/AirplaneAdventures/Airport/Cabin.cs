namespace Mobbi.AirplaneAdventures;

/// <summary>A station whose door opens for whoever is carried up to it, and shuts behind them.</summary>
public abstract class Cabin : StationWithDoor
{
    protected AirportVisitor? Visitor => StationPeg?.AttachedItem as AirportVisitor;

    public override void AssignItem(SceneObject item)
    {
        base.AssignItem(item);
        Close();
    }

    public override void DragAttachItem(SceneObject item) => Open();

    public override void DragDetachItem(SceneObject item) => Close();
}
