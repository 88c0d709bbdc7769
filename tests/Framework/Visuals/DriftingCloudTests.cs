using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for a distant cloud that drifts to the left, wraps around to the right side of the view, and rains when it is tapped.
/// </summary>
public sealed class DriftingCloudTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly SceneObject cloud = FlatTestScene.AddBox("Cloud");
    readonly ParticleSystem rain;

    public DriftingCloudTests()
    {
        cloud.Add<SpriteRenderer>().Size = new(2);
        rain = cloud.AddChild("Rain").Add<ParticleSystem>();
        var drifting = cloud.Add<DriftingCloud>(drifting =>
        {
            drifting.driftSpeed = 2;
            drifting.xOffset = 3;
            drifting.zOffset = 10;
            drifting.particleSystem = rain;
        });
        new SceneObject(name: "Sky").Add<SunAndCloudsController>(sky =>
        {
            sky.camWrapperTransform = Camera.Main!.Transform;
            sky.distBGElements = [drifting];
        });
        play.Wait(1);
    }

    [Fact]
    public void Cloud_that_has_left_the_view_returns_on_the_other_side()
    {
        Assert.Equal(5, cloud.Transform.Position.X, .1f);

        play.Wait(3);
        Assert.Equal(-3, cloud.Transform.Position.X, 1f);
    }

    [Fact]
    public void Cloud_rains_from_one_tap_to_the_next()
    {
        play.Tap("Cloud").Wait(3);
        Assert.Equal(30, rain.Rate);

        play.Wait(1).Touch("Cloud").Wait(.1f).Lift();
        Assert.Equal(0, rain.Rate);
    }
}
