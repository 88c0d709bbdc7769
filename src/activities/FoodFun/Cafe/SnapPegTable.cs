namespace Mobbi.FoodFun;

/// <summary>Snap point (<see cref="BaseSnapPeg"/>) on a seat at the café's table. A customer who sits on it is ready to eat.</summary>
public sealed class SnapPegTable : BaseSnapPeg
{
    public SnapPegTable() => IsSitPegForHuman = true;
}
