using SkiaSharp;

namespace Mobbi.RacingCars;

/// <summary>Image of mashed banana splattered on the screen, with a dark edge and a bright middle.</summary>
static class BananaSplat
{
    const int Size = 384;

    public static readonly Texture Picture = Texture.FromDrawing(Size, Size, static canvas =>
    {
        canvas.Translate(Size / 2, Size / 2);
        DrawSplash(canvas, new(0xFFE9B92A), scale: 1);
        DrawSplash(canvas, new(0xFFFFE98A), scale: .82f);
    });

    /// <summary>Draws a splat: a disc surrounded by droplets.</summary>
    static void DrawSplash(SKCanvas canvas, SKColor colour, float scale)
    {
        const int DropCount = 9;
        using var paint = new SKPaint { IsAntialias = true, Color = colour, StrokeCap = SKStrokeCap.Round };
        canvas.DrawCircle(0, 0, 92 * scale, paint);
        for (int i = 0; i < DropCount; i++)
        {
            // The distances and sizes are irregular, but always the same.
            var drop = Angle.Direction(i * 40 + 7) * ((110 + i * 29 % 50) * scale);
            float radius = (18 + i * 13 % 14) * scale;
            paint.StrokeWidth = radius * 1.5f;
            canvas.DrawLine(0, 0, drop.X, drop.Y, paint);
            canvas.DrawCircle(drop.X, drop.Y, radius, paint);
        }
    }
}
