using SkiaSharp;
using static Toybox.Engine.Tests.TestColours;

namespace Toybox.Engine.Tests;

/// <summary>Tests for rendering to a texture: a camera renders square cards to a texture of 60 x 60 pixels.</summary>
public sealed class RenderTargetTests : IDisposable
{
    readonly OffscreenGraphics graphics = new();
    readonly Camera camera;

    public RenderTargetTests()
    {
        camera = new SceneObject(name: "Eye").Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        camera.Background = Palette.Honey;
        camera.RenderTarget = new(width: 60, height: 60);
        camera.DrawsEveryFrame = false;
    }

    public void Dispose() => graphics.Dispose();

    [Fact]
    public void Camera_renders_into_a_texture_that_can_be_read()
    {
        AddCard(Red, new(0, 1, 0));
        AddCard(Blue, new(0, -1, 0));
        // This card is in front of the blue one, but has a lower sorting order.
        AddCard(Green, new(0, -1, -1)).SortingOrder = -1;
        var texture = RenderCamera();

        AssertNear(Red, texture.GetPixel(30, 20));
        AssertNear(Blue, texture.GetPixel(30, 40));
        AssertNear(Palette.Honey, texture.GetPixel(2, 2));
    }

    [Fact]
    public void Mask_uses_the_alpha_of_its_texture()
    {
        var hole = AddCard(RgbaColour.White, default);
        hole.Texture = Texture.FromDrawing(width: 8, height: 8, static canvas => canvas.DrawRect(0, 0, 4, 8, new SKPaint()));
        hole.MaskMode = MaskMode.Hole;
        AddCard(Blue, new(0, 0, 1)).MaskMode = MaskMode.Outside;
        var texture = RenderCamera();

        AssertNear(Palette.Honey, texture.GetPixel(27, 30));
        AssertNear(Blue, texture.GetPixel(33, 30));
    }

    static SpriteRenderer AddCard(RgbaColour colour, Vector3 position)
    {
        var card = new SceneObject(name: "Card").Add<SpriteRenderer>();
        card.Colour = colour;
        card.Transform.Position = position;
        card.Size = new(2);
        return card;
    }

    Texture RenderCamera()
    {
        World.Step();
        graphics.Renderer.Render();
        camera.RenderToTarget();
        return camera.RenderTarget!.CopyToTexture();
    }
}
