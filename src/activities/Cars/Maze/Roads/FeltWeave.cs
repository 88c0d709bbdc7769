using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Draws the woven pattern of felt.</summary>
static class FeltWeave
{
    /// <summary>Fills an area with a weave of light vertical and dark horizontal threads.</summary>
    public static void Draw(SKCanvas canvas, SKRect area, float spacing, float strength)
    {
        using var thread = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = spacing / 2 };
        thread.Color = SKColors.White.WithAlpha((byte)(255 * strength));
        for (float x = MathF.Floor(area.Left / spacing) * spacing; x < area.Right; x += spacing)
            canvas.DrawLine(x, area.Top, x, area.Bottom, thread);
        thread.Color = SKColors.Black.WithAlpha((byte)(200 * strength));
        for (float y = MathF.Floor(area.Top / spacing) * spacing; y < area.Bottom; y += spacing)
            canvas.DrawLine(area.Left, y, area.Right, y, thread);
    }
}
