using SkiaSharp;

namespace Toybox;

/// <summary>The letters on sheets that people read.</summary>
public static class CaptionText
{
    static readonly SKTypeface face = WebFont.Open("label");

    /// <summary>Writes a line below a spot, which is above its middle.</summary>
    public static void Draw(this SKCanvas canvas, string text, float x, float y, float size, Colour colour)
    {
        using var font = new SKFont(face, size) { Subpixel = true };
        using var paint = new SKPaint { IsAntialias = true, Color = new(colour.Red, colour.Green, colour.Blue) };
        canvas.DrawText(text, x, y + size, SKTextAlign.Center, font, paint);
    }
}
