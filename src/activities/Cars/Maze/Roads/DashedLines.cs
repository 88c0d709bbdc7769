using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Extension method that draws dashed lines.</summary>
static class DashedLines
{
    /// <summary>Draws a dashed line with round caps. The lengths are adjusted to fit a whole number of dashes.</summary>
    public static void DrawDashes(this SKCanvas canvas, SKPath line, SKPaint paint, float dashLength, float gapLength)
    {
        using var measure = new SKPathMeasure(line);
        float period = measure.Length / MathF.Max(MathF.Round(measure.Length / (dashLength + gapLength)), 1);
        float dashFraction = dashLength / (dashLength + gapLength);
        // The round ends make each dash longer by the width of the line.
        float visibleDash = period * dashFraction - paint.StrokeWidth;
        float visibleGap = period - visibleDash;
        using var dashes = SKPathEffect.CreateDash([visibleDash, visibleGap], visibleDash + visibleGap / 2);
        paint.PathEffect = dashes;
        canvas.DrawPath(line, paint);
        paint.PathEffect = null;
    }
}
