namespace Toybox;

/// <summary>A box along the object's axes.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>Its whole edges.</summary>
    public Vector3 Size { get; set; } = Vector3.One;

    internal override bool Meets(Vector3 from, Vector3 way, Vector3 scale, out float distance, out Vector3 normal) =>
        Toybox.Cast.Box(Vector3.Abs(Size * scale) / 2, from, way, out distance, out normal);
}
