namespace Toybox.Engine.Tests;

public sealed class PolygonTests
{
    static readonly Vector2[] square = [new(0, 0), new(2, 0), new(2, 2), new(0, 2)];
    static readonly Vector2[] lShape = [new(0, 0), new(3, 0), new(3, 3), new(2, 3), new(2, 1), new(0, 1)];

    [Theory]
    [InlineData(1, 1, true, 0)]
    [InlineData(3, 1, false, 1)]
    [InlineData(5, 6, false, 5)]
    [InlineData(0, 1, true, 0)]
    [InlineData(1, 2, false, 0)]
    public void Polygon_contains_points_and_knows_their_distance(float x, float y, bool isInside, float distance)
    {
        Assert.Equal(isInside, Polygon.Contains(square, new(x, y)));
        Assert.Equal(distance, Polygon.Distance(square, new(x, y)));
        Assert.Equal(isInside, Polygon.Contains([.. square.Reverse(), square[3]], new(x, y)));
    }

    /// <summary>
    /// Each test case places a unit square relative to an L-shape: beside it, in its corner, touching its side, across its edge, or at its
    /// end.
    /// </summary>
    [Theory]
    [InlineData(4, 0, false)]
    [InlineData(.5f, 1.5f, false)]
    [InlineData(3, 1, true)]
    [InlineData(1.5f, 1.5f, true)]
    [InlineData(-1.5f, 0, false)]
    public void Polygons_overlap_only_if_their_areas_do(float x, float y, bool overlaps)
    {
        Vector2[] small = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        Assert.Equal(overlaps, Polygon.Overlap(lShape, small, new(x, y)));
        Assert.Equal(overlaps, Polygon.Overlap(small, lShape, new(-x, -y)));
    }

    [Fact]
    public void Polygon_overlaps_one_within_it_but_not_an_empty_one()
    {
        Assert.True(Polygon.Overlap(square, Polygon.Shrink(square, distance: .3f)));
        Assert.False(Polygon.Overlap(lShape, []));
    }

    [Fact]
    public void Shrunk_polygon_keeps_its_shape()
    {
        Assert.Equal([new(.5f, .5f), new(1.5f, .5f), new(1.5f, 1.5f), new(.5f, 1.5f)], Polygon.Shrink(square, distance: .5f));
        Assert.Equal(Polygon.Shrink(square, distance: .5f).Reverse(), Polygon.Shrink([.. square.Reverse()], distance: .5f));
        Assert.Equal(5 - 12 * .2f + 4 * .04f, Polygon.Area(Polygon.Shrink(lShape, distance: .2f)), .01f);
        Assert.False(Polygon.Overlap(Polygon.Shrink(square, distance: .035f), Polygon.Shrink(square, distance: .035f), new(2, 0)));
    }
}
