namespace Mobbi.PlayHouse;

/// <summary>A place on the bed. It tucks the kid in and scares the pug, and is shut while a neighbour is taken.</summary>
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
