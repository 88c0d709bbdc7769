namespace Toybox;

/// <summary>A box along the object's axes.</summary>
public sealed class BoxCollider : Collider
{
    Vector3 size = Vector3.One;

    /// <summary>Its whole edges.</summary>
    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            Reshape();
        }
    }

    internal override ConvexShape BulkAt(Vector3 scale) => new(Vector3.Abs(size * scale) / 2, 0);
}
