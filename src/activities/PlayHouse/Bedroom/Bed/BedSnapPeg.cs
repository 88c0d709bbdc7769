namespace Mobbi.PlayHouse;

/// <summary>Peg on the bed. It covers the kid with the blanket, scares the pug, and is unavailable while a nearby peg is taken.</summary>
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
        blanket.Cover(true);
        kid.GetIntoBed();
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        (item as BedroomPug)?.DogRemovedFromBed();
        if (item is not BedroomKid kid) return;
        blanket.Cover(false);
        kid.GetOutOfBed();
    }
}
