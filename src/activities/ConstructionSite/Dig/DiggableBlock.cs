namespace Mobbi.ConstructionSite;

/// <summary>Component that marks the position in the ground at which the digger's bucket digs during a drag.</summary>
public sealed class DiggableBlock : Component
{
    /// <summary>Z coordinate of the bucket's target while it is over the hole, in world space.</summary>
    public float ZOffset => Transform.Position.Z;
}
