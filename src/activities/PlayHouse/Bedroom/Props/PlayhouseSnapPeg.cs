namespace Mobbi.PlayHouse;

/// <summary>Snap peg inside the toy house, which has room for one character.</summary>
sealed class PlayhouseSnapPeg : BaseSnapPeg
{
    public BaseSnapPeg[] others = [];

    public override bool IsAvailable => isAvailable && Array.TrueForAll(others, static other => other.AttachedItem is null);

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        (item as BedroomKid)?.SetDancing(false);
    }
}
