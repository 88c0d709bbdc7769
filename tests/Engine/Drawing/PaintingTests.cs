namespace Toybox.Engine.Tests;

/// <summary>Paints real pictures off the screen, where the machine can.</summary>
public sealed class PaintingTests : IDisposable
{
    readonly Window? window;
    readonly Camera camera;

    public PaintingTests()
    {
        World.Start();
        Screen.Resize(320, 180);
        try { window = new Window("Test", 64, 64, offscreen: true); }
        catch (Exception error) when (error is InvalidOperationException or DllNotFoundException) { Assert.Skip(error.Message); }
        camera = new SceneObject("Eye").Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        camera.Background = Palette.Honey;
    }

    public void Dispose()
    {
        window?.Dispose();
        Screen.Resize(1280, 720);
    }

    static SpriteRenderer Card(RgbaColour colour, Vector3 position, int order = 0) => new SceneObject("Card").Add<SpriteRenderer>(card =>
        (card.Colour, card.Transform.Position, card.Size, card.SortingOrder) = (colour, position, new(2), order));

    static bool IsNear(RgbaColour tint, RgbaColour other) => Vector4.Distance(tint, other) < .05f;

    [Fact]
    public void Cameras_draw_into_textures_that_are_read_back_the_right_way_up()
    {
        RgbaColour red = new(1, 0, 0);
        RgbaColour blue = new(0, 0, 1);
        RgbaColour green = new(0, 1, 0);
        Card(red, new(0, 1, 0));
        Card(blue, new(0, -1, 0));
        // In front, but of a lower order.
        Card(green, new(0, -1, -1), order: -1);
        camera.RenderTarget = new(60, 60);
        camera.DrawsEveryFrame = false;
        using var easel = new FrameRenderer(window!.GL);
        World.Step();
        easel.Render();
        camera.RenderToTarget();
        var texture = camera.RenderTarget.CopyToTexture();
        Assert.True(IsNear(red, texture.GetPixel(30, 20)));
        Assert.True(IsNear(blue, texture.GetPixel(30, 40)));
        Assert.True(IsNear(Palette.Honey, texture.GetPixel(2, 2)));
    }

    [Fact]
    public void A_picture_cuts_a_hole_of_its_own_shape()
    {
        var half = Texture.FromDrawing(8, 8,
            canvas => canvas.DrawRect(0, 0, 4, 8, new SkiaSharp.SKPaint { Color = SkiaSharp.SKColors.White }));
        var hole = Card(RgbaColour.White, default);
        var card = Card(new(0, 0, 1), new(0, 0, 1));
        hole.Texture = half;
        hole.MaskMode = MaskMode.Hole;
        card.MaskMode = MaskMode.Outside;
        camera.RenderTarget = new(60, 60);
        using var easel = new FrameRenderer(window!.GL);
        World.Step();
        easel.Render();
        var texture = camera.RenderTarget.CopyToTexture();
        Assert.True(IsNear(Palette.Honey, texture.GetPixel(27, 30)));
        Assert.True(IsNear(new(0, 0, 1), texture.GetPixel(33, 30)));
    }

    [Fact]
    public void Pictures_held_before_a_tilted_camera_cover_each_other_in_their_order()
    {
        // Far from the origin, depths in one plane are rounded differently for each picture.
        RgbaColour red = new(1, 0, 0);
        RgbaColour blue = new(0, 0, 1);
        camera.RenderTarget = new(320, 180);
        var root = new SceneObject("Shelf").Add<UiRoot>(root => (root.Camera, root.PlaneDistance) = (camera, 17));
        root.Rect.AddChild("Board", new(301, 173)).Add<UiImage>().Colour = red;
        root.Rect.AddChild("Slot", new(205, 87), new(7, 3)).Add<UiImage>().Colour = blue;
        using var easel = new FrameRenderer(window!.GL);
        for (int i = 1; i <= 6; i++)
        {
            camera.Transform.SetPose(new(324.3f * i, 8.1f, -16.6f), Angle.Euler(10, 7 * i, 0));
            World.Step();
            easel.Render();
            var texture = camera.RenderTarget.CopyToTexture();
            Assert.True(IsNear(red, texture.GetPixel(160, 20)));
            Assert.All(Enumerable.Range(0, 60), at => Assert.True(IsNear(blue, texture.GetPixel(70 + 3 * at, 60 + at))));
        }
    }

    sealed class NextPlace : Scene
    {
        protected override void Build()
        {
            IsIsolated = true;
            SlideOffset = 1;
            MainCamera = Add<Camera>(new(0, 0, -10));
            MainCamera.Background = new RgbaColour(1, 0, 0);
            Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddSphere(default, 1));
            var thought = Add<SpriteRenderer>();
            thought.Material = new(new Shader("Faulty look", "nonsense"));
            thought.Object.IsActive = false;
        }
    }

    [Fact]
    public void A_place_that_waits_has_its_shaders_made_before_it_is_seen()
    {
        var faults = new List<string>();
        Log.LineWritten += line => faults.Add(line.Text);
        var next = Scenes.Open(new NextPlace(), onTop: true);
        next.UploadQueue = new(next);
        Scenes.LoadsInBackground = true;
        using var easel = new FrameRenderer(window!.GL);
        for (int i = 0; i < 100; i++)
        {
            World.Step();
            using var seen = ImageFile.ReadFramebuffer(window.GL, easel.Render(), camera);
            Assert.Equal(seen.GetPixel(160, 90), seen.GetPixel(0, 179));
        }
        Assert.True(next.UploadQueue.WarmUp.IsDone);
        Assert.Contains("Faulty look", Assert.Single(faults));
        Assert.Equal(Silk.NET.OpenGL.GLEnum.NoError, window.GL.GetError());
    }

    [Fact]
    public void Everything_that_can_be_drawn_is_drawn_in_every_quality()
    {
        var faults = new List<string>();
        Log.LineWritten += line => faults.Add(line.Text);
        var ball = Model.Create(mesh => mesh.AddSphere(default, 1));
        void Show(Action<ModelRenderer> set) => new SceneObject("Toy").Add<ModelRenderer>(toy =>
        {
            toy.Model = ball;
            set(toy);
        });
        Show(toy => toy.Transform.LocalScale = new(-1, 1, 1));
        Show(toy => toy.Properties.Set(Surface.DirtAmount, .5f));
        Show(toy => toy.Properties.Set(Surface.Decal, Texture.FromDrawing(8, 8, canvas => canvas.Clear(SkiaSharp.SKColors.Red))));
        Show(toy => toy.Role = RenderRole.Water);
        Show(toy => toy.Opacity = .5f);
        Show(toy => toy.MaskMode = MaskMode.Hole);
        Show(toy => toy.MaskMode = MaskMode.Inside);
        Card(RgbaColour.White, default).MaskMode = MaskMode.Outside;
        var ghost = new RiggedModel();
        ghost.AddPart(Joint.Root, ball);
        new SceneObject("Ghost").Add<RiggedModelRenderer>(toy =>
        {
            toy.CreateJoints(ghost);
            toy.Properties.Set(Surface.Alpha, .5f);
        });
        new SceneObject("Line").Add<LineRenderer>().SetPoints([default, new(1, 1, 0), new(2, 0, 0)]);
        foreach (var spray in new[] { ParticleEffect.Bubbles, ParticleEffect.Smoke, ParticleEffect.Fountain }) spray.Instantiate();
        camera.Overlay = new(OverlayShaders.Wipe);
        camera.Sky = new();
        camera.Background = null;
        using var easel = new FrameRenderer(window!.GL);
        foreach (var quality in Quality.All)
        {
            World.Simulate(.2f);
            easel.Render(quality);
            Assert.Equal(Silk.NET.OpenGL.GLEnum.NoError, window.GL.GetError());
        }
        Assert.Empty(faults);
    }
}
