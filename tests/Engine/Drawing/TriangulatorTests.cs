namespace Toybox.Engine.Tests;

public sealed class TriangulatorTests
{
    const float HoleRadius = .6f;

    [Fact]
    public void Triangles_cover_a_polygon_once_and_leave_out_its_holes()
    {
        Vector2[] outline = [new(0, 0), new(5.2f, 0), new(10, 0), new(10, 8), new(0, 8)];
        // The lower hole lies between the upper hole and the nearest corner of the outline.
        Vector2[] holeCentres = [new(4.9f, 3), new(5, 5)];
        Vector2[][] rings = [outline, .. holeCentres.Select(CreateHole)];
        var points = rings.SelectMany(static ring => ring).ToArray();

        var triangles = Triangulator.Triangulate(rings).Select(i => points[i]).Chunk(3).ToList();

        for (float x = .033f; x < 10; x += .1f)
            for (float y = .047f; y < 8; y += .1f)
            {
                var point = new Vector2(x, y);
                bool isInHole = holeCentres.Any(centre => MathF.Abs(x - centre.X) + MathF.Abs(y - centre.Y) < HoleRadius);
                Assert.Equal(isInHole ? 0 : 1, triangles.Count(triangle => Contains(triangle, point)));
            }
    }

    /// <summary>Returns the corners of a diamond-shaped hole, in clockwise order.</summary>
    static Vector2[] CreateHole(Vector2 centre) =>
    [
        centre + new Vector2(0, HoleRadius),
        centre + new Vector2(HoleRadius, 0),
        centre - new Vector2(0, HoleRadius),
        centre - new Vector2(HoleRadius, 0),
    ];

    static bool Contains(Vector2[] triangle, Vector2 point)
    {
        return IsLeftOf(0, 1) == IsLeftOf(1, 2) && IsLeftOf(1, 2) == IsLeftOf(2, 0);

        bool IsLeftOf(int from, int to)
        {
            var side = triangle[to] - triangle[from];
            var offset = point - triangle[from];
            return side.X * offset.Y > side.Y * offset.X;
        }
    }
}
