using Xunit;

namespace Mobbi.HomeSweetHome.Tests;

public sealed class BedtimeTests
{
    [Theory]
    [InlineData(3, 0, 60, 8.324f)]
    [InlineData(3, 0, 45, 7.746f)]
    [InlineData(0, -2, 60, 0)]
    public void A_throw_is_as_fast_as_its_way_is_long(float far, float high, float degrees, float speed) =>
        Assert.Equal(speed, FunBall.LaunchVelocity(new(far, high, 0), degrees).Length(), .01f);
}
