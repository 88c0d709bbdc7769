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

    [Fact]
    public void A_child_that_sleeps_takes_the_bear()
    {
        HomeSweetHomeSet.Register();
        var play = Play.Open(PlaySet.WayTo("HomeSweetHome/Bedtime")).Run(1);
        var home = SceneController_GBTB.Instance;
        play.RunUntil(() => home.kid2.IsAsleep).Drag("Teddy bear", to: home.kid2.HeadTransform.Position).Run(.5f);
        Assert.Equal(home.bear, home.kid2.Toy);
    }
}
