using static Mobbi.Paths.WayPath;

namespace Toybox.Framework.Tests;

public sealed class PathShapeTests : PathTestBase
{
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 0)]
    [InlineData(.25f, 3)]
    [InlineData(.5f, 6)]
    [InlineData(.75f, 9)]
    [InlineData(1, 12)]
    [InlineData(2, 12)]
    public void Every_segment_takes_an_equal_share_of_the_progress(float t, float x)
    {
        var road = CreateRoad();
        Assert.True(Vector3.Distance(new(x, 1, 0), road.GetPoint(t)) < 1e-5f);
        Assert.Equal(Vector3.UnitX, road.GetDirection(t));
        Assert.Equal(6, road.GetVelocity(t).X, 1e-4f);
        Assert.Equal(12, road.GetLength(10), 1e-4f);
    }

    [Fact]
    public void Joint_moves_its_handles()
    {
        var road = CreateRoad();
        road.SetControlPoint(3, new(3, 1, 0));
        Assert.Equal(new Vector3(2, 1, 0), road.GetControlPoint(2));
        Assert.Equal(new Vector3(4, 1, 0), road.GetControlPoint(4));
    }

    [Fact]
    public void Handle_moves_the_opposite_one_according_to_the_mode_of_their_joint()
    {
        var road = CreateRoad();
        road.SetControlPointMode(4, PathControlPointMode.Mirrored);
        Assert.Equal(PathControlPointMode.Mirrored, road.GetControlPointMode(2));

        road.SetControlPoint(4, new(3, 2, 0));
        Assert.Equal(new(3, -2, 0), road.GetControlPoint(2));

        road.SetControlPointMode(3, PathControlPointMode.Aligned);
        road.SetControlPoint(2, new(2, 0, 0));
        Assert.Equal(new(5, 0, 0), road.GetControlPoint(4));
    }

    [Fact]
    public void End_of_an_open_path_has_no_opposite_handle()
    {
        var road = CreateRoad();
        road.SetControlPointMode(0, PathControlPointMode.Mirrored);
        road.SetControlPoint(1, new(1, 9, 0));
        Assert.Equal(new(5, 0, 0), road.GetControlPoint(5));
    }
}
