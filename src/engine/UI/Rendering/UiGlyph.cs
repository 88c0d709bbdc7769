using SkiaSharp;

namespace Toybox;

/// <summary>Key of a rasterised glyph in the texture atlas: its font, size and subpixel position.</summary>
/// <param name="Id">Glyph ID in the font.</param>
/// <param name="RasterSize">Font size, in quarters of a pixel.</param>
/// <param name="Subpixel">Subpixel offset to the right, in steps of 1 / <see cref="SubpixelSteps"/>.</param>
readonly record struct UiGlyph(FontFace Face, ushort Id, int RasterSize, int Subpixel)
{
    /// <summary>Number of horizontal subpixel positions at which each glyph can be rasterised.</summary>
    public const int SubpixelSteps = 4;

    float FontSize => RasterSize / (float)TextRasterSize.StepsPerPixel;

    float StrokeWidth => Face.BoldStrokeWidth * FontSize;

    /// <summary>Returns the glyph outline in pixels, or null for an empty glyph, such as a space. Must be disposed by the caller.</summary>
    public SKPath? GetOutline()
    {
        var outline = Face.GetOutline(Id);
        float scale = FontSize / FontFace.UnitsPerEm;
        outline?.Transform(SKMatrix.CreateScaleTranslation(scale, scale, Subpixel / (float)SubpixelSteps, 0));
        return outline;
    }

    /// <summary>Returns the pixel bounds of an outline, relative to the glyph's origin on the baseline.</summary>
    public SKRectI GetPixelBounds(SKPath outline)
    {
        var bounds = outline.Bounds;
        bounds.Inflate(StrokeWidth / 2, StrokeWidth / 2);
        return new((int)MathF.Floor(bounds.Left), (int)MathF.Floor(bounds.Top), (int)MathF.Ceiling(bounds.Right),
            (int)MathF.Ceiling(bounds.Bottom));
    }

    /// <summary>Draws the glyph outline in white, so that it can be tinted with any colour.</summary>
    public void Draw(SKCanvas canvas, SKPath outline)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            Style = StrokeWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
            StrokeWidth = StrokeWidth,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(outline, paint);
    }
}
