using SkiaSharp;

namespace Toybox.Engine.Tests;

/// <summary>Tests for shader warm-up: the shaders of a preloaded scene are compiled while another scene is visible.</summary>
public sealed class ShaderWarmUpTests : IDisposable
{
    const int WarmUpFrames = 100;
    const string FaultyShader = "Faulty look";

    readonly OffscreenGraphics graphics = new();
    readonly Camera camera = new SceneObject(name: "Eye").Add<Camera>();

    public ShaderWarmUpTests() => camera.Background = TestColours.Black;

    public void Dispose() => graphics.Dispose();

    [Fact]
    public void Shaders_of_a_preloaded_scene_are_compiled_even_for_inactive_objects()
    {
        var log = new LogRecorder();
        var preloadedScene = Preload();

        for (int i = 0; i < WarmUpFrames; i++) DrawFrame().Dispose();

        Assert.True(preloadedScene.UploadQueue!.WarmUp.IsDone);
        // The compile error of the faulty shader proves that inactive objects are included in the warm-up.
        Assert.Contains(FaultyShader, Assert.Single(log.Lines));
        graphics.AssertHasNoError();
    }

    [Fact]
    public void Preloaded_scene_is_not_visible()
    {
        Preload();

        for (int i = 0; i < WarmUpFrames; i++)
        {
            using var screenshot = DrawFrame();
            var centre = screenshot.GetPixel(screenshot.Width / 2, screenshot.Height / 2);
            var corner = screenshot.GetPixel(0, screenshot.Height - 1);
            Assert.Equal(SKColors.Black, centre);
            Assert.Equal(SKColors.Black, corner);
        }
    }

    static Scene Preload()
    {
        var scene = Scenes.Open(new PreloadedScene(), isAdditive: true);
        scene.UploadQueue = new(scene);
        Scenes.LoadsInBackground = true;
        return scene;
    }

    SKBitmap DrawFrame()
    {
        World.Step();
        return graphics.Capture(camera);
    }

    /// <summary>Test scene with a red background, a ball, and an inactive sprite whose shader does not compile.</summary>
    sealed class PreloadedScene : Scene
    {
        protected override void Build()
        {
            IsIsolated = true;
            SlideOffset = 1;
            MainCamera = Add<Camera>(new(0, 0, -10));
            MainCamera.Background = new RgbaColour(1, 0, 0);
            Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddSphere(default, radius: 1));
            var inactiveSprite = Add<SpriteRenderer>();
            inactiveSprite.Material = new(new Shader(FaultyShader, "nonsense"));
            inactiveSprite.Object.IsActive = false;
        }
    }
}
