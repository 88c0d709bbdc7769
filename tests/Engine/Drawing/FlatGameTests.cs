using SkiaSharp;

namespace Toybox.Engine.Tests;

/// <summary>User interfaces among toys, and portraits: what shows at a pixel, and what a finger finds there.</summary>
public sealed class FlatGameTests : IDisposable
{
    static readonly RgbaColour Red = new(1, 0, 0);
    static readonly RgbaColour Blue = new(0, 0, 1);
    static readonly RgbaColour Green = new(0, 1, 0);
    static readonly RgbaColour Black = new(0, 0, 0);

    readonly Window? window;
    readonly FrameRenderer frameRenderer;
    readonly Camera camera;
    readonly UiRect canvas;
    string touched = "";

    public FlatGameTests()
    {
        World.Start();
        Screen.Resize(320, 180);
        try { window = new Window("Test", 64, 64, offscreen: true); }
        catch (Exception error) when (error is InvalidOperationException or DllNotFoundException) { Assert.Skip(error.Message); }
        frameRenderer = new(window.GL);
        camera = new SceneObject("Eye").Add<Camera>();
        camera.Background = Black;
        canvas = new SceneObject("Canvas").Add<UiRoot>(root => root.Camera = camera).Rect;
    }

    public void Dispose()
    {
        frameRenderer.Dispose();
        window?.Dispose();
        Screen.Resize(1280, 720);
    }

    [Fact]
    public void Single_items_take_their_own_order_for_eyes_and_fingers()
    {
        var raised = Patch(canvas, Red, new(-20, 0)).Add<UiOrder>(order => order.SortingOrder = 2);
        Patch(canvas, Blue, default);
        Patch(canvas, Green, new(20, 0)).Add<UiOrder>().SortingOrder = -1;
        AssertColourAt(Red, 0, 0);
        AssertColourAt(Blue, 25, 0);
        AssertColourAt(Green, 45, 0);
        raised.IsEnabled = false;
        AssertColourAt(Blue, 0, 0);
    }

    [Fact]
    public void Masks_cut_by_shape_and_inverted_and_within_each_other()
    {
        var outer = canvas.AddChild("Shape", new(60));
        var shape = outer.Add<UiMask>().ShapeTexture = Texture.FromDrawing(64, 64, paper => paper.DrawRect(0, 0, 64, 32, new SKPaint()));
        var bite = outer.AddChild("Bite", new(20), new(15, 15));
        bite.Add<UiMask>().IsInverted = true;
        Patch(bite, Red, new(-15, -15));
        AssertColourAt(Red, -15, 15);
        AssertColourAt(Black, 15, 15);
        AssertColourAt(Black, -15, -15);
        shape.DrawOnto(paper => paper.DrawRect(0, 32, 32, 32, new SKPaint()));
        AssertColourAt(Red, -15, -15);
        AssertColourAt(Black, 15, -15);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(-1, false)]
    public void Flat_things_of_the_world_pass_before_and_behind(float before, bool isSeen)
    {
        var patch = Patch(canvas, Red, new(80, 30));
        World.Step();
        var sprite = new SceneObject("Sprite").Add<SpriteRenderer>();
        sprite.Colour = Blue;
        sprite.Size = new(1);
        sprite.Transform.Position = patch.GetPointInFront(before);
        Assert.True(Vector4.Distance(isSeen ? Blue : Red, ColourAt(80, 30)) < .05f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_root_slides_with_its_page_and_shows_nothing_beside_it(bool isOverlay)
    {
        if (isOverlay) canvas.Root!.Camera = null;
        Patch(canvas, Red, default);
        Patch(canvas, Green, new(-200, 0));
        canvas.Object.Scene.SlideOffset = .25f;
        AssertColourAt(Red, 80, 0);
        AssertColourAt(Black, 0, 0);
        AssertColourAt(Black, -120, 0);
        canvas.Object.Scene.SlideOffset = 1;
        AssertColourAt(Black, 0, 0);
        canvas.Object.Scene.SlideOffset = 0;
        AssertColourAt(Red, 0, 0);
    }

    [Fact]
    public void A_portrait_is_filled_by_its_toy_once_and_leaves_the_world_alone()
    {
        int dressed = 0;
        var texture = new Portrait { Width = 40, Height = 80, Yaw = 0, Pitch = 0, Margin = .1f, Customise = Stack }.CreateTexture();
        World.Simulate(1);
        Assert.Equal(0, dressed);

        AssertColourAt(Black, 0, 0);
        // A new painter has nothing left of the old one's textures.
        frameRenderer.Render(Quality.Low);
        Assert.Equal(1, dressed);
        Assert.True(Vector4.Distance(Red, texture.GetPixel(20, 12)) < .05f);
        Assert.True(Vector4.Distance(Blue, texture.GetPixel(20, 68)) < .05f);
        Assert.Equal(0, texture.GetPixel(20, 4).Alpha);
        Assert.Equal(0, texture.GetPixel(1, 40).Alpha);

        void Stack(SceneObject toy)
        {
            dressed++;
            foreach (var (colour, y) in new[] { (Blue, 5), (Red, 7) })
                toy.AddChild("Card", new(3, y, 0)).Add<SpriteRenderer>(card => card.Colour = colour).Size = new(2);
        }
    }

    UiRect Patch(UiRect parent, RgbaColour colour, Vector2 position)
    {
        var patch = parent.AddChild("Patch", new(60), position);
        patch.Add<UiImage>().Colour = colour;
        patch.Add<UiButton>().Clicked += () => touched = $"{colour}";
        return patch;
    }

    void AssertColourAt(RgbaColour colour, int x, int y)
    {
        Assert.True(Vector4.Distance(colour, ColourAt(x, y)) < .05f, $"{ColourAt(x, y)} at {x}, {y}");
        touched = $"{Black}";
        Pointers.Press(1, new(160 + x, 90 + y));
        World.Step();
        Pointers.Release(1);
        World.Simulate(1);
        Assert.Equal($"{colour}", touched);
    }

    RgbaColour ColourAt(int x, int y)
    {
        World.Step();
        using var bitmap = ImageFile.ReadFramebuffer(window!.GL, frameRenderer.Render(Quality.Middle), camera);
        var colour = bitmap.GetPixel(160 + x, 90 - y);
        return new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f);
    }
}
