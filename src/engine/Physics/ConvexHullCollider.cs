namespace Toybox;

/// <summary>Fits closely around a shape without dents: rocks, fruit, ramps.</summary>
public sealed class ConvexHullCollider : Collider
{
    ConvexHull? hull;

    public ConvexHull? Hull
    {
        get => hull;
        set
        {
            hull = value;
            Reshape();
        }
    }

    internal override Vector3 Middle => Centre + (hull?.Bounds.Centre ?? default);

    internal override ConvexShape BulkAt(Vector3 scale) =>
        hull is null ? ConvexShape.Ball(0) : new((hull.Bounds.Max - hull.Bounds.Min) / 2 * scale, 0, hull);
}
