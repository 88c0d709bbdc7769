namespace Mobbi.PlayHouse;

/// <summary>Peg (<see cref="BaseSnapPeg"/>) on a chair at the dinner table, which registers the character that sits there.</summary>
sealed class SnapPegDinnerTable : BaseSnapPeg
{
    public DinnerTableActivity table = null!;

    /// <summary>Multiplier of the distance to the chair when a character chooses the nearest chair. Low values are preferred.</summary>
    public int Priority = 1;

    /// <summary>Point on the floor from which characters hop onto this chair.</summary>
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
