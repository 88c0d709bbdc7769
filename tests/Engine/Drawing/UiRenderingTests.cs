using SkiaSharp;

namespace Toybox.Engine.Tests;

/// <summary>
/// Tests of the rendering and hit testing of user interfaces, sprites and portraits. Each test compares the colour of a pixel with the
/// object that a touch at the same position reaches.
/// </summary>
public sealed class UiRenderingTests : IDisposable
{
    static readonly RgbaColour Red = new(1, 0, 0);
    static readonly RgbaColour Blue = new(0, 0, 1);
    static readonly RgbaColour Green = new(0, 1, 0);
    static readonly RgbaColour Black = new(0, 0, 0);
    static readonly (int X, int Y) screenCentre = (160, 90);

    readonly Window? window;
    readonly FrameRenderer frameRenderer;
    readonly Camera camera;
    readonly UiRect canvas;
    string touchedColour = "";

    public UiRenderingTests()
    {
        World.Start();
        Screen.Resize(width: 320, height: 180);
        try { window = new Window("Test", width: 64, height: 64, offscreen: true); }
        catch (Exception error) when (error is InvalidOperationException or DllNotFoundException) { Assert.Skip(error.Message); }
        frameRenderer = new(window.GL);
        camera = new SceneObject(name: "Eye").Add<Camera>();
        camera.Background = Black;
        canvas = new SceneObject(name: "Canvas").Add<UiRoot>(root => root.Camera = camera).Rect;
    }

    public void Dispose()
    {
        frameRenderer.Dispose();
        window?.Dispose();
        Screen.Resize(width: 1280, height: 720);
    }

    [Fact]
    public void Sorting_order_applies_to_rendering_and_touches()
    {
        var raised = AddPatch(canvas, Red, new(-20, 0)).Add<UiOrder>(static order => order.SortingOrder = 2);
        AddPatch(canvas, Blue, default);
        AddPatch(canvas, Green, new(20, 0)).Add<UiOrder>().SortingOrder = -1;
        AssertShownAndTouchableAt(Red, 0, 0);
        AssertShownAndTouchableAt(Blue, 25, 0);
        AssertShownAndTouchableAt(Green, 45, 0);

        raised.IsEnabled = false;
        AssertShownAndTouchableAt(Blue, 0, 0);
    }

    [Fact]
    public void Masks_can_have_shapes_be_inverted_and_be_nested()
    {
        var outer = canvas.AddChild("Shape", new(60));
        var upperHalf = Texture.FromDrawing(width: 64, height: 64, static paper => paper.DrawRect(0, 0, 64, 32, new SKPaint()));
        outer.Add<UiMask>().ShapeTexture = upperHalf;
        var hole = outer.AddChild("Bite", new(20), new(15, 15));
        hole.Add<UiMask>().IsInverted = true;
        AddPatch(hole, Red, new(-15, -15));
        AssertShownAndTouchableAt(Red, -15, 15);
        AssertShownAndTouchableAt(Black, 15, 15);
        AssertShownAndTouchableAt(Black, -15, -15);

        upperHalf.DrawOnto(static paper => paper.DrawRect(0, 32, 32, 32, new SKPaint()));
        AssertShownAndTouchableAt(Red, -15, -15);
        AssertShownAndTouchableAt(Black, 15, -15);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(-1, false)]
    public void Sprites_appear_in_front_of_and_behind_the_user_interface(float distance, bool isVisible)
    {
        var patch = AddPatch(canvas, Red, new(80, 30));
        World.Step();
        var sprite = new SceneObject(name: "Sprite").Add<SpriteRenderer>();
        sprite.Colour = Blue;
        sprite.Size = new(1);
        sprite.Transform.Position = patch.GetPointInFront(distance);

        Assert.True(Vector4.Distance(isVisible ? Blue : Red, ReadPixel(80, 30)) < .05f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Ui_root_moves_with_its_scene_and_is_clipped_to_it(bool isOverlay)
    {
        var scene = canvas.Object.Scene;
        if (isOverlay) canvas.Root!.Camera = null;
        AddPatch(canvas, Red, default);
        AddPatch(canvas, Green, new(-200, 0));

        scene.SlideOffset = .25f;
        AssertShownAndTouchableAt(Red, 80, 0);
        AssertShownAndTouchableAt(Black, 0, 0);
        AssertShownAndTouchableAt(Black, -120, 0);

        scene.SlideOffset = 1;
        AssertShownAndTouchableAt(Black, 0, 0);

        scene.SlideOffset = 0;
        AssertShownAndTouchableAt(Red, 0, 0);
    }

    [Fact]
    public void Portrait_is_rendered_once_and_fills_its_texture()
    {
        int customisations = 0;
        var texture = new Portrait { Width = 40, Height = 80, Yaw = 0, Pitch = 0, Margin = .1f, Customise = AddCards }.CreateTexture();
        World.Simulate(1);
        Assert.Equal(0, customisations);

        AssertShownAndTouchableAt(Black, 0, 0);

        frameRenderer.Render(Quality.Low);
        Assert.Equal(1, customisations);
        Assert.True(Vector4.Distance(Red, texture.GetPixel(20, 12)) < .05f);
        Assert.True(Vector4.Distance(Blue, texture.GetPixel(20, 68)) < .05f);
        Assert.Equal(0, texture.GetPixel(20, 4).Alpha);
        Assert.Equal(0, texture.GetPixel(1, 40).Alpha);

        void AddCards(SceneObject toy)
        {
            customisations++;
            foreach (var (colour, y) in new[] { (Blue, 5), (Red, 7) })
                toy.AddChild("Card", new(3, y, 0)).Add<SpriteRenderer>(card => card.Colour = colour).Size = new(2);
        }
    }

    UiRect AddPatch(UiRect parent, RgbaColour colour, Vector2 position)
    {
        var patch = parent.AddChild("Patch", new(60), position);
        patch.Add<UiImage>().Colour = colour;
        patch.Add<UiButton>().Clicked += () => touchedColour = $"{colour}";
        return patch;
    }

    /// <summary>Asserts that a pixel has a colour, and that a tap at the same position clicks the patch of this colour.</summary>
    /// <param name="x">Horizontal offset from the centre of the screen, in pixels.</param>
    /// <param name="y">Vertical offset from the centre of the screen, in pixels.</param>
    void AssertShownAndTouchableAt(RgbaColour colour, int x, int y)
    {
        var actual = ReadPixel(x, y);
        Assert.True(Vector4.Distance(colour, actual) < .05f, $"{actual} at {x}, {y}");

        touchedColour = $"{Black}";
        Pointers.Press(1, new(screenCentre.X + x, screenCentre.Y + y));
        World.Step();
        Pointers.Release(1);
        World.Simulate(1);
        Assert.Equal($"{colour}", touchedColour);
    }

    RgbaColour ReadPixel(int x, int y)
    {
        World.Step();
        using var bitmap = FramebufferReader.Read(frameRenderer.Render(Quality.Medium), camera);
        var colour = bitmap.GetPixel(screenCentre.X + x, screenCentre.Y - y);
        return new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f);
    }
}
