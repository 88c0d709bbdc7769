using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Draws embroidery on the felt of a play mat: stitches, seams and flowers.</summary>
static class Embroidery
{
    /// <summary>Creates a paint for drawing thread-like lines with round caps.</summary>
    public static SKPaint CreateThread(float width, SKColor colour) =>
        new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, Color = colour };

    /// <summary>Draws a row of stitches along the edge of a rounded rectangle.</summary>
    public static void DrawSeam(SKCanvas canvas, SKRect rectangle, float cornerRadius, float width, SKColor colour, float stitch, float gap)
    {
        using var thread = CreateThread(width, colour);
        using var stitches = SKPathEffect.CreateDash([stitch, gap], 0);
        thread.PathEffect = stitches;
        canvas.DrawRoundRect(rectangle, cornerRadius, cornerRadius, thread);
    }

    public static void DrawDaisy(SKCanvas canvas, SKPoint centre, float size, SKColor petalColour)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = petalColour };
        foreach (var direction in Angle.Directions(5))
            canvas.DrawCircle(centre.X + direction.X * size * .8f, centre.Y + direction.Y * size * .8f, size * .62f, paint);
        paint.Color = new(0xFFF0A23C);
        canvas.DrawCircle(centre, size * .5f, paint);
    }
}
