namespace Mobbi.ConstructionSite;

/// <summary>The spot in the ground where a dragged claw digs.</summary>
public sealed class DiggableBlock : Component
{
    /// <summary>The depth at which the arm's target moves over the hole.</summary>
    public float ZOffset => Transform.Position.Z;
}
