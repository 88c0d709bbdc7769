using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class CloudTests
{
    /// <summary>Distance from the middle of the sky at which a cloud wraps around to the other side, in units.</summary>
    const float WrapDistance = 75;

    const float RainRate = 7.5f;
    const int CloudSortingOrder = 5;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Cloud_rains_from_one_tap_to_the_next()
    {
        var rain = AddRainCloud();
        Assert.Equal(0, rain.Rate);

        play.Tap("Cloud");
        Assert.Equal(RainRate, rain.Rate);

        play.Tap("Cloud");
        Assert.Equal(0, rain.Rate);

        play.Tap("Cloud");
        Assert.Equal(RainRate, rain.Rate);
    }

    [Fact]
    public void Rain_ends_after_eight_seconds()
    {
        var rain = AddRainCloud();

        play.Tap("Cloud").Wait(7);
        Assert.Equal(RainRate, rain.Rate);

        play.Wait(1.2f);
        Assert.Equal(0, rain.Rate);
    }

    [Fact]
    public void Rain_is_drawn_behind_its_cloud() => Assert.Equal(CloudSortingOrder - 1, AddRainCloud().SortingOrder);

    [Theory]
    [InlineData(-1, -WrapDistance, WrapDistance)]
    [InlineData(1, WrapDistance, -WrapDistance)]
    public void Cloud_wraps_around_the_sky(float speed, float edge, float otherEdge)
    {
        var sceneObject = AddBox("Cloud");
        sceneObject.Add<Cloud2022>(cloud => cloud.cloudSpeed = speed);

        sceneObject.Transform.Position = new(edge, 1, 2);
        play.Wait(Time.FrameSeconds);

        Assert.Equal(new(otherEdge, 1, 2), sceneObject.Transform.Position);
    }

    ParticleSystem AddRainCloud()
    {
        var sceneObject = AddBox("Cloud");
        sceneObject.Add<ModelRenderer>().SortingOrder = CloudSortingOrder;
        var rain = sceneObject.AddChild("Rain").Add<ParticleSystem>();
        sceneObject.Add<Cloud2022>(cloud => cloud.rainParticleSystem = rain);
        play.Wait(Time.FrameSeconds);
        return rain;
    }
}
