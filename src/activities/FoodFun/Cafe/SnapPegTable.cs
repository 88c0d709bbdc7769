namespace Mobbi.FoodFun;

/// <summary>A seat at the café's table: whoever is on it is ready to eat.</summary>
public sealed class SnapPegTable : BaseSnapPeg
{
    public SnapPegTable() => IsSitPegForHuman = true;
}
