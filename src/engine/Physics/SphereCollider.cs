namespace Toybox;

/// <summary>Sphere-shaped collider. If the object's scale is not uniform, its largest component applies.</summary>
public sealed class SphereCollider : Collider
{
    float radius = .5f;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            OnShapeChanged();
        }
    }

    internal override ConvexShape ShapeAt(Vector3 scale)
    {
        var size = Vector3.Abs(scale);
        return ConvexShape.Sphere(radius * MathF.Max(size.X, MathF.Max(size.Y, size.Z)));
    }
}
