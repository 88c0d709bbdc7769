namespace Toybox;

/// <summary>The skin around a cloud of points, as if wrapped in cloth: no dents. Many colliders share one.</summary>
public sealed class ConvexHull : IShared
{
    const int MostCorners = 64;

    // Within -1..1, so that one size stretches them to any scale.
    readonly Vector3[] corners;

    ConvexHull(Vector3[] corners, Bounds bounds) => (this.corners, Bounds) = (corners, bounds);

    public Bounds Bounds { get; }

    public static ConvexHull Of(Model model) => Of(model[DetailLevel.Far].Vertices.Select(vertex => vertex.Position));

    public static ConvexHull Of(IEnumerable<Vector3> points)
    {
        var all = points.Distinct().ToArray();
        var bounds = Bounds.Of(all);
        var half = Vector3.Max((bounds.Max - bounds.Min) / 2, new(1e-4f));
        for (int i = 0; i < all.Length; i++) all[i] = (all[i] - bounds.Centre) / half;
        if (all.Length > MostCorners) all = [.. Ways().Select(way => Furthest(all, way)).Distinct()];
        return new(all, bounds);
    }

    /// <param name="half">Half the size to which the hull is stretched; negative sides mirror it.</param>
    internal Vector3 Furthest(Vector3 way, Vector3 half) => Furthest(corners, way * half) * half;

    static Vector3 Furthest(Vector3[] points, Vector3 way)
    {
        var best = points[0];
        float most = float.MinValue;
        foreach (var point in points)
        {
            float far = Vector3.Dot(point, way);
            if (far > most) (most, best) = (far, point);
        }
        return best;
    }

    // Evenly around, by the golden angle.
    static IEnumerable<Vector3> Ways()
    {
        for (int i = 0; i < MostCorners; i++)
        {
            float y = 1 - (2 * i + 1f) / MostCorners, around = MathF.Sqrt(1 - y * y);
            var (sin, cos) = MathF.SinCos(i * 2.3999632f);
            yield return new(cos * around, y, sin * around);
        }
    }
}
