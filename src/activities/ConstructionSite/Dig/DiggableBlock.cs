namespace Mobbi.ConstructionSite;

/// <summary>Marks the spot where the digger's bucket digs during a drag.</summary>
public sealed class DiggableBlock : Component
{
    /// <summary>Z coordinate that the digger's empty bucket moves to unless it is near the truck, in world space.</summary>
    public float ZOffset => Transform.Position.Z;
}
