using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TransitionDataTests : IDisposable
{
    public void Dispose() => Screen.Resize(width: 1280, height: 720);

    [Theory]
    [InlineData(1600, 900, 0)]
    [InlineData(2000, 900, 0)]
    [InlineData(1600, 1000, .8f)]
    [InlineData(1200, 900, 2)]
    [InlineData(900, 900, 2)]
    public void Camera_is_further_away_on_narrow_screens(int width, int height, float additionalDistance)
    {
        World.Start();
        new SceneObject(name: "Camera").Add<Camera>();
        var data = CreatePlace(static data =>
        {
            data.cameraRef = new SceneObject(name: "Eye").Transform;
            data.gyroPivotRef = new SceneObject(name: "Pivot").Transform;
        });
        data.cameraRef.Position = new(5, 0, -24);
        data.gyroPivotRef.Position = new(5, 0, 4);
        Screen.Resize(width, height);

        Assert.True(Vector3.Distance(new(5, 0, -24 - additionalDistance), data.GetCamRefPosOffsetByScreenRatio()) < 1e-3f);
    }

    [Theory]
    [InlineData(-.3f, 3, .3f)]
    [InlineData(-.3f, 0, .7f)]
    [InlineData(3.4f, 0, .4f)]
    [InlineData(3.4f, 3, .6f)]
    [InlineData(1.2f, 1, .8f)]
    [InlineData(1.2f, 3, -.8f)]
    public void Proximity_of_a_sub_scene_considers_that_the_activity_is_a_ring(float transitionValue, int order, float proximity) =>
        Assert.Equal(proximity, TransitionData.TransitionValueToNormalizedProximity(transitionValue, order, 3), 1e-5f);

    [Fact]
    public void Sub_scene_without_an_activity_is_active()
    {
        World.Start();
        var data = CreatePlace();
        Assert.True(data.IsActiveScene);
    }

    [Fact]
    public void Sub_scene_without_a_sky_has_the_default_sky_colour()
    {
        World.Start();
        var data = CreatePlace();
        data.SkyAvgColor = RgbaColour.Black;
        data.UpdateSkyTransition(1);

        var transitions = new SceneObject(name: "Transitions").Add<TransitionSystem>();
        Assert.Equal(transitions.defaultSkyColor, data.SkyAvgColor);
    }

    static TransitionData CreatePlace(Action<TransitionData>? configure = null) => new SceneObject(name: "Place").Add(configure);
}
