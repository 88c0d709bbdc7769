namespace Mobbi.ConstructionSite;

/// <summary>Component that marks the position in the ground at which the digger's bucket digs during a drag.</summary>
public sealed class DiggableBlock : Component
{
    /// <summary>World-space z coordinate to which the digger's bucket moves when it is over the hole.</summary>
    public float ZOffset => Transform.Position.Z;
}
