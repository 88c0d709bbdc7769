namespace Mobbi.PlayHouse;

/// <summary>Snap peg on a chair at the dinner table. Registers the character sitting there.</summary>
sealed class SnapPegDinnerTable : BaseSnapPeg
{
    public DinnerTableActivity table = null!;

    /// <summary>
    /// Distance multiplier for this chair when a character looks for the nearest one. Lower values make the chair more attractive.
    /// </summary>
    public int Priority = 1;

    /// <summary>Spot on the floor from which characters hop onto this chair.</summary>
    public Transform FloorMark = null!;

    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        if (item is KitchenCharacter diner) table.AddCharacter(diner);
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        if (item is KitchenCharacter diner) table.RemoveCharacter(diner);
    }
}
