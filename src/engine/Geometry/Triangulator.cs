namespace Toybox;

/// <summary>Triangulates polygons with holes by ear clipping.</summary>
public static class Triangulator
{
    /// <summary>Triangulates a polygon with holes.</summary>
    /// <param name="rings">Outline of the polygon in anticlockwise order, followed by its holes in clockwise order.</param>
    /// <returns>Three indices per triangle, which refer to the concatenated points of all rings.</returns>
    public static List<int> Triangulate(IReadOnlyList<Vector2[]> rings)
    {
        Vector2[] points = [.. rings.SelectMany(ring => ring)];
        var ringIndices = new List<int[]>();
        int start = 0;
        foreach (var ring in rings)
        {
            ringIndices.Add([.. Enumerable.Range(start, ring.Length)]);
            start += ring.Length;
        }
        var outline = new HoleConnector(points, ringIndices).Connect();
        return new EarClipper(points, outline).Clip();
    }

    /// <summary>Returns twice the signed area of the triangle abc. Positive if its corners are in anticlockwise order.</summary>
    internal static float GetDoubleArea(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
