namespace Mobbi.Treehouse;

/// <summary>
/// Component for a point in a dream tree at which the dreaming child can stand. It belongs to the floor (<see cref="TreeBlock"/>) that is
/// its ancestor.
/// </summary>
public sealed class CheckPoint : AttachPoint
{
    /// <summary>Point on the upper floor to which a child hops from here, or null. Only set at the top of a ladder.</summary>
    public CheckPoint? nextPoint;

    public TreeBlock Floor => this.RequireInParents<TreeBlock>();
}
