using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class BezierTests
{
    static readonly BezierPoint[] wave =
    [
        new(new(0, 0, 0), leftTangent: default, rightTangent: new(1, 1, 0)),
        new(new(4, 0, 0), leftTangent: new(3, 1, 0), rightTangent: new(5, -1, 0)),
        new(new(8, 0, 0), leftTangent: new(7, -1, 0), rightTangent: default),
    ];

    [Fact]
    public void Line_passes_through_its_points()
    {
        Vector3[]? line = null;
        Bezier.GenerateLinePoints(wave, 10, ref line);
        Assert.Equal(21, line.Length);
        Assert.Equal(wave[0].Position, line[0]);
        Assert.Equal(wave[1].Position, line[10]);
        Assert.Equal(wave[2].Position, line[20]);
        Assert.True(line[5].NearlyEquals(new(2, .75f, 0)), $"{line[5]}");

        Bezier.GenerateLinePoints(wave[..1], 10, ref line);
        Assert.Single(line);
    }

    [Fact]
    public void Line_is_recalculated_in_the_same_array()
    {
        Vector3[]? line = null;
        Bezier.GenerateLinePoints(wave, 10, ref line);
        var firstLine = line;

        Allocations.AssertNone(() => Bezier.GenerateLinePoints(wave, 10, ref line));
        Assert.Same(firstLine, line);
    }

    [Fact]
    public void Line_leaves_and_reaches_its_points_in_their_directions()
    {
        var points = CreateStraightLine().BezierPoints;

        Assert.Equal(new(0, 0, 4), points[0].RightTangent);
        Assert.Equal(new(0, 0, 6), points[1].LeftTangent);
        Assert.Equal(new(0, 0, -1), points[0].LeftTangent);
        Assert.Equal(new(0, 0, 11), points[1].RightTangent);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 0)]
    [InlineData(.5f, 5)]
    [InlineData(1, 10)]
    [InlineData(2, 10)]
    [InlineData(float.NaN, 0)]
    public void Point_is_found_by_its_progress(float t, float z)
    {
        var line = CreateStraightLine();

        Assert.Equal(10, line.TotalDistance, 1e-4f);
        Assert.Equal(0, Vector3.Distance(new(0, 0, z), line.GetPoint(t)), 1e-4f);
        Assert.Equal(0, Angle.Between(line.GetRotation(t), Quaternion.Identity), .01f);
    }

    [Fact]
    public void Line_is_followed_at_an_even_speed_and_may_contain_a_point_twice()
    {
        // The line turns round a corner and ends with the same point twice.
        var right = Angle.Euler(0, 90, 0);
        var line = CreateLine(20, new(default, Quaternion.Identity), new(new(5, 0, 5), right), new(new(5, 0, 5), right));
        float step = Vector3.Distance(line.GetPoint(.1f), line.GetPoint(.2f));

        for (float t = .2f; t < .9f; t += .1f) Assert.Equal(step, Vector3.Distance(line.GetPoint(t), line.GetPoint(t + .1f)), .02f);
        Assert.Equal(45, Angle.Between(line.GetRotation(.5f), Quaternion.Identity), 3f);
        Assert.Equal(new(5, 0, 5), line.GetPoint(1));
    }

    // Creates a line from the origin to z = 10.
    static BezierLine CreateStraightLine() =>
        CreateLine(10, new(default, Quaternion.Identity), new(new(0, 0, 10), Quaternion.Identity));

    static BezierLine CreateLine(int quality, params BezierPointSimplified[] points) => new(points, quality);
}
