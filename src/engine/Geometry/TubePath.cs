namespace Toybox;

/// <summary>Centre line of a tube: points on a Catmull-Rom spline through the control points.</summary>
sealed class TubePath
{
    readonly List<Vector3> points = [];

    /// <summary>Creates a smooth path through the control points.</summary>
    /// <param name="stepsPerPart">Number of segments between two control points.</param>
    public TubePath(ReadOnlySpan<Vector3> controlPoints, int stepsPerPart)
    {
        for (int i = 0; i < controlPoints.Length - 1; i++)
        {
            Vector3 before = controlPoints[Math.Max(i - 1, 0)];
            Vector3 after = controlPoints[Math.Min(i + 2, controlPoints.Length - 1)];
            for (int step = 0; step < stepsPerPart; step++)
                points.Add(CatmullRom(before, controlPoints[i], controlPoints[i + 1], after, step / (float)stepsPerPart));
        }
        points.Add(controlPoints[^1]);
    }

    public int LastIndex => points.Count - 1;

    public Vector3 this[int index] => points[index];

    /// <summary>Returns the tangent of the path at a point, as a unit vector.</summary>
    public Vector3 TangentAt(int index) =>
        Vector3.Normalize(points[Math.Min(index + 1, LastIndex)] - points[Math.Max(index - 1, 0)]);

    // Returns a point on the spline between b and c. The points a and d before and after them determine the direction.
    static Vector3 CatmullRom(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
}
