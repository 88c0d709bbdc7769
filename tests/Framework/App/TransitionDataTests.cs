using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TransitionDataTests : IDisposable
{
    public void Dispose() => Screen.Resize(width: 1280, height: 720);

    static TransitionData CreatePlace(Action<TransitionData>? configure = null) => new SceneObject(name: "Place").Add(configure);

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

    [Fact]
    public void Skies_move_with_the_view_and_fade_with_the_distance()
    {
        var activity = new TestActivity(3);
        foreach (string name in activity.Names) activity.With(name, data => data.sky = AddSky(name));
        var play = activity.Open();
        Camera.Main!.Background = RgbaColour.Black;
        activity.System.SetFloatTransitionValue(.25f);
        var skies = activity.System.transitions.Select(data => data!.sky!).ToArray();
        Assert.Equal([.75f, .25f], skies.Take(2).Select(sky => sky.Get<ModelRenderer>()!.Properties.GetFloat(Surface.Alpha)));
        Assert.Equal([true, true, false], skies.Select(sky => sky.RenderersEnabled));
        Assert.Equal(activity.System.cameraWraperTransform.Position.X, skies[1].Transform.Position.X);
        Assert.Equal(RgbaColour.Lerp(new(.1f, 0, 0), new(.2f, 0, 0), .25f), Camera.Main.Background);

        // Between the first sub-scene and the last, the last sky becomes visible.
        activity.System.SetFloatTransitionValue(-.25f);
        Assert.Equal([true, false, true], skies.Select(sky => sky.RenderersEnabled));
    }

    static Sky AddSky(string name)
    {
        var sceneObject = new SceneObject(name: "Sky");
        sceneObject.Add<ModelRenderer>();
        return sceneObject.Add<Sky>(sky =>
        {
            sky.skyGraphicComponents = [sceneObject];
            sky.avgColor = new((name[0] - 'A' + 1) * .1f, 0, 0);
        });
    }

    [Fact]
    public void Visibility_handler_is_notified_when_a_renderer_becomes_visible_or_invisible()
    {
        World.Start();
        new SceneObject(name: "Camera").Add<Camera>();
        var sceneObject = new SceneObject(name: "Thing");
        sceneObject.Transform.Position = new(0, 0, 20);
        sceneObject.Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddStandingBox(new(1), edgeRadius: .1f, steps: 1));
        var handler = new SceneObject(name: "Handler").Add<VisibilityLog>();
        sceneObject.Add<VisibilityChanger>().SetTarget(handler);
        World.Step();
        sceneObject.Transform.Position = new(0, 0, -20);
        World.Step();
        handler.Object.DestroyNow();
        sceneObject.Transform.Position = new(0, 0, 20);
        World.Step();

        Assert.Equal([true, false], handler.visibility);
    }

    sealed class VisibilityLog : Component, IVisibilityChangeHandler
    {
        public readonly List<bool> visibility = [];

        public void HandleVisibilityChanged(bool visible) => visibility.Add(visible);
    }
}
