using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class LineTests
{
    static readonly Quaternion right = Angle.Euler(0, 90, 0);

    readonly Line line = new([new Vector3(0, 0, 0), new Vector3(1, 0, 0), new Vector3(1, 0, 2)]);

    public LineTests() => World.Start();

    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(.5f, .5f, 0)]
    [InlineData(2, 1, 1)]
    [InlineData(5, 1, 2)]
    public void Point_is_found_by_its_distance_along_the_line(float distance, float x, float z)
    {
        Assert.Equal(3, line.Length);
        Assert.Equal(new(x, 0, z), line.GetPoint(distance));
    }

    [Theory]
    [InlineData(.5f, 90)]
    [InlineData(1, 0)]
    [InlineData(3, 0)]
    [InlineData(-1, 0)]
    public void Rotation_follows_the_segments_of_the_line(float distance, float yaw) =>
        Assert.Equal(0, Angle.Between(Angle.Euler(0, yaw, 0), line.GetRotation(distance)), .01f);

    [Fact]
    public void Rotation_can_be_interpolated_between_the_points()
    {
        line.SetRotations([Quaternion.Identity, right, Quaternion.Identity]);
        float AngleAt(float distance) =>
            Angle.Between(Quaternion.Identity, line.GetRotation(distance, Line.RotationCalculationMode.LinePointRotations));
        Assert.Equal([0, 45, 90, 45, 0, 0], new[] { 0, .5f, 1, 2, 3, -1 }.Select(distance => MathF.Round(AngleAt(distance), 1)));
        // The rotation changes faster near the points than between them.
        Assert.InRange(AngleAt(.1f), 15, 20);
    }

    [Theory]
    [InlineData(.5f, 1, 2)]
    [InlineData(.4f, -1, .4f)]
    [InlineData(-3, 1, 0)]
    [InlineData(2, -1, 1)]
    [InlineData(1, 9, 3)]
    public void Nearest_point_on_the_line_is_found(float x, float z, float distance) =>
        Assert.Equal(distance, line.GetDistanceFromStart(new(x, 0, z)), 1e-5f);

    [Fact]
    public void Line_follows_its_transforms()
    {
        var transforms = new[] { new SceneObject().Transform, new SceneObject().Transform, new SceneObject().Transform };
        transforms[0].Rotation = right;
        transforms[1].Position = new(0, 1, 0);
        transforms[2].Position = new(0, 4, 0);
        var movedLine = new Line(transforms);
        Assert.Equal(4, movedLine.Length);
        Assert.Equal(new(0, 2, 0), movedLine.GetPoint(2));
        Assert.Equal(Quaternion.Identity, movedLine.GetRotation(-1, Line.RotationCalculationMode.LinePointRotations));

        movedLine.SetPositions([new(0, 1, 0), new(0, 2, 0)]);
        Assert.Equal(3, movedLine.Length);
        Assert.Equal(new(0, 4, 0), movedLine.Positions[2]);
    }

    [Fact]
    public void Line_may_contain_a_point_twice()
    {
        var lineWithPause = new Line([new Vector3(0, 0, 0), new Vector3(0, 0, 0), new Vector3(0, 4, 0)]);
        Assert.Equal(4, lineWithPause.Length);
        Assert.Equal(new(0, 2, 0), lineWithPause.GetPoint(2));
        Assert.Equal(2, lineWithPause.GetDistanceFromStart(new(1, 2, 0)));
    }
}
