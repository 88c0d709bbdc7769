using SkiaSharp;

namespace Mobbi.AirplaneAdventures;

/// <summary>Helper methods that create SVG paths and draw them on a canvas.</summary>
static class SvgPaths
{
    public static void StrokePath(this SKCanvas canvas, string path, Colour colour, float width) =>
        Draw(canvas, path, colour, width, SKPaintStyle.Stroke);

    /// <summary>Fills an SVG path.</summary>
    /// <param name="rounding">Distance by which the shape is expanded, which also rounds its corners.</param>
    public static void FillPath(this SKCanvas canvas, string path, Colour colour, float rounding = 2) =>
        Draw(canvas, path, colour, 2 * rounding, SKPaintStyle.StrokeAndFill);

    /// <summary>Returns the SVG path data of a circle.</summary>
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
