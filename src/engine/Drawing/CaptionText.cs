using SkiaSharp;

namespace Toybox;

/// <summary>Draws the text of captions and overview images.</summary>
public static class CaptionText
{
    static readonly SKTypeface face = EmbeddedFont.Load("label");

    /// <summary>Draws a line of text, horizontally centred below a point.</summary>
    /// <param name="size">Font size, in pixels.</param>
    public static void Draw(this SKCanvas canvas, string text, float x, float y, float size, Colour colour)
    {
        using var font = new SKFont(face, size) { Subpixel = true };
        using var paint = new SKPaint { IsAntialias = true, Color = new(colour.Red, colour.Green, colour.Blue) };
        canvas.DrawText(text, x, y + size, SKTextAlign.Center, font, paint);
    }
}
