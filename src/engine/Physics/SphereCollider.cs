namespace Toybox;

/// <summary>Stays round however its object is stretched, and follows the longest side.</summary>
public sealed class SphereCollider : Collider
{
    float radius = .5f;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Reshape();
        }
    }

    internal override ConvexShape BulkAt(Vector3 scale)
    {
        var size = Vector3.Abs(scale);
        return ConvexShape.Ball(radius * MathF.Max(size.X, MathF.Max(size.Y, size.Z)));
    }
}
