namespace Toybox;

/// <summary>A box along the object's axes.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>Its whole edges.</summary>
    public Vector3 Size { get; set; } = Vector3.One;
}
