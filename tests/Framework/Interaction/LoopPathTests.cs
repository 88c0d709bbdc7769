using static Mobbi.Paths.WayPath;

namespace Toybox.Framework.Tests;

public sealed class LoopPathTests : PathTestBase
{
    [Fact]
    public void Loop_stays_closed_when_points_are_moved_and_segments_added_or_removed()
    {
        var road = CreateRoad();
        road.SetControlPointMode(0, PathControlPointMode.Mirrored);
        road.IsLoop = true;
        Assert.Equal(road.GetControlPoint(0), road.GetControlPoint(6));
        Assert.Equal(PathControlPointMode.Mirrored, road.GetControlPointMode(6));

        road.SetControlPoint(6, new(0, 2, 0));
        Assert.Equal(new(0, 2, 0), road.GetControlPoint(0));

        road.SetControlPoint(1, new(1, 2, 0));
        Assert.Equal(new(-1, 2, 0), road.GetControlPoint(5));

        road.AddSegment();
        Assert.Equal(3, road.SegmentCount);
        Assert.Equal(10, road.ControlPointCount);
        Assert.Equal(road.GetControlPoint(0), road.GetControlPoint(9));

        for (int i = 0; i < 5; i++) road.RemoveSegment();
        Assert.Equal(1, road.SegmentCount);
        Assert.Equal(2, road.modes.Length);
        Assert.Equal(road.GetControlPoint(0), road.GetControlPoint(3));
    }
}
