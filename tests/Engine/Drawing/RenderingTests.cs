namespace Toybox.Engine.Tests;

/// <summary>Tests of images that are rendered off the screen. Skipped on machines without OpenGL.</summary>
public sealed class RenderingTests : IDisposable
{
    readonly Window? window;
    readonly Camera camera;

    public RenderingTests()
    {
        World.Start();
        Screen.Resize(width: 320, height: 180);
        try { window = new Window("Test", width: 64, height: 64, offscreen: true); }
        catch (Exception error) when (error is InvalidOperationException or DllNotFoundException) { Assert.Skip(error.Message); }
        camera = new SceneObject(name: "Eye").Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        camera.Background = Palette.Honey;
    }

    public void Dispose()
    {
        window?.Dispose();
        Screen.Resize(width: 1280, height: 720);
    }

    static SpriteRenderer AddCard(RgbaColour colour, Vector3 position, int order = 0)
    {
        var card = new SceneObject(name: "Card").Add<SpriteRenderer>();
        card.Colour = colour;
        card.Transform.Position = position;
        card.Size = new(2);
        card.SortingOrder = order;
        return card;
    }

    /// <summary>Renders the view of the camera into a texture of 60 x 60 pixels.</summary>
    Texture RenderCamera()
    {
        camera.RenderTarget = new(width: 60, height: 60);
        camera.DrawsEveryFrame = false;
        using var frameRenderer = new FrameRenderer(window!.GL);
        World.Step();
        frameRenderer.Render();
        camera.RenderToTarget();
        return camera.RenderTarget.CopyToTexture();
    }

    static bool IsNear(RgbaColour expected, RgbaColour actual) => Vector4.Distance(expected, actual) < .05f;

    [Fact]
    public void Camera_renders_into_a_texture_that_can_be_read()
    {
        RgbaColour red = new(1, 0, 0);
        RgbaColour blue = new(0, 0, 1);
        RgbaColour green = new(0, 1, 0);
        AddCard(red, new(0, 1, 0));
        AddCard(blue, new(0, -1, 0));
        // This card is in front of the blue one, but has a lower sorting order.
        AddCard(green, new(0, -1, -1), order: -1);
        var texture = RenderCamera();

        Assert.True(IsNear(red, texture.GetPixel(30, 20)));
        Assert.True(IsNear(blue, texture.GetPixel(30, 40)));
        Assert.True(IsNear(Palette.Honey, texture.GetPixel(2, 2)));
    }

    [Fact]
    public void Mask_uses_the_alpha_of_its_texture()
    {
        RgbaColour blue = new(0, 0, 1);
        var leftHalf = Texture.FromDrawing(width: 8, height: 8, static canvas =>
            canvas.DrawRect(0, 0, 4, 8, new SkiaSharp.SKPaint { Color = SkiaSharp.SKColors.White }));
        var hole = AddCard(RgbaColour.White, default);
        hole.Texture = leftHalf;
        hole.MaskMode = MaskMode.Hole;
        AddCard(blue, new(0, 0, 1)).MaskMode = MaskMode.Outside;
        var texture = RenderCamera();

        Assert.True(IsNear(Palette.Honey, texture.GetPixel(27, 30)));
        Assert.True(IsNear(blue, texture.GetPixel(33, 30)));
    }

    [Fact]
    public void Ui_images_in_one_plane_are_sorted_even_far_from_the_origin()
    {
        RgbaColour red = new(1, 0, 0);
        RgbaColour blue = new(0, 0, 1);
        camera.RenderTarget = new(width: 320, height: 180);
        var root = new SceneObject(name: "Shelf").Add<UiRoot>(root =>
        {
            root.Camera = camera;
            root.PlaneDistance = 17;
        });
        root.Rect.AddChild("Board", new(301, 173)).Add<UiImage>().Colour = red;
        root.Rect.AddChild("Slot", new(205, 87), new(7, 3)).Add<UiImage>().Colour = blue;
        using var frameRenderer = new FrameRenderer(window!.GL);

        // Far from the origin, rounding gives each image a slightly different depth.
        for (int i = 1; i <= 6; i++)
        {
            camera.Transform.SetPose(new(324.3f * i, 8.1f, -16.6f), Angle.Euler(10, 7 * i, 0));
            World.Step();
            frameRenderer.Render();

            var texture = camera.RenderTarget.CopyToTexture();
            Assert.True(IsNear(red, texture.GetPixel(160, 20)));
            Assert.All(Enumerable.Range(0, 60), step => Assert.True(IsNear(blue, texture.GetPixel(70 + 3 * step, 60 + step))));
        }
    }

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
        var errors = new List<string>();
        Log.LineWritten += line => errors.Add(line.Text);
        var next = Scenes.Open(new PreloadedScene(), isAdditive: true);
        next.UploadQueue = new(next);
        Scenes.LoadsInBackground = true;
        using var frameRenderer = new FrameRenderer(window!.GL);

        const int WarmUpFrames = 100;
        for (int i = 0; i < WarmUpFrames; i++)
        {
            World.Step();
            using var screenshot = FramebufferReader.Read(frameRenderer.Render(), camera);
            AssertShowsOnlyBackground(screenshot);
        }

        Assert.True(next.UploadQueue.WarmUp.IsDone);
        Assert.Contains("Faulty look", Assert.Single(errors));
        Assert.Equal(Silk.NET.OpenGL.GLEnum.NoError, window.GL.GetError());

        static void AssertShowsOnlyBackground(SkiaSharp.SKBitmap screenshot)
        {
            var centre = screenshot.GetPixel(160, 90);
            var corner = screenshot.GetPixel(0, 179);
            Assert.Equal(corner, centre);
        }
    }

    [Fact]
    public void All_kinds_of_renderers_work_in_every_quality()
    {
        var errors = new List<string>();
        Log.LineWritten += line => errors.Add(line.Text);
        AddAllKindsOfRenderers();
        camera.Overlay = new(OverlayShaders.Wipe);
        camera.Sky = new();
        camera.Background = null;
        using var frameRenderer = new FrameRenderer(window!.GL);

        foreach (var quality in Quality.All)
        {
            World.Simulate(.2f);
            frameRenderer.Render(quality);
            Assert.Equal(Silk.NET.OpenGL.GLEnum.NoError, window.GL.GetError());
        }

        Assert.Empty(errors);
    }

    static void AddAllKindsOfRenderers()
    {
        var sphere = Model.Create(mesh => mesh.AddSphere(default, radius: 1));
        var decal = Texture.FromDrawing(width: 8, height: 8, static canvas => canvas.Clear(SkiaSharp.SKColors.Red));
        AddBall(static ball => ball.Transform.LocalScale = new(-1, 1, 1));
        AddBall(static ball => ball.Properties.Set(Surface.DirtAmount, .5f));
        AddBall(ball => ball.Properties.Set(Surface.Decal, decal));
        AddBall(static ball => ball.Role = RenderRole.Water);
        AddBall(static ball => ball.Opacity = .5f);
        AddBall(static ball => ball.MaskMode = MaskMode.Hole);
        AddBall(static ball => ball.MaskMode = MaskMode.Inside);
        AddCard(RgbaColour.White, default).MaskMode = MaskMode.Outside;
        AddGhost();
        new SceneObject(name: "Line").Add<LineRenderer>().SetPoints([default, new(1, 1, 0), new(2, 0, 0)]);
        ParticleEffect.Bubbles.Instantiate();
        ParticleEffect.Smoke.Instantiate();
        ParticleEffect.Fountain.Instantiate();

        void AddBall(Action<ModelRenderer> configure) => new SceneObject(name: "Ball").Add<ModelRenderer>(ball =>
        {
            ball.Model = sphere;
            configure(ball);
        });

        void AddGhost()
        {
            var model = new RiggedModel();
            model.AddPart(Joint.Root, sphere);
            new SceneObject(name: "Ghost").Add<RiggedModelRenderer>(ghost =>
            {
                ghost.CreateJoints(model);
                ghost.Properties.Set(Surface.Alpha, .5f);
            });
        }
    }
}
