namespace Toybox;

/// <summary>Capsule-shaped collider along the object's local y axis.</summary>
public sealed class CapsuleCollider : Collider
{
    float radius = .5f;
    float height = 2;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            OnShapeChanged();
        }
    }

    /// <summary>Total height in local space, including the hemispherical ends.</summary>
    public float Height
    {
        get => height;
        set
        {
            height = value;
            OnShapeChanged();
        }
    }

    internal override ConvexShape ShapeAt(Vector3 scale)
    {
        var size = Vector3.Abs(scale);
        float scaledRadius = radius * MathF.Max(size.X, size.Z);
        float halfCylinder = MathF.Max(height * size.Y / 2 - scaledRadius, 0);
        return ConvexShape.Capsule(halfCylinder, scaledRadius);
    }
}
