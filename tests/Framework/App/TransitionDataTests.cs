using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TransitionDataTests
{
    [Theory]
    [InlineData(1600, 900, 0)]
    [InlineData(2000, 900, 0)]
    [InlineData(1600, 1000, .8f)]
    [InlineData(1200, 900, 2)]
    [InlineData(900, 900, 2)]
    public void The_camera_stands_further_back_on_narrow_screens(int width, int height, float back)
    {
        World.Start();
        new SceneObject("Camera").Add<Camera>();
        var data = new SceneObject("Place").Add<TransitionData>(data =>
            (data.cameraRef, data.gyroPivotRef) = (new SceneObject("Eye").Transform, new SceneObject("Pivot").Transform));
        data.cameraRef.Position = new(5, 0, -24);
        data.gyroPivotRef.Position = new(5, 0, 4);
        Screen.Resize(width, height);
        Assert.True(Vector3.Distance(new(5, 0, -24 - back), data.GetCamRefPosOffsetByScreenRatio()) < 1e-3f);
        Screen.Resize(1280, 720);
    }

    [Theory]
    [InlineData(-.3f, 3, .3f)]
    [InlineData(-.3f, 0, .7f)]
    [InlineData(3.4f, 0, .4f)]
    [InlineData(3.4f, 3, .6f)]
    [InlineData(1.2f, 1, .8f)]
    [InlineData(1.2f, 3, -.8f)]
    public void Nearness_counts_also_round_the_ends_of_the_row(float value, int order, float near) =>
        Assert.Equal(near, TransitionData.TransitionValueToNormalizedProximity(value, order, 3), 1e-5f);

    [Fact]
    public void A_sub_scene_alone_is_where_the_child_is()
    {
        World.Start();
        var data = new SceneObject("Place").Add<TransitionData>();
        Assert.True(data.IsActiveScene);
        data.SkyAvgColor = RgbaColour.Black;
        data.UpdateSkyTransition(1);

        new SceneObject("Transitions").Add<TransitionSystem>();
        Assert.Equal(new TransitionSystem().defaultSkyColor, data.SkyAvgColor);
    }

    [Fact]
    public void Skies_follow_the_view_and_fade_with_the_distance()
    {
        var row = new TestActivity(3);
        foreach (string name in row.Names) row.With(name, data => data.sky = SkyOver(data, name));
        var play = row.Open();
        Camera.Main!.Background = RgbaColour.Black;
        row.System.SetFloatTransitionValue(.25f);
        var skies = row.System.transitions.Select(data => data!.sky!).ToArray();
        Assert.Equal([.75f, .25f], skies.Take(2).Select(sky => sky.Get<ModelRenderer>()!.Properties.GetFloat(Surface.Alpha)));
        Assert.Equal([true, true, false], skies.Select(sky => sky.RenderersEnabled));
        Assert.Equal(row.System.cameraWraperTransform.Position.X, skies[1].Transform.Position.X);
        Assert.Equal(RgbaColour.Lerp(new(.1f, 0, 0), new(.2f, 0, 0), .25f), Camera.Main.Background);
        // On the way round the last one comes nearer.
        row.System.SetFloatTransitionValue(-.25f);
        Assert.Equal([true, false, true], skies.Select(sky => sky.RenderersEnabled));
    }

    static Sky SkyOver(TransitionData data, string name)
    {
        var sceneObject = new SceneObject("Sky");
        sceneObject.Add<ModelRenderer>();
        return sceneObject.Add<Sky>(sky =>
            (sky.skyGraphicComponents, sky.avgColor) = ([sceneObject], new((name[0] - 'A' + 1) * .1f, 0, 0)));
    }

    [Fact]
    public void Whoever_watches_a_renderer_hears_when_it_is_seen()
    {
        World.Start();
        new SceneObject("Camera").Add<Camera>();
        var sceneObject = new SceneObject("Thing");
        sceneObject.Transform.Position = new(0, 0, 20);
        sceneObject.Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddStandingBox(new(1), .1f, 1));
        var watcher = new SceneObject("Watcher").Add<Watcher>();
        sceneObject.Add<VisibilityChanger>().SetTarget(watcher);
        World.Step();
        sceneObject.Transform.Position = new(0, 0, -20);
        World.Step();
        watcher.Object.DestroyNow();
        sceneObject.Transform.Position = new(0, 0, 20);
        World.Step();
        Assert.Equal([true, false], watcher.visibility);
    }

    sealed class Watcher : Component, IVisibilityChangeHandler
    {
        public readonly List<bool> visibility = [];

        public void HandleVisibilityChanged(bool visible) => visibility.Add(visible);
    }
}
