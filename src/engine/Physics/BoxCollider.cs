namespace Toybox;

/// <summary>Box-shaped collider, aligned with the object's local axes.</summary>
public sealed class BoxCollider : Collider
{
    Vector3 size = Vector3.One;

    /// <summary>Size of the box in local space.</summary>
    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            OnShapeChanged();
        }
    }

    internal override ConvexShape ShapeAt(Vector3 scale) => ConvexShape.Box(Vector3.Abs(size * scale));
}
