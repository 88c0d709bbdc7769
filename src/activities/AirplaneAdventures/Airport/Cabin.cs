namespace Mobbi.AirplaneAdventures;

/// <summary>A station whose door opens for whoever is carried up to it, and shuts behind them.</summary>
public abstract class Cabin : StationWithDoor
{
    /// <summary>Who is inside. Whoever is still on the way in has the peg already.</summary>
    protected AirportVisitor? Visitor =>
        StationPeg?.AttachedItem is AirportVisitor one && one.Transform.Parent == StationPeg.Transform ? one : null;

    public override void AssignItem(SceneObject item)
    {
        base.AssignItem(item);
        Close();
    }

    public override void DragAttachItem(SceneObject item) => Open();

    public override void DragDetachItem(SceneObject item) => Close();
}
