namespace Toybox;

/// <summary>Convex hull of a set of points. Several <see cref="ConvexHullCollider"/>s can share it.</summary>
public sealed class ConvexHull : ISharedOnCopy
{
    const int MaxCorners = 64;

    // Corners, normalised to the range from -1 to 1, so that each collider can scale them to its own size.
    readonly Vector3[] unitPoints;

    ConvexHull(Vector3[] unitPoints, Bounds bounds)
    {
        this.unitPoints = unitPoints;
        Bounds = bounds;
    }

    public Bounds Bounds { get; }

    public static ConvexHull FromPoints(Model model) => FromPoints(model[DetailLevel.Far].Vertices.Select(vertex => vertex.Position));

    public static ConvexHull FromPoints(IEnumerable<Vector3> points)
    {
        var unitPoints = points.Distinct().ToArray();
        var bounds = Bounds.FromPoints(unitPoints);
        var halfSize = Vector3.Max((bounds.Max - bounds.Min) / 2, new(1e-4f));
        for (int i = 0; i < unitPoints.Length; i++) unitPoints[i] = (unitPoints[i] - bounds.Centre) / halfSize;
        if (unitPoints.Length > MaxCorners)
            unitPoints = [.. Sdf.PointsOnSphere(MaxCorners).Select(direction => FindFurthest(unitPoints, direction)).Distinct()];
        return new(unitPoints, bounds);
    }

    /// <summary>Returns the support point of the scaled hull: its furthest point in a direction.</summary>
    /// <param name="halfSize">Half the size of the scaled hull. Negative components mirror it.</param>
    internal Vector3 SupportPoint(Vector3 direction, Vector3 halfSize) => FindFurthest(unitPoints, direction * halfSize) * halfSize;

    static Vector3 FindFurthest(Vector3[] points, Vector3 direction)
    {
        var furthest = points[0];
        float maxDistance = float.MinValue;
        foreach (var point in points)
        {
            float distance = Vector3.Dot(point, direction);
            if (distance > maxDistance)
            {
                maxDistance = distance;
                furthest = point;
            }
        }
        return furthest;
    }
}
