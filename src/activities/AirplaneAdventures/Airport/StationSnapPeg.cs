namespace Mobbi.AirplaneAdventures;

/// <summary>Snap peg that notifies its station when a character is dragged onto it, dragged off it, or released on it.</summary>
public sealed class StationSnapPeg : BaseSnapPeg
{
    public Station parentStation = null!;

    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        parentStation.DragAttachItem(item.transform.Object);
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        parentStation.DragDetachItem(item.transform.Object);
    }

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        parentStation.AssignItem(item.transform.Object);
    }
}
