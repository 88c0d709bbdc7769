namespace Toybox.Engine.Tests;

/// <summary>Tests of the mathematical extension methods for numbers, angles and vectors.</summary>
public sealed class NumberTests
{
    [Theory]
    [InlineData(.5f, 0)]
    [InlineData(1.5f, 2)]
    [InlineData(2.5f, 2)]
    [InlineData(-1.5f, -2)]
    public void Halves_are_rounded_to_the_even_number(float value, int expected) => Assert.Equal(expected, value.Rounded());

    [Fact]
    public void Values_wrap_ping_pong_and_move_toward_a_target()
    {
        Assert.Equal([.75f, .25f, 0], new[] { -.25f, 3.25f, 2 }.Select(value => value.Wrapped(1)));
        Assert.Equal([0, .5f, 1, .5f, 0, .5f], new[] { 0, .5f, 1, 1.5f, 2, 2.5f }.Select(value => value.PingPong(1)));
        Assert.Equal([3, 5, 4], new[] { 1f.MoveToward(9, 2), 4.5f.MoveToward(5, 2), 6f.MoveToward(0, 2) });
        Assert.Equal(30, Angle.Between(Quaternion.Identity, Quaternion.Identity.MoveToward(Angle.Euler(0, 90, 0), 30)), .01f);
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
