using Mobbi;
using R3;
using SkiaSharp;

namespace Toybox.Framework.Tests;

public sealed class SubSceneImageTests : BookTestBase
{
    static readonly Vector3 lightPosition = new(0, 2, -2);

    [Fact]
    public void Toy_scale_affects_neither_the_image_nor_the_local_scale_of_objects()
    {
        var (fullScale, halfScale, _) = Open();
        Vector3 corner = new(1, 1, -1);
        Assert.Equal(fullScale.MainCamera!.ToViewport(fullScale.Block.Transform.PointToWorld(corner)).X,
            halfScale.MainCamera!.ToViewport(halfScale.Block.Transform.PointToWorld(corner)).X, 1e-4f);
        Assert.Equal(fullScale.MainCamera!.FocusRange.X / 2, halfScale.MainCamera!.FocusRange.X, 1e-3f);

        SceneObject toy = halfScale.Block.Object.Copy();
        SceneObject brick = halfScale.Add(new BlockPrefab(Sizing.Grid));
        var block = halfScale.Block.Transform;
        foreach (var (parent, keepsWorld) in new[] { (block, true), (null, false), (block, false), (null, true) })
        {
            toy.Transform.SetParent(parent, keepsWorld);
            brick.Transform.SetParent(parent, keepsWorld);
            Assert.Equal(Vector3.One, toy.Transform.LocalScale);
            Assert.Equal(Vector3.One, brick.Transform.LocalScale);
            Assert.Equal(1, WidthOf(toy));
            Assert.Equal(2, WidthOf(brick));
        }

        static float WidthOf(SceneObject sceneObject)
        {
            var bounds = sceneObject.Get<Collider>()!.Bounds;
            return bounds.Max.X - bounds.Min.X;
        }
    }

    [Fact]
    public void Image_during_a_swipe_consists_of_both_sub_scenes()
    {
        var (day, night, _) = Open();
        night.LightingZone.Lighting = LightingPresets.Night;
        foreach (float x in (float[])[-7, -3, 4, 8]) day.Add(new BlockPrefab(), new(x, 3, 0));
        using SKBitmap left = CaptureAt(0);
        using SKBitmap both = CaptureAt(.5f);
        using SKBitmap right = CaptureAt(1);
        int centre = both.Width / 2;

        Assert.True(GetDifference(left, centre, right, centre) > 10);
        Assert.InRange(GetDifference(both, 0, left, centre), 0, .5);
        Assert.InRange(GetDifference(both, centre, right, 0), 0, .5);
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
        var (current, next, _) = Open();
        next.LightingZone.Lighting = LightingPresets.Night;
        current.LightingZone.Lighting = LightingPresets.Night;
        foreach (var scene in new[] { current, next }) scene.Add(new BlockPrefab(), new(0, 2, 4), scale: 4);
        var light = addLight(next);
        using SKBitmap currentLit = CaptureAt(0);
        using SKBitmap nextLit = CaptureAt(1);
        light.IsActive = false;
        using SKBitmap currentUnlit = CaptureAt(0);
        using SKBitmap nextUnlit = CaptureAt(1);
        int quarter = currentLit.Width / 4;

        Assert.Equal(0, GetDifference(currentLit, quarter, currentUnlit, quarter));
        Assert.True(GetDifference(nextLit, quarter, nextUnlit, quarter) > .5);
    }

    /// <summary>Returns a screenshot of the view at a transition value, while the game is paused.</summary>
    /// <param name="transitionValue">Index of the sub-scene, or a value between two sub-scenes.</param>
    SKBitmap CaptureAt(float transitionValue)
    {
        using var capture = new ScreenCapture(Quality.Low);
        Scenes.FindObject("Buttons")?.IsActive = false;
        Time.Scale = 0;
        TransitionSystem.Instance!.SetFloatTransitionValue(transitionValue);
        play.Wait(Time.FrameSeconds);
        return capture.CaptureBitmap();
    }

    // Returns the average difference of the green channel between parts of two images, from 0 to 255. Each part is half as wide as an
    // image.
    static double GetDifference(SKBitmap first, int firstLeft, SKBitmap second, int secondLeft) =>
        (from x in Enumerable.Range(0, first.Width / 2)
         from y in Enumerable.Range(0, first.Height / 16)
         select Math.Abs(first.GetPixel(x + firstLeft, 16 * y).Green - second.GetPixel(x + secondLeft, 16 * y).Green)).Average();
}
