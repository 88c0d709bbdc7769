namespace Toybox.Engine.Tests;

public sealed class ShaderWarmUpTests
{
    /// <summary>Test scene that waits off-screen, with an inactive sprite whose shader does not compile.</summary>
    sealed class PreloadedScene : Scene
    {
        protected override void Build()
        {
            IsIsolated = true;
            SlideOffset = 1;
            MainCamera = Add<Camera>(new(0, 0, -10));
            MainCamera.Background = new RgbaColour(1, 0, 0);
            Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddSphere(default, radius: 1));
            var hidden = Add<SpriteRenderer>();
            hidden.Material = new(new Shader("Faulty look", "nonsense"));
            hidden.Object.IsActive = false;
        }
    }

    [Fact]
    public void Shaders_of_a_preloaded_scene_are_compiled_before_it_is_shown()
    {
        using var graphics = new OffscreenGraphics();
        var log = new LogRecorder();
        var camera = new SceneObject(name: "Eye").Add<Camera>();
        camera.Background = TestColours.Black;
        var next = Scenes.Open(new PreloadedScene(), isAdditive: true);
        next.UploadQueue = new(next);
        Scenes.LoadsInBackground = true;

        const int WarmUpFrames = 100;
        for (int i = 0; i < WarmUpFrames; i++)
        {
            World.Step();
            using var screenshot = graphics.Capture(camera);
            AssertShowsOnlyBackground(screenshot);
        }

        Assert.True(next.UploadQueue.WarmUp.IsDone);
        Assert.Contains("Faulty look", Assert.Single(log.Lines));
        graphics.AssertHasNoError();

        static void AssertShowsOnlyBackground(SkiaSharp.SKBitmap screenshot)
        {
            var centre = screenshot.GetPixel(160, 90);
            var corner = screenshot.GetPixel(0, 179);
            Assert.Equal(corner, centre);
        }
    }
}
