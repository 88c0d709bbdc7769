using SkiaSharp;

namespace Mobbi.BeeKeeping;

/// <summary>What closes the cells: six-sided lids of wax, as large as playing cards.</summary>
static class WaxArt
{
    const int Width = 520;
    const int Height = 600;

    /// <summary>Pale wax with a drop of honey.</summary>
    public static Texture Lid { get; } = Draw(static (canvas, paint) =>
    {
        DrawLid(canvas, paint, 0xFFFFD25A, 0xFFFFE08A);
        using var builder = new SKPathBuilder();
        builder.MoveTo(260, 165);
        builder.CubicTo(300, 235, 348, 275, 348, 340);
        builder.CubicTo(348, 394, 308, 428, 260, 428);
        builder.CubicTo(212, 428, 172, 394, 172, 340);
        builder.CubicTo(172, 275, 220, 235, 260, 165);
        builder.Close();
        using var drop = builder.Detach();
        paint.Color = new(0xFFF08A12);
        canvas.DrawPath(drop, paint);
        paint.Color = new(0xFFFFC24A);
        canvas.DrawOval(225, 330, 17, 34, paint);
        // Two eyes and a smile: it would like to be turned.
        paint.Color = new(0xFF5A2E16);
        canvas.DrawCircle(232, 352, 10, paint);
        canvas.DrawCircle(288, 352, 10, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 9;
        paint.StrokeCap = SKStrokeCap.Round;
        canvas.DrawArc(new(238, 352, 282, 392), 25, 130, false, paint);
    });

    /// <summary>As pale as the sky, for a picture to stand before.</summary>
    public static Texture Cell { get; } = Draw(static (canvas, paint) => DrawLid(canvas, paint, 0xFFFFC04A, 0xFFC4E9F2));

    /// <summary>To be coloured.</summary>
    public static Texture Frame { get; } = Draw(static (canvas, paint) =>
    {
        (paint.Style, paint.StrokeWidth, paint.StrokeJoin, paint.Color) = (SKPaintStyle.Stroke, 30, SKStrokeJoin.Round, SKColors.White);
        canvas.DrawPath(Hexagon(246), paint);
    });

    static Texture Draw(Action<SKCanvas, SKPaint> draw) => Texture.Draw(Width, Height, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        draw(canvas, paint);
    });

    static void DrawLid(SKCanvas canvas, SKPaint paint, uint rim, uint middle)
    {
        foreach (var (radius, down, colour) in new[] { (282, 6, 0xFF8A4A14), (278, -3, 0xFFD98A1E), (268, -8, rim), (218, -8, middle) })
            FillHexagon(canvas, paint, radius, down, colour);
    }

    static void FillHexagon(SKCanvas canvas, SKPaint paint, float radius, float down, uint colour)
    {
        const float Round = 44;
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.Color = new(colour);
        canvas.DrawPath(Hexagon(radius - Round / 2, down), paint);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>With a point at the top.</summary>
    static SKPath Hexagon(float radius, float down = 0)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. Angle.Directions(6, from: 30).Select(direction =>
            new SKPoint(Width / 2 + radius * direction.X, Height / 2 + down - radius * direction.Y))]);
        return builder.Detach();
    }
}
