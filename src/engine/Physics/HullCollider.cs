namespace Toybox;

/// <summary>Fits closely around a shape without dents: rocks, fruit, ramps.</summary>
public sealed class HullCollider : Collider
{
    Hull? hull;

    public Hull? Hull
    {
        get => hull;
        set
        {
            hull = value;
            Reshape();
        }
    }

    internal override Vector3 Middle => Centre + (hull?.Bounds.Centre ?? default);

    internal override Bulk BulkAt(Vector3 scale) =>
        hull is null ? Bulk.Ball(0) : new((hull.Bounds.High - hull.Bounds.Low) / 2 * scale, 0, hull);
}
