namespace Mobbi.PlayHouse;

/// <summary>A chair at the dinner table, which tells the table who sits there.</summary>
sealed class SnapPegDinnerTable : BaseSnapPeg
{
    public DinnerTableActivity table = null!;

    /// <summary>Its distance counts so many times: chairs with a low number are taken first.</summary>
    public int Priority = 1;

    /// <summary>From where one hops onto it.</summary>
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
