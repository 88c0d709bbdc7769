namespace Mobbi.Treehouse;

/// <summary>
/// Spot in a dream tree where the dreaming kid can stand. Belongs to the floor (<see cref="TreeBlock"/>) above it in the hierarchy.
/// </summary>
public sealed class CheckPoint : AttachPoint
{
    /// <summary>Spot on the upper floor that a kid hops to from here, or null. Only set at the top of a ladder.</summary>
    public CheckPoint? nextPoint;

    public TreeBlock Floor => this.RequireInParents<TreeBlock>();
}
