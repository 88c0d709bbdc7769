using Mobbi;
using SkiaSharp;

namespace Toybox.Framework.Tests;

public sealed class SubSceneImageTests : BookTestBase
{
    // Thresholds for the average difference between two images: minimum visible difference, and maximum difference caused by noise.
    const double VisibleDifference = 10;
    const double MaxNoise = .5;

    static readonly Vector3 lightPosition = new(0, 2, -2);

    [Fact]
    public void Image_during_a_swipe_consists_of_both_sub_scenes()
    {
        second.LightingZone.Lighting = LightingPresets.Night;
        foreach (float x in (float[])[-7, -3, 4, 8]) first.Add(new BlockPrefab(), new(x, 3, 0));
        PauseForCaptures();
        using SKBitmap dayImage = CaptureAt(0);
        using SKBitmap swipeImage = CaptureAt(.5f);
        using SKBitmap nightImage = CaptureAt(1);
        int centre = swipeImage.Width / 2;

        Assert.True(new HalfImage(dayImage, centre).DifferenceFrom(new(nightImage, centre)) > VisibleDifference);
        Assert.InRange(new HalfImage(swipeImage, Left: 0).DifferenceFrom(new(dayImage, centre)), 0, MaxNoise);
        Assert.InRange(new HalfImage(swipeImage, centre).DifferenceFrom(new(nightImage, Left: 0)), 0, MaxNoise);
    }

    [Fact]
    public void Glow_illuminates_only_its_own_sub_scene() => AssertIlluminatesOnlyItsSubScene(static page =>
    {
        var glow = page.Add<Glow>(lightPosition);
        glow.Range = 10;
        return glow.Object;
    });

    [Fact]
    public void Projector_illuminates_only_its_own_sub_scene() =>
        AssertIlluminatesOnlyItsSubScene(static page => page.Add<Projector>(lightPosition).Object);

    void AssertIlluminatesOnlyItsSubScene(Func<Page, SceneObject> addLight)
    {
        foreach (var page in new[] { second, first })
        {
            page.LightingZone.Lighting = LightingPresets.Night;
            page.Add(new BlockPrefab(), new(0, 2, 4), scale: 4);
        }
        var light = addLight(second);
        PauseForCaptures();
        using SKBitmap currentLit = CaptureAt(0);
        using SKBitmap nextLit = CaptureAt(1);
        light.IsActive = false;
        using SKBitmap currentUnlit = CaptureAt(0);
        using SKBitmap nextUnlit = CaptureAt(1);

        Assert.Equal(0, HalfImage.Middle(currentLit).DifferenceFrom(HalfImage.Middle(currentUnlit)));
        Assert.True(HalfImage.Middle(nextLit).DifferenceFrom(HalfImage.Middle(nextUnlit)) > MaxNoise);
    }

    /// <summary>Pauses the game and hides the buttons, so that two screenshots differ only in their sub-scenes.</summary>
    static void PauseForCaptures()
    {
        Scenes.FindObject("Buttons")?.IsActive = false;
        Time.Scale = 0;
    }

    /// <summary>Takes a screenshot of the view at a transition value.</summary>
    /// <param name="transitionValue">Index of the sub-scene, or a value between two sub-scenes.</param>
    SKBitmap CaptureAt(float transitionValue)
    {
        using var capture = new ScreenCapture(Quality.Low);
        TransitionSystem.Instance!.SetFloatTransitionValue(transitionValue);
        play.Wait(Time.FrameSeconds);
        return capture.CaptureBitmap();
    }
}
