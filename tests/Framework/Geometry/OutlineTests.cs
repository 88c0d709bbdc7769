using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class OutlineTests
{
    static readonly Vector2[] largeSquare = CreateSquare(0, 0, size: 4);

    // The same square as a closed outline, as an open outline, and with the opposite winding order.
    static Vector2[][] OutlinesOfSquare
    {
        get
        {
            var square = CreateSquare(0, 0, size: 2);
            return [square, square[..4], [.. square.Reverse()]];
        }
    }

    [Fact]
    public void Crossing_segments_intersect() =>
        Assert.True(GeometryClasses.DoSegmentsIntersect(new(0, 0), new(1, 1), new(0, 1), new(1, 0)));

    [Fact]
    public void Segment_that_begins_on_another_one_intersects_it() =>
        Assert.True(GeometryClasses.DoSegmentsIntersect(new(0, 0), new(2, 0), new(1, 0), new(1, 1)));

    [Fact]
    public void Segment_that_begins_close_to_another_one_does_not_intersect_it() =>
        Assert.False(GeometryClasses.DoSegmentsIntersect(new(0, 0), new(2, 0), new(1, .1f), new(1, 1)));

    [Fact]
    public void Segments_with_a_common_end_do_not_intersect() =>
        Assert.False(GeometryClasses.DoSegmentsIntersect(new(0, 0), new(1, 1), new(1, 1), new(2, 0)));

    [Fact]
    public void Overlapping_parallel_segments_do_not_intersect() =>
        Assert.False(GeometryClasses.DoSegmentsIntersect(new(0, 0), new(2, 0), new(1, 0), new(3, 0)));

    [Fact]
    public void Segment_across_the_extension_of_another_one_does_not_intersect_it() =>
        Assert.False(GeometryClasses.DoSegmentsIntersect(new(0, 0), new(1, 0), new(2, -1), new(2, 1)));

    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 0)]
    public void Outline_contains_points_inside_and_on_its_lower_edge(float x, float y) =>
        Assert.All(OutlinesOfSquare, outline => Assert.True(GeometryClasses.IsPointInsideOutline(new(x, y), outline)));

    [Theory]
    [InlineData(1, 2)]
    [InlineData(3, 1)]
    [InlineData(-1, 0)]
    public void Outline_does_not_contain_points_outside_and_on_its_upper_edge(float x, float y) =>
        Assert.All(OutlinesOfSquare, outline => Assert.False(GeometryClasses.IsPointInsideOutline(new(x, y), outline)));

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    [InlineData(1, 0)]
    [InlineData(1, 2)]
    [InlineData(3, 1)]
    [InlineData(-1, 0)]
    public void Outline_of_two_points_contains_nothing(float x, float y) =>
        Assert.False(GeometryClasses.IsPointInsideOutline(new(x, y), [new(0, 0), new(0, 2)]));

    [Fact]
    public void Notch_of_an_outline_is_outside()
    {
        Vector2[] arrow = [new(0, 0), new(4, 0), new(4, 4), new(2, 1), new(0, 4)];
        Assert.Equal([true, false, true], new Vector2[] { new(.5f, 2), new(2, 2), new(3.5f, 2) }
            .Select(point => GeometryClasses.IsPointInsideOutline(point, arrow)));
    }

    [Fact]
    public void Outlines_collide_if_one_contains_the_other()
    {
        var smallSquare = CreateSquare(1, 1, size: 1);

        Assert.True(GeometryClasses.DoOutlinesCollide(largeSquare, smallSquare));
        Assert.True(GeometryClasses.DoOutlinesCollide(smallSquare, largeSquare));
        Assert.False(GeometryClasses.DoOutlinesIntersect(largeSquare, smallSquare));
    }

    [Fact]
    public void Outlines_collide_if_they_intersect() =>
        Assert.True(GeometryClasses.DoOutlinesCollide(largeSquare, CreateSquare(3, 3, size: 4)));

    [Fact]
    public void Separate_outlines_do_not_collide() =>
        Assert.False(GeometryClasses.DoOutlinesCollide(largeSquare, CreateSquare(5, 0, size: 4)));

    [Fact]
    public void Empty_outline_collides_with_nothing() => Assert.False(GeometryClasses.DoOutlinesCollide(largeSquare, []));

    [Fact]
    public void Outline_beyond_a_diagonal_edge_does_not_collide_although_the_bounds_do()
    {
        Vector2[] triangle = [new(0, 0), new(4, 0), new(0, 4), new(0, 0)];

        Assert.False(GeometryClasses.DoOutlinesCollide(triangle, CreateSquare(3, 3, size: .5f)));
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

    static Vector2[] CreateSquare(float x, float y, float size) =>
        [new(x, y), new(x + size, y), new(x + size, y + size), new(x, y + size), new(x, y)];
}
