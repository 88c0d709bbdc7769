namespace Mobbi.ConstructionSite;

/// <summary>Position in the ground at which the bucket digs during a drag.</summary>
public sealed class DiggableBlock : Component
{
    /// <summary>Z coordinate of the bucket's target while it is over the hole, in world space.</summary>
    public float ZOffset => Transform.Position.Z;
}
