namespace Mobbi.PlayHouse;

/// <summary>
/// Snap peg on the bed. A kid on this peg lies under the blanket, whereas the pug gets scared there. Unavailable while a character is on a
/// nearby snap peg.
/// </summary>
sealed class BedSnapPeg : BaseSnapPeg
{
    public Blanket blanket = null!;
    public BaseSnapPeg[] nearbyPegs = [];

    public override bool IsAvailable => isAvailable && Array.TrueForAll(nearbyPegs, static peg => peg.AttachedItem is null);

    public bool IsFree => IsAvailable && AttachedItem is null;

    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        (item as BedroomPug)?.DogPlacedOnBed();
        if (item is not BedroomKid kid) return;
        blanket.SetOccupied(true);
        kid.GetIntoBed();
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        (item as BedroomPug)?.DogRemovedFromBed();
        if (item is not BedroomKid kid) return;
        blanket.SetOccupied(false);
        kid.GetOutOfBed();
    }
}
