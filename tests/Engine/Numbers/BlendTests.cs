namespace Toybox.Engine.Tests;

public sealed class BlendTests
{
    [Fact]
    public void Interpolation_is_clamped_unless_requested_otherwise()
    {
        Assert.Equal(4, Blend.Lerp(2f, 4, 2));
        Assert.Equal(6, Blend.LerpUnclamped(2f, 4, 2));

        Quaternion from = Angle.Euler(0, 10, 0);
        Quaternion to = Angle.Euler(0, 50, 0);
        Assert.Equal(50, Blend.Lerp(from, to, 1.5f).ToEuler().Y, .01f);
        Assert.Equal(70, Blend.LerpUnclamped(from, to, 1.5f).ToEuler().Y, .01f);
    }

    [Fact]
    public void Spherical_interpolation_blends_direction_and_length()
    {
        Assert.True(Blend.Slerp(Vector3.UnitX, new(0, 3, 0), .5f).NearlyEquals(new Vector3(1, 1, 0).Normalized() * 2));
        Assert.True(Blend.SlerpUnclamped(Vector3.UnitX, Vector3.UnitY, 2).NearlyEquals(-Vector3.UnitX));
        Assert.Equal(1, Blend.Slerp(Vector3.UnitY, -Vector3.UnitY, .5f).Length(), 1e-4f);
    }
}
