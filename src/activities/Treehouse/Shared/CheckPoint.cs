namespace Mobbi.Treehouse;

/// <summary>A spot in the tree where somebody can stand. Each belongs to the floor below it.</summary>
public sealed class CheckPoint : AttachPoint
{
    /// <summary>Where one hops from here: off the top of a ladder.</summary>
    public CheckPoint? nextPoint;

    public TreeBlock Floor => this.RequireAbove<TreeBlock>();
}
