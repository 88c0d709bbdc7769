using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class RigCoordinatesTests
{
    const float Loop = 50;

    static readonly RigPose?[] row = [Place(0, 8), Place(30, 8), Place(50, 12), Place(90, 4)];

    static RigPose Place(float x, float height) => new(new(x, height, -24), new(x + 1, 5, 4));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(15, .5f)]
    [InlineData(40, 1.5f)]
    [InlineData(90, 3)]
    [InlineData(-12.5f, -.25f)]
    [InlineData(100, 3.2f)]
    public void Each_place_has_a_number_also_on_the_way_round(float x, float value) =>
        Assert.Equal(value, RigCoordinates.GetValue(row, x, Loop)!.Value, 1e-5f);

    [Fact]
    public void The_view_can_be_brought_to_any_number()
    {
        for (float value = -.49f; value < 3.5f; value += .07f)
            Assert.Equal(value, RigCoordinates.GetValue(row, RigCoordinates.GetPose(row, value, Loop)!.Value.Camera.X, Loop)!.Value, 1e-4f);
        Assert.Equal(Place(40, 10), RigCoordinates.GetPose(row, 1.5f, Loop));
        // The way round leads from the height of the last one to that of the first.
        Assert.True(RigCoordinates.GetPose(row, 3.4f, Loop)!.Value.Camera.NearlyEquals(new(110, 5.6f, -24)));
        Assert.True(RigCoordinates.GetPose(row, -.4f, Loop)!.Value.Camera.NearlyEquals(new(-20, 6.4f, -24)));
        Assert.Equal(new(new(140, 0, 0), new(140, 0, 0)), RigCoordinates.Jump(row[0]!.Value, row[3]!.Value, Loop));
    }

    [Fact]
    public void Nobody_is_brought_to_what_is_not_there()
    {
        RigPose?[] gaps = [null, row[1], row[2], null];
        Assert.Equal([1f, 1.5f, 2], new[] { -5f, 40, 95 }.Select(x => RigCoordinates.GetValue(gaps, x, Loop)!.Value));
        Assert.NotNull(RigCoordinates.GetPose(gaps, 2, Loop));
        Assert.Null(RigCoordinates.GetPose(gaps, .9f, Loop));
        Assert.Null(RigCoordinates.GetPose(gaps, 2.1f, Loop));
        Assert.Null(RigCoordinates.GetPose(gaps, -.1f, Loop));
        Assert.Null(RigCoordinates.GetValue([null, null], 3, Loop));
        // Between two whose neighbours are missing nobody can tell.
        Assert.Null(RigCoordinates.GetValue([row[0], null, null, row[3]], 40, Loop));
    }
}
