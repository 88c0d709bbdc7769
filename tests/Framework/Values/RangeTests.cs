using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class RangeTests
{
    [Theory]
    [InlineData(-1, 4, 3)]
    [InlineData(4, 4, 0)]
    [InlineData(5, 4, 1)]
    [InlineData(5, -4, -3)]
    [InlineData(-8, -4, 0)]
    [InlineData(7, 0, 7)]
    [InlineData(int.MinValue, -1, 0)]
    [InlineData(int.MaxValue - 1, int.MaxValue, int.MaxValue - 1)]
    public void Remainder_has_the_sign_of_the_modulo(int value, int modulo, int expected) =>
        Assert.Equal(expected, Utils.Mod(value, modulo));

    [Theory]
    [InlineData(5, 1)]
    [InlineData(2, 0)]
    [InlineData(0, 0)]
    [InlineData(-.5f, 1.5f)]
    [InlineData(-2, 2)]
    public void Value_wraps_within_a_length(float t, float expected)
    {
        Assert.Equal(expected, Utils.Loop(t, length: 2));
        Assert.Equal(new(expected, 1), new Vector2(t, 4).Loop(new(2, 3)));
    }

    [Theory]
    [InlineData(-9, 0)]
    [InlineData(2, 0)]
    [InlineData(3, .25f)]
    [InlineData(6, 1)]
    [InlineData(9, 1)]
    public void Normalized_value_is_clamped_to_its_range(float value, float expected) =>
        Assert.Equal(expected, Utils.Normalize(value, 2, 6));

    [Theory]
    [InlineData(1, -10)]
    [InlineData(2, 0)]
    [InlineData(2.5f, 5)]
    [InlineData(5, 30)]
    public void Value_is_mapped_from_one_range_to_another_without_clamping(float value, float expected) =>
        Assert.Equal(expected, Utils.RemapValue(value, 2, 3, 0, 10));
}
