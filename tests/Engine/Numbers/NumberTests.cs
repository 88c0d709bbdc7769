namespace Toybox.Engine.Tests;

/// <summary>Tests for the mathematical extension methods for numbers, angles and vectors.</summary>
public sealed class NumberTests
{
    [Theory]
    [InlineData(.5f, 0)]
    [InlineData(1.5f, 2)]
    [InlineData(2.5f, 2)]
    [InlineData(-1.5f, -2)]
    public void Halves_are_rounded_to_the_even_number(float value, int expected) => Assert.Equal(expected, value.Rounded());

    [Theory]
    [InlineData(-.25f, .75f)]
    [InlineData(3.25f, .25f)]
    [InlineData(2, 0)]
    public void Wrapped_value_repeats_from_zero(float value, float expected) => Assert.Equal(expected, value.Wrapped(1));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(.5f, .5f)]
    [InlineData(1, 1)]
    [InlineData(1.5f, .5f)]
    [InlineData(2, 0)]
    [InlineData(2.5f, .5f)]
    public void Ping_pong_value_rises_and_falls(float value, float expected) => Assert.Equal(expected, value.PingPong(1));

    [Theory]
    [InlineData(1, 9, 3)]
    [InlineData(4.5f, 5, 5)]
    [InlineData(6, 0, 4)]
    public void Value_moves_toward_its_target_without_overshooting(float value, float target, float expected) =>
        Assert.Equal(expected, value.MoveToward(target, 2));

    [Fact]
    public void Rotation_moves_toward_its_target_by_an_angle()
    {
        var rotation = Quaternion.Identity.MoveToward(Angle.Euler(0, 90, 0), 30);

        Assert.Equal(30, Angle.Between(Quaternion.Identity, rotation), .01f);
    }

    [Theory]
    [InlineData(10, 350, -20)]
    [InlineData(350, 10, 20)]
    [InlineData(0, 180, 180)]
    [InlineData(-90, 630, 0)]
    [InlineData(0, 190, -170)]
    public void Angle_difference_is_the_shorter_rotation(float from, float to, float expected) =>
        Assert.Equal(expected, Angle.Difference(from, to), 1e-3f);

    [Fact]
    public void Normalising_a_very_short_vector_gives_zero()
    {
        Assert.Equal(Vector3.Zero, new Vector3(1e-5f, 0, 0).Normalized());
        Assert.Equal(Vector3.UnitX, new Vector3(1e-3f, 0, 0).Normalized());
    }

    [Fact]
    public void Vectors_are_nearly_equal_within_a_small_tolerance()
    {
        Assert.True(new Vector3(1, 2, 3).NearlyEquals(new(1, 2, 3.000005f)));
        Assert.False(new Vector3(1, 2, 3).NearlyEquals(new(1, 2, 3.0001f)));
    }
}
