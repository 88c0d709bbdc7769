using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SkyTests
{
    static readonly Texture[] pictures = [.. Enumerable.Range(0, 3).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];

    // Horizontal positions of the sun and the cloud in the sky, and that of the cloud in the third sub-scene.
    const float SunX = -5;
    const float CloudX = 5;
    const float CloudXInThirdScene = 9;

    // Distance by which the cloud can drift in two seconds.
    const float CloudDrift = .31f;

    GlobalSky sky = null!;
    SceneObject sunObject = null!;
    SceneObject cloudObject = null!;

    /// <summary>
    /// Adds a sky for three sub-scenes. The sun is visible in the first and the third sub-scene. The cloud is visible in the second and the
    /// third, at different positions.
    /// </summary>
    void AddSky(TransitionSystem system)
    {
        var sceneObject = new SceneObject(name: "Sky") { Transform = { Position = new(0, 8, 30) } };
        sunObject = AddSun(sceneObject);
        cloudObject = AddRainCloud(sceneObject);
        sky = sceneObject.Add<GlobalSky>(sky =>
        {
            sky.cameraRef = system.cameraWraperTransform;
            sky.coverSky = sceneObject.AddChild("Cover").Add<SpriteRenderer>();
            sky.backgroundSky = sceneObject.AddChild("Back").Add<SpriteRenderer>();
            sky.skyElements = [sunObject, cloudObject];
            sky.skySceneBackgrounds = pictures;
            sky.defaultPositions = [new(SunX, 0, 0), new(CloudX, 0, 0)];
            sky.skyElementsToggle_Scene0 = [true, false];
            sky.skyElementsToggle_Scene1 = [false, true];
            sky.skyElementsToggle_Scene2 = [true, true];
            sky.skyElementsOffset = [new(), new(), new() { reposition = true, newPosition = [default, new(CloudXInThirdScene, 1, 0)] }];
        });
        system.SceneChangeCompleted += sky.SkySetUp;
    }

    static SceneObject AddSun(SceneObject parent)
    {
        var added = parent.AddChild("Sun_Group 1");
        added.Add<BoxCollider>();
        var renderer = added.Add<ModelRenderer>();
        added.Add<Interactive_Sun>(sun => sun.sunSprites = [renderer]);
        return added;
    }

    static SceneObject AddRainCloud(SceneObject parent)
    {
        var drop = new SceneObject(name: "Drop", isActive: false);
        drop.Add<ModelRenderer>();
        drop.Add<RainDrops>();
        var added = parent.AddChild("Rain cloud");
        added.Add<BoxCollider>();
        var renderer = added.Add<ModelRenderer>();
        added.Add<RainCloud>(cloud =>
        {
            cloud.cloudSprite = renderer;
            cloud.rainDrop = drop;
        });
        return added;
    }

    /// <summary>Swipes to the next sub-scene, and waits until its sky is visible.</summary>
    static void OpenNextScene(TestActivity activity, PlaySession play)
    {
        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle).Wait(2);
    }

    [Fact]
    public void Each_scene_shows_its_own_elements_at_their_positions()
    {
        var activity = new TestActivity(3, AddSky);
        var play = activity.Open().Wait(2);
        AssertVisibleElements(hasSun: true, hasCloud: false);

        OpenNextScene(activity, play);
        AssertVisibleElements(hasSun: false, hasCloud: true);
        Assert.Equal(CloudX, cloudObject.Transform.LocalPosition.X, CloudDrift);

        OpenNextScene(activity, play);
        AssertVisibleElements(hasSun: true, hasCloud: true);
        Assert.Equal(CloudXInThirdScene, cloudObject.Transform.LocalPosition.X, CloudDrift);
        Assert.Equal(SunX, sunObject.Transform.LocalPosition.X);
        Assert.Equal(activity.System.cameraWraperTransform.Position.X, sky.Transform.Position.X);

        void AssertVisibleElements(bool hasSun, bool hasCloud)
        {
            Assert.Equal(hasSun, sunObject.Get<ModelRenderer>()!.IsEnabled);
            Assert.Equal(hasSun, sunObject.Get<Collider>()!.IsEnabled);
            Assert.Equal(hasCloud, cloudObject.Get<ModelRenderer>()!.IsEnabled);
        }
    }

    [Fact]
    public void Rain_ends_in_the_next_scene()
    {
        var activity = new TestActivity(3, AddSky);
        var play = activity.Open().Wait(2);
        OpenNextScene(activity, play);
        cloudObject.Get<RainCloud>()!.ToggleParticles();
        Assert.True(cloudObject.Get<RainCloud>()!.IsPlaying);

        OpenNextScene(activity, play);
        Assert.False(cloudObject.Get<RainCloud>()!.IsPlaying);
    }

    [Fact]
    public void Sky_of_the_next_scene_appears_behind_the_cover()
    {
        var activity = new TestActivity(3, AddSky);
        var play = activity.Open().Wait(2);
        Assert.True(sky.coverSky.Colour.Alpha <= 0);

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle).Wait(.1f);
        Assert.Equal(1, sky.coverSky.Colour.Alpha);
        Assert.Equal(pictures[0], sky.coverSky.Texture);

        play.Wait(2);
        Assert.Equal(pictures[1], sky.coverSky.Texture);
        Assert.Equal(pictures[1], sky.backgroundSky.Texture);
    }

    [Fact]
    public void Cover_closes_gradually_during_a_swipe()
    {
        var activity = new TestActivity(3, AddSky);
        activity.Open().Wait(2);
        activity.System.OnPointerDown(new() { Position = new(600, 300) });
        activity.System.SetFloatTransitionValue(.1f);
        Assert.Equal(.5f, sky.currentColorAlpha, .01f);

        activity.System.SetFloatTransitionValue(.3f);
        Assert.Equal(1, sky.coverSky.Colour.Alpha);

        activity.System.SetFloatTransitionValue(0);
        Assert.Equal(0, sky.coverSky.Colour.Alpha);
    }

    [Fact]
    public void New_set_up_during_a_swipe_closes_the_cover_at_once()
    {
        var activity = new TestActivity(3, AddSky);
        activity.Open().Wait(2);
        activity.System.OnPointerDown(new() { Position = new(600, 300) });

        sky.SkySetUp();
        activity.System.SetFloatTransitionValue(.05f);
        Assert.Equal(1, sky.coverSky.Colour.Alpha);
    }

    [Fact]
    public void Sky_colours_blend_into_those_of_the_next_scene()
    {
        GradientSkyboxMaterial material = null!;
        var activity = new TestActivity(2, system => material = new SceneObject(name: "Colours").Add<GradientSkyboxMaterial>());
        var play = activity.Open();
        var controller = new SceneObject(name: "Blend").Add<SkyGradientTransitionController>(controller =>
        {
            controller.transitionSystem = activity.System;
            controller.skyMaterial = material;
            controller.skyColorsInSceneOrder =
                [new(RgbaColour.White, RgbaColour.White), new((RgbaColour)Palette.Night, (RgbaColour)Palette.Plum)];
        });

        material.SetColors(RgbaColour.White, RgbaColour.White);
        controller.HandleTransitionStart(1);
        controller.HandleTransitionProgress(.5f);
        Assert.Equal(RgbaColour.Lerp(RgbaColour.White, Palette.Night, .5f), material.TopColor);

        controller.HandleTransitionProgress(1.3f);
        Assert.Equal((RgbaColour)Palette.Plum, material.BottomColor);

        controller.HandleTransitionProgress(-.2f);
        Assert.Equal(RgbaColour.White, material.BottomColor);

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle);
        Assert.Equal((RgbaColour)Palette.Night, material.TopColor);
    }
}
