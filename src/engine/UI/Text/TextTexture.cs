using SkiaSharp;

namespace Toybox;

/// <summary>Renders text to textures, for text objects in the world.</summary>
static class TextTexture
{
    // Font size in the texture, in pixels.
    const float FontPixels = 96;

    // Maximum width and height of the texture in pixels.
    const float MaxSize = 2048;

    /// <summary>Renders a text to a new texture.</summary>
    /// <param name="extent">Size of the text, in units.</param>
    /// <param name="border">Margin around the text, in units.</param>
    /// <param name="colour">Default colour, for glyphs without a colour of their own.</param>
    public static Texture Create(TextLayout layout, Vector2 extent, float border, RgbaColour colour)
    {
        var size = extent + new Vector2(2 * border);
        float pixelsPerUnit = MathF.Min(FontPixels / layout.FontSize, MaxSize / MathF.Max(size.X, size.Y));
        float pixelsPerFontUnit = pixelsPerUnit * layout.FontSize / FontFace.UnitsPerEm;
        return Texture.FromDrawing((int)MathF.Ceiling(size.X * pixelsPerUnit), (int)MathF.Ceiling(size.Y * pixelsPerUnit), canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
            foreach (var glyph in layout.Glyphs)
            {
                float x = (border + glyph.Position.X) * pixelsPerUnit;
                float y = (border - glyph.Position.Y) * pixelsPerUnit;
                canvas.SetMatrix(SKMatrix.CreateScaleTranslation(pixelsPerFontUnit, pixelsPerFontUnit, x, y));
                Draw(canvas, glyph, glyph.Colour ?? colour, paint);
            }
        });
    }

    static void Draw(SKCanvas canvas, in TextLayout.Glyph glyph, RgbaColour colour, SKPaint paint)
    {
        using var outline = glyph.Face.GetOutline(glyph.Id);
        if (outline is null) return;
        float strokeWidth = glyph.Face.BoldStrokeWidth * FontFace.UnitsPerEm;
        paint.ColorF = new(colour.Red, colour.Green, colour.Blue, colour.Alpha);
        paint.Style = strokeWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = strokeWidth;
        canvas.DrawPath(outline, paint);
    }
}
