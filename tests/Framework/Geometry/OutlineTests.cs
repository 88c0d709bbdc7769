using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class OutlineTests
{
    static Vector2[] Square(float x, float y, float size) =>
        [new(x, y), new(x + size, y), new(x + size, y + size), new(x, y + size), new(x, y)];

    [Theory]
    [InlineData(0, 0, 1, 1, 0, 1, 1, 0, true)]
    [InlineData(0, 0, 1, 1, 1, 1, 2, 0, false)]
    [InlineData(0, 0, 2, 0, 1, 0, 3, 0, false)]
    [InlineData(0, 0, 2, 0, 1, 0, 1, 1, true)]
    [InlineData(0, 0, 2, 0, 1, .1f, 1, 1, false)]
    [InlineData(0, 0, 1, 0, 2, -1, 2, 1, false)]
    public void Segments_cross(float ax, float ay, float bx, float by, float cx, float cy, float dx, float dy, bool cross) =>
        Assert.Equal(cross, GeometryClasses.DoSegmentsIntersect(new(ax, ay), new(bx, by), new(cx, cy), new(dx, dy)));

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(1, 0, true)]
    [InlineData(1, 2, false)]
    [InlineData(3, 1, false)]
    [InlineData(-1, 0, false)]
    public void A_point_lies_inside_whichever_way_round_the_outline_runs(float x, float y, bool inside)
    {
        var square = Square(0, 0, 2);
        Assert.Equal(inside, GeometryClasses.IsPointInsideOutline(new(x, y), square));
        Assert.Equal(inside, GeometryClasses.IsPointInsideOutline(new(x, y), square[..4]));
        Array.Reverse(square);
        Assert.Equal(inside, GeometryClasses.IsPointInsideOutline(new(x, y), square));
        Assert.False(GeometryClasses.IsPointInsideOutline(new(x, y), square[..2]));
    }

    [Fact]
    public void The_notch_of_an_outline_is_outside()
    {
        Vector2[] arrow = [new(0, 0), new(4, 0), new(4, 4), new(2, 1), new(0, 4)];
        Assert.Equal([true, false, true], new Vector2[] { new(.5f, 2), new(2, 2), new(3.5f, 2) }
            .Select(point => GeometryClasses.IsPointInsideOutline(point, arrow)));
    }

    [Fact]
    public void Outlines_collide_when_they_cross_or_hold_each_other()
    {
        var square = Square(0, 0, 4);
        Assert.True(GeometryClasses.DoOutlinesCollide(square, Square(1, 1, 1)));
        Assert.True(GeometryClasses.DoOutlinesCollide(Square(1, 1, 1), square));
        Assert.True(GeometryClasses.DoOutlinesCollide(square, Square(3, 3, 4)));
        Assert.False(GeometryClasses.DoOutlinesCollide(square, Square(5, 0, 4)));
        Assert.False(GeometryClasses.DoOutlinesCollide(square, []));
        Assert.False(GeometryClasses.DoOutlinesIntersect(square, Square(1, 1, 1)));

        // Its box lies within the other's, but it stands in the corner that is cut off.
        Assert.False(GeometryClasses.DoOutlinesCollide([new(0, 0), new(4, 0), new(0, 4), new(0, 0)], Square(3, 3, .5f)));
    }

    [Fact]
    public void The_order_of_an_outline_is_seen_with_y_up()
    {
        var square = Square(-5, -5, 2);
        Assert.False(GeometryClasses.IsOrderClockWise(square));
        Array.Reverse(square);
        Assert.True(GeometryClasses.IsOrderClockWise(square));
        Assert.False(GeometryClasses.IsOrderClockWise([]));
        Assert.False(GeometryClasses.IsOrderClockWise([new(0, 0), new(1, 1), new(2, 2)]));
    }

    [Fact]
    public void Bounds_may_touch_and_keep_their_centre_until_told()
    {
        var bounds = GeometryClasses.GetOutlineBounds(new List<Vector2> { new(1, 5), new(3, 2) });
        Assert.Equal(new(1, 2), bounds.min);
        Assert.Equal(new(3, 5), bounds.max);
        Assert.Equal(new(2, 3.5f), bounds.center);
        GeometryClasses.MyBounds next = new(new(3, 5), new(4, 6));
        GeometryClasses.MyBounds copy = new(next);
        Assert.True(GeometryClasses.DoBoundsIntersect(bounds, next) && GeometryClasses.IsBoundAInsideBoundB(next, copy));
        Assert.False(GeometryClasses.IsBoundAInsideBoundB(bounds, next));
        next.SetMinMax(new(0, 0), new(2, 2));
        Assert.Equal(new(3.5f, 5.5f), next.center);
        next.SetMinMaxAndCenter(new(0, 0), new(2, 2));
        Assert.Equal(new(1, 1), next.center);
        Assert.Equal(new(3.5f, 5.5f), copy.center);
    }
}
