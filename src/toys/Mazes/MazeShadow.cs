using SkiaSharp;

namespace Toybox.Toys.Mazes;

/// <summary>Creates soft oval shadow textures for the obstacles and the vehicle in a maze.</summary>
public static class MazeShadow
{
    const int TextureSize = 128;

    /// <summary>
    /// Creates a shadow texture. All lengths are percentages of the texture size. The width and height are measured from the centre of the
    /// shadow.
    /// </summary>
    /// <param name="centreY">Distance from the top of the texture to the centre of the shadow.</param>
    public static Texture CreateTexture(float centreY, float width, float height) =>
        Texture.FromDrawing(TextureSize, TextureSize, canvas =>
    {
        canvas.Scale(TextureSize / 100f);
        canvas.Translate(50, centreY);
        canvas.Scale(width, height);
        SKColor[] colours = [new(0x90202850), new(0x60202850), new(0x00202850)];
        float[] positions = [0, .55f, 1];
        using var gradient = SKShader.CreateRadialGradient(default, radius: 1, colours, positions, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = gradient };
        canvas.DrawCircle(0, 0, radius: 1, paint);
    });
}
