using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class OutlineTests
{
    static Vector2[] CreateSquare(float x, float y, float size) =>
        [new(x, y), new(x + size, y), new(x + size, y + size), new(x, y + size), new(x, y)];

    [Theory]
    [InlineData(0, 0, 1, 1, 0, 1, 1, 0, true)]
    [InlineData(0, 0, 1, 1, 1, 1, 2, 0, false)]
    [InlineData(0, 0, 2, 0, 1, 0, 3, 0, false)]
    [InlineData(0, 0, 2, 0, 1, 0, 1, 1, true)]
    [InlineData(0, 0, 2, 0, 1, .1f, 1, 1, false)]
    [InlineData(0, 0, 1, 0, 2, -1, 2, 1, false)]
    public void Intersecting_segments_are_recognised(float ax, float ay, float bx, float by, float cx, float cy, float dx, float dy,
        bool expected) =>
        Assert.Equal(expected, GeometryClasses.DoSegmentsIntersect(new(ax, ay), new(bx, by), new(cx, cy), new(dx, dy)));

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(1, 0, true)]
    [InlineData(1, 2, false)]
    [InlineData(3, 1, false)]
    [InlineData(-1, 0, false)]
    public void Point_inside_an_outline_is_recognised_for_both_winding_orders(float x, float y, bool isInside)
    {
        var square = CreateSquare(0, 0, size: 2);
        Assert.Equal(isInside, GeometryClasses.IsPointInsideOutline(new(x, y), square));
        Assert.Equal(isInside, GeometryClasses.IsPointInsideOutline(new(x, y), square[..4]));
        Array.Reverse(square);
        Assert.Equal(isInside, GeometryClasses.IsPointInsideOutline(new(x, y), square));
        Assert.False(GeometryClasses.IsPointInsideOutline(new(x, y), square[..2]));
    }

    [Fact]
    public void Notch_of_an_outline_is_outside()
    {
        Vector2[] arrow = [new(0, 0), new(4, 0), new(4, 4), new(2, 1), new(0, 4)];
        Assert.Equal([true, false, true], new Vector2[] { new(.5f, 2), new(2, 2), new(3.5f, 2) }
            .Select(point => GeometryClasses.IsPointInsideOutline(point, arrow)));
    }

    [Fact]
    public void Outlines_collide_if_they_intersect_or_one_contains_the_other()
    {
        var square = CreateSquare(0, 0, size: 4);
        Assert.True(GeometryClasses.DoOutlinesCollide(square, CreateSquare(1, 1, size: 1)));
        Assert.True(GeometryClasses.DoOutlinesCollide(CreateSquare(1, 1, size: 1), square));
        Assert.True(GeometryClasses.DoOutlinesCollide(square, CreateSquare(3, 3, size: 4)));
        Assert.False(GeometryClasses.DoOutlinesCollide(square, CreateSquare(5, 0, size: 4)));
        Assert.False(GeometryClasses.DoOutlinesCollide(square, []));
        Assert.False(GeometryClasses.DoOutlinesIntersect(square, CreateSquare(1, 1, size: 1)));

        // The square lies within the bounds of the triangle but beyond its diagonal edge.
        Assert.False(GeometryClasses.DoOutlinesCollide([new(0, 0), new(4, 0), new(0, 4), new(0, 0)], CreateSquare(3, 3, size: .5f)));
    }

    [Fact]
    public void Winding_order_is_determined_with_the_y_axis_pointing_up()
    {
        var square = CreateSquare(-5, -5, size: 2);
        Assert.False(GeometryClasses.IsOrderClockWise(square));
        Array.Reverse(square);
        Assert.True(GeometryClasses.IsOrderClockWise(square));
        Assert.False(GeometryClasses.IsOrderClockWise([]));
        Assert.False(GeometryClasses.IsOrderClockWise([new(0, 0), new(1, 1), new(2, 2)]));
    }

    [Fact]
    public void Bounds_contain_all_points_of_an_outline()
    {
        var bounds = GeometryClasses.GetOutlineBounds(new List<Vector2> { new(1, 5), new(3, 2) });

        Assert.Equal(new(1, 2), bounds.min);
        Assert.Equal(new(3, 5), bounds.max);
        Assert.Equal(new(2, 3.5f), bounds.center);
    }

    [Fact]
    public void Bounds_intersect_if_they_touch()
    {
        GeometryClasses.MyBounds bounds = new(new(1, 2), new(3, 5));
        GeometryClasses.MyBounds next = new(new(3, 5), new(4, 6));

        Assert.True(GeometryClasses.DoBoundsIntersect(bounds, next));
        Assert.False(GeometryClasses.IsBoundAInsideBoundB(bounds, next));
        Assert.True(GeometryClasses.IsBoundAInsideBoundB(next, new(next)));
    }

    [Fact]
    public void Bounds_keep_their_centre_until_it_is_set()
    {
        GeometryClasses.MyBounds bounds = new(new(3, 5), new(4, 6));
        GeometryClasses.MyBounds copy = new(bounds);

        bounds.SetMinMax(new(0, 0), new(2, 2));
        Assert.Equal(new(3.5f, 5.5f), bounds.center);

        bounds.SetMinMaxAndCenter(new(0, 0), new(2, 2));
        Assert.Equal(new(1, 1), bounds.center);
        Assert.Equal(new(3.5f, 5.5f), copy.center);
    }
}
