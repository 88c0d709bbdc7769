namespace Mobbi.FoodFun;

/// <summary>Snap peg on a seat at the café table. A customer sitting on it is ready to eat.</summary>
public sealed class SnapPegTable : BaseSnapPeg
{
    public SnapPegTable() => IsSitPegForHuman = true;
}
