using Mobbi.Paths;
using static Mobbi.Paths.WayPath;

namespace Toybox.Framework.Tests;

public sealed class LoopPathTests : PathTestBase
{
    [Fact]
    public void First_and_last_point_of_a_loop_are_the_same()
    {
        var road = CreateMirroredLoop();
        Assert.Equal(road.GetControlPoint(0), road.GetControlPoint(6));
        Assert.Equal(PathControlPointMode.Mirrored, road.GetControlPointMode(6));

        road.SetControlPoint(6, new(0, 2, 0));
        Assert.Equal(new(0, 2, 0), road.GetControlPoint(0));
    }

    [Fact]
    public void Tangents_at_the_ends_of_a_loop_are_mirrored()
    {
        var road = CreateMirroredLoop();
        road.SetControlPoint(0, new(0, 2, 0));

        road.SetControlPoint(1, new(1, 2, 0));

        Assert.Equal(new(-1, 2, 0), road.GetControlPoint(5));
    }

    [Fact]
    public void Loop_stays_closed_when_a_segment_is_added()
    {
        var road = CreateMirroredLoop();

        road.AddSegment();

        Assert.Equal(3, road.SegmentCount);
        Assert.Equal(10, road.ControlPointCount);
        Assert.Equal(road.GetControlPoint(0), road.GetControlPoint(9));
    }

    [Fact]
    public void Loop_stays_closed_when_all_segments_but_one_are_removed()
    {
        var road = CreateMirroredLoop();

        for (int i = 0; i < 5; i++) road.RemoveSegment();

        Assert.Equal(1, road.SegmentCount);
        Assert.Equal(2, road.modes.Length);
        Assert.Equal(road.GetControlPoint(0), road.GetControlPoint(3));
    }

    static WayPath CreateMirroredLoop()
    {
        var road = CreateRoad();
        road.SetControlPointMode(0, PathControlPointMode.Mirrored);
        road.IsLoop = true;
        return road;
    }
}
