using SkiaSharp;

namespace Toybox;

/// <summary>Creates textures with rendered text, for text objects in the world.</summary>
static class TextTexture
{
    // Font size in the texture, in pixels.
    const float LetterPixels = 96;

    // Maximum width and height of the texture in pixels.
    const float MaxSize = 2048;

    /// <summary>Renders a text to a new texture.</summary>
    /// <param name="extent">Size of the text, in units.</param>
    /// <param name="border">Margin of the texture, in units.</param>
    /// <param name="colour">Colour of all letters that have no colour of their own.</param>
    public static Texture Create(TextLayout layout, Vector2 extent, float border, RgbaColour colour)
    {
        var size = extent + new Vector2(2 * border);
        float pixelsPerUnit = MathF.Min(LetterPixels / layout.FontSize, MaxSize / MathF.Max(size.X, size.Y));
        float pixelsPerFontUnit = pixelsPerUnit * layout.FontSize / FontFace.UnitsPerEm;
        return Texture.FromDrawing((int)MathF.Ceiling(size.X * pixelsPerUnit), (int)MathF.Ceiling(size.Y * pixelsPerUnit), canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
            foreach (var letter in layout.Letters)
            {
                float x = (border + letter.Position.X) * pixelsPerUnit;
                float y = (border - letter.Position.Y) * pixelsPerUnit;
                canvas.SetMatrix(SKMatrix.CreateScaleTranslation(pixelsPerFontUnit, pixelsPerFontUnit, x, y));
                Draw(canvas, letter, letter.Colour ?? colour, paint);
            }
        });
    }

    static void Draw(SKCanvas canvas, in TextLayout.Letter letter, RgbaColour colour, SKPaint paint)
    {
        using var outline = letter.Face.GetOutline(letter.Id);
        if (outline is null) return;
        float strokeWidth = letter.Face.BoldStrokeWidth * FontFace.UnitsPerEm;
        paint.ColorF = new(colour.Red, colour.Green, colour.Blue, colour.Alpha);
        paint.Style = strokeWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = strokeWidth;
        canvas.DrawPath(outline, paint);
    }
}
