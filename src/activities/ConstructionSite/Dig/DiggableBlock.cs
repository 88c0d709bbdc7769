namespace Mobbi.ConstructionSite;

/// <summary>Component that marks the position in the ground at which the digger's bucket digs during a drag.</summary>
public sealed class DiggableBlock : Component
{
    /// <summary>Z coordinate of the target of the digger's bucket while the bucket is over the hole, in world space.</summary>
    public float ZOffset => Transform.Position.Z;
}
