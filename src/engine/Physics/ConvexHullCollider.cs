namespace Toybox;

/// <summary>Convex hull collider, for example for a rock or a ramp.</summary>
public sealed class ConvexHullCollider : Collider
{
    ConvexHull? hull;

    /// <summary>Convex hull of the collider, which others can share. If null, the collider is a single point.</summary>
    public ConvexHull? Hull
    {
        get => hull;
        set
        {
            hull = value;
            OnShapeChanged();
        }
    }

    internal override Vector3 ShapeCentre => Centre + (hull?.Bounds.Centre ?? default);

    internal override ConvexShape ShapeAt(Vector3 scale) =>
        hull is null ? ConvexShape.Sphere(0) : ConvexShape.Scaled(hull, scale);
}
