using SkiaSharp;

namespace Mobbi.AirplaneAdventures;

/// <summary>Draws the flat pictures of this play set from paths.</summary>
static class Ink
{
    public static void Stroke(this SKCanvas canvas, string path, Colour colour, float width) =>
        Draw(canvas, path, colour, width, SKPaintStyle.Stroke);

    /// <param name="rounding">By so much it is wider all round, with soft corners.</param>
    public static void Fill(this SKCanvas canvas, string path, Colour colour, float rounding = 2) =>
        Draw(canvas, path, colour, 2 * rounding, SKPaintStyle.StrokeAndFill);

    public static string Circle(int x, int y, int radius) =>
        $"M{x - radius} {y} a{radius} {radius} 0 1 0 {2 * radius} 0 a{radius} {radius} 0 1 0 {-2 * radius} 0 Z ";

    static void Draw(SKCanvas canvas, string path, Colour colour, float width, SKPaintStyle style)
    {
        using var outline = SKPath.ParseSvgPathData(path);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = new(colour.Red, colour.Green, colour.Blue),
            Style = style,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(outline, paint);
    }
}
