namespace Mobbi.Treehouse;

/// <summary>Point in a dream tree at which the dreamer can stand. It belongs to the floor above it in the hierarchy.</summary>
public sealed class CheckPoint : AttachPoint
{
    /// <summary>Point to which the dreamer hops from here. Only set for the top of a ladder.</summary>
    public CheckPoint? nextPoint;

    public TreeBlock Floor => this.RequireAbove<TreeBlock>();
}
