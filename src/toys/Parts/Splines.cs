namespace Toybox.Toys.Parts;

/// <summary>Creates smooth curves through given points.</summary>
public static class Splines
{
    /// <summary>
    /// Returns points along a Catmull-Rom spline through the given points. If the first and last points are equal, the curve is a smooth
    /// closed loop.
    /// </summary>
    /// <param name="parts">Number of line segments between two given points.</param>
    public static Vector3[] CreateCatmullRomCurve(Vector3[] points, int parts)
    {
        int last = points.Length - 1;
        bool isClosed = last > 2 && points[0] == points[last];
        int beforeFirst = isClosed ? last - 1 : 0;
        int afterLast = isClosed ? 1 : last;
        var curve = new List<Vector3>();
        for (int i = 0; i < last; i++)
        {
            Vector3 p0 = points[i > 0 ? i - 1 : beforeFirst];
            Vector3 p1 = points[i];
            Vector3 p2 = points[i + 1];
            Vector3 p3 = points[i + 2 <= last ? i + 2 : afterLast];
            for (int step = 0; step < parts; step++)
            {
                float t = step / (float)parts;
                Vector3 quadratic = 2 * p0 - 5 * p1 + 4 * p2 - p3;
                Vector3 cubic = 3 * p1 - p0 - 3 * p2 + p3;
                curve.Add(.5f * (2 * p1 + (p2 - p0) * t + quadratic * t * t + cubic * t * t * t));
            }
        }
        return [.. curve, points[last]];
    }
}
