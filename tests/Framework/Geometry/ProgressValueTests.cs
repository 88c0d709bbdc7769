using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ProgressValueTests
{
    [Theory]
    [InlineData(7.5f, .25f)]
    [InlineData(-10, 1)]
    public void Progress_from_a_high_value_to_a_low_one_is_clamped(float value, float expected) =>
        Assert.Equal(expected, GeometryClasses.GetNormalizedProgressValue(value, 10, 0, clamp: true));

    [Fact]
    public void Progress_can_exceed_its_range_if_it_is_not_clamped() =>
        Assert.Equal(2, GeometryClasses.GetNormalizedProgressValue(-10, 10, 0, clamp: false));

    [Fact]
    public void Progress_in_an_empty_range_is_complete() =>
        Assert.Equal(1, GeometryClasses.GetNormalizedProgressValue(2, 1, 1, clamp: true));
}
