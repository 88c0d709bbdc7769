using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SkyTests
{
    static readonly Texture[] pictures = [.. Enumerable.Range(0, 3).Select(_ => Texture.FromPixels(1, 1, new byte[4]))];

    GlobalSky sky = null!;
    SceneObject sun = null!;
    SceneObject cloud = null!;

    /// <summary>The sun shines over A and C, the cloud hangs over B and C, there elsewhere.</summary>
    void Build(TransitionSystem system)
    {
        var sceneObject = new SceneObject("Sky") { Transform = { Position = new(0, 8, 30) } };
        sun = sceneObject.AddChild("Sun_Group 1");
        sun.Add<BoxCollider>();
        var face = sun.Add<ModelRenderer>();
        sun.Add<Interactive_Sun>(it => it.sunSprites = [face]);
        cloud = sceneObject.AddChild("Rain cloud");
        var drop = new SceneObject("Drop", isActive: false);
        drop.Add<ModelRenderer>();
        drop.Add<RainDrops>();
        var renderer = cloud.Add<ModelRenderer>();
        cloud.Add<BoxCollider>();
        cloud.Add<RainCloud>(it => (it.cloudSprite, it.rainDrop) = (renderer, drop));
        sky = sceneObject.Add<GlobalSky>(it =>
        {
            it.cameraRef = system.cameraWraperTransform;
            (it.coverSky, it.backgroundSky) =
                (sceneObject.AddChild("Cover").Add<SpriteRenderer>(), sceneObject.AddChild("Back").Add<SpriteRenderer>());
            it.skyElements = [sun, cloud];
            it.skySceneBackgrounds = pictures;
            it.defaultPositions = [new(-5, 0, 0), new(5, 0, 0)];
            it.skyElementsToggle_Scene0 = [true, false];
            it.skyElementsToggle_Scene1 = [false, true];
            it.skyElementsToggle_Scene2 = [true, true];
            it.skyElementsOffset = [new(), new(), new() { reposition = true, newPosition = [default, new(9, 1, 0)] }];
        });
        system.SceneChangeCompleted += sky.SkySetUp;
    }

    [Fact]
    public void It_becomes_that_of_the_next_place_behind_its_cover()
    {
        var activity = new TestActivity(3, Build);
        var play = activity.Open().Wait(2);
        Assert.True(sun.Get<ModelRenderer>()!.IsEnabled && sun.Get<Collider>()!.IsEnabled && !cloud.Get<ModelRenderer>()!.IsEnabled);
        Assert.True(sky.coverSky.Colour.Alpha <= 0);

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsStill).Wait(.1f);
        Assert.Equal(1, sky.coverSky.Colour.Alpha);
        Assert.Equal(pictures[0], sky.coverSky.Texture);
        play.Wait(2);
        Assert.Equal(pictures[1], sky.coverSky.Texture);
        Assert.Equal(pictures[1], sky.backgroundSky.Texture);
        Assert.True(!sun.Get<Collider>()!.IsEnabled && cloud.Get<ModelRenderer>()!.IsEnabled);
        Assert.Equal(5, cloud.Transform.LocalPosition.X, .3f);
        cloud.Get<RainCloud>()!.ToggleParticles();

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsStill).Wait(2);
        Assert.False(cloud.Get<RainCloud>()!.IsPlaying);
        Assert.Equal((9, -5), (cloud.Transform.LocalPosition.X, sun.Transform.LocalPosition.X), (a, b) => MathF.Abs(a.Item1 - b.Item1) < .3f
            && a.Item2 == b.Item2);
        Assert.Equal(activity.System.cameraWraperTransform.Position.X, sky.Transform.Position.X);
    }

    [Fact]
    public void A_swipe_closes_the_cover_in_its_own_direction()
    {
        var activity = new TestActivity(3, Build);
        activity.Open().Wait(2);
        activity.System.OnPointerDown(new() { Position = new(600, 300) });
        activity.System.SetFloatTransitionValue(.1f);
        Assert.Equal(.5f, sky.currentColorAlpha, .01f);
        activity.System.SetFloatTransitionValue(.3f);
        Assert.Equal(1, sky.coverSky.Colour.Alpha);
        activity.System.SetFloatTransitionValue(0);
        Assert.Equal(0, sky.coverSky.Colour.Alpha);
        sky.SkySetUp();
        activity.System.SetFloatTransitionValue(.05f);
        Assert.Equal(1, sky.coverSky.Colour.Alpha);
    }

    [Fact]
    public void Two_colours_melt_into_those_of_the_next_place()
    {
        GradientSkyboxMaterial colours = null!;
        var activity = new TestActivity(2, system => colours = new SceneObject("Colours").Add<GradientSkyboxMaterial>());
        var play = activity.Open();
        var blend = new SceneObject("Blend").Add<SkyGradientTransitionController>(it =>
            (it.transitionSystem, it.skyMaterial, it.skyColorsInSceneOrder) =
            (activity.System, colours,
                [new(RgbaColour.White, RgbaColour.White), new((RgbaColour)Palette.Night, (RgbaColour)Palette.Plum)]));
        colours.SetColors(RgbaColour.White, RgbaColour.White);
        blend.HandleTransitionStart(1);
        blend.HandleTransitionProgress(.5f);
        Assert.Equal(RgbaColour.Lerp(RgbaColour.White, Palette.Night, .5f), colours.TopColor);
        blend.HandleTransitionProgress(1.3f);
        Assert.Equal((RgbaColour)Palette.Plum, colours.BottomColor);
        blend.HandleTransitionProgress(-.2f);
        Assert.Equal(RgbaColour.White, colours.BottomColor);
        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsStill);
        Assert.Equal((RgbaColour)Palette.Night, colours.TopColor);
    }
}
