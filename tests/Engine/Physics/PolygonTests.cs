namespace Toybox.Engine.Tests;

public sealed class PolygonTests
{
    static readonly Vector2[] square = [new(0, 0), new(2, 0), new(2, 2), new(0, 2)];
    static readonly Vector2[] reversedSquare = [.. square.Reverse(), square[3]];
    static readonly Vector2[] unitSquare = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
    static readonly Vector2[] lShape = [new(0, 0), new(3, 0), new(3, 3), new(2, 3), new(2, 1), new(0, 1)];

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 1)]
    public void Polygon_contains_points_for_both_winding_orders(float x, float y)
    {
        Assert.True(Polygon.Contains(square, new(x, y)));
        Assert.True(Polygon.Contains(reversedSquare, new(x, y)));
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(5, 6)]
    [InlineData(1, 2)]
    public void Polygon_does_not_contain_points_outside_or_on_its_far_edges(float x, float y)
    {
        Assert.False(Polygon.Contains(square, new(x, y)));
        Assert.False(Polygon.Contains(reversedSquare, new(x, y)));
    }

    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(0, 1, 0)]
    [InlineData(1, 2, 0)]
    [InlineData(3, 1, 1)]
    [InlineData(5, 6, 5)]
    public void Distance_is_measured_from_the_edge_and_is_zero_inside(float x, float y, float distance) =>
        Assert.Equal(distance, Polygon.Distance(square, new(x, y)));

    [Theory]
    // Positions across the end of the L-shape, and across its inner edge.
    [InlineData(3, 1)]
    [InlineData(1.5f, 1.5f)]
    public void Polygons_with_a_common_area_overlap(float x, float y)
    {
        Assert.True(Polygon.Overlap(lShape, unitSquare, new(x, y)));
        Assert.True(Polygon.Overlap(unitSquare, lShape, new(-x, -y)));
    }

    [Theory]
    // Positions on both sides of the L-shape, and in its inner corner.
    [InlineData(4, 0)]
    [InlineData(-1.5f, 0)]
    [InlineData(.5f, 1.5f)]
    public void Separate_polygons_do_not_overlap(float x, float y)
    {
        Assert.False(Polygon.Overlap(lShape, unitSquare, new(x, y)));
        Assert.False(Polygon.Overlap(unitSquare, lShape, new(-x, -y)));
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
