namespace Mobbi.PlayHouse;

/// <summary>Peg on a chair at the dinner table. It tells the table which character sits there.</summary>
sealed class SnapPegDinnerTable : BaseSnapPeg
{
    public DinnerTableActivity table = null!;

    /// <summary>Factor for the distance to the chair. Chairs with a low value are taken first.</summary>
    public int Priority = 1;

    /// <summary>Point on the floor from which characters hop onto the chair.</summary>
    public Transform FloorMark = null!;

    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        if (item is KitchenCharacter sitter) table.AddCharacter(sitter);
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        if (item is KitchenCharacter sitter) table.RemoveCharacter(sitter);
    }
}
