using SkiaSharp;

namespace Mobbi.BeeKeeping;

/// <summary>Textures of the cards in the pairs game, which look like hexagonal wax lids.</summary>
static class CardTextures
{
    const int Width = 520;
    const int Height = 600;

    /// <summary>Texture of a card's back: pale wax with a drop of honey.</summary>
    public static Texture Lid { get; } = Draw(static (canvas, paint) =>
    {
        DrawLid(canvas, paint, rim: 0xFFFFD25A, middle: 0xFFFFE08A);
        DrawHoneyDrop(canvas, paint);
        // The drop has a face, to encourage the player to turn the card.
        DrawFace(canvas, paint);
    });

    /// <summary>Texture of a card's front, without the picture: a pale blue honeycomb cell.</summary>
    public static Texture Cell { get; } = Draw(static (canvas, paint) => DrawLid(canvas, paint, rim: 0xFFFFC04A, middle: 0xFFC4E9F2));

    /// <summary>Texture of a card's outline. White, so that it can be tinted.</summary>
    public static Texture Frame { get; } = Draw(static (canvas, paint) =>
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 30;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.Color = SKColors.White;
        canvas.DrawPath(Hexagon(246), paint);
    });

    static Texture Draw(Action<SKCanvas, SKPaint> draw) => Texture.FromDrawing(Width, Height, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        draw(canvas, paint);
    });

    static void DrawHoneyDrop(SKCanvas canvas, SKPaint paint)
    {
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
    }

    static void DrawFace(SKCanvas canvas, SKPaint paint)
    {
        paint.Color = new(0xFF5A2E16);
        canvas.DrawCircle(232, 352, radius: 10, paint);
        canvas.DrawCircle(288, 352, radius: 10, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 9;
        paint.StrokeCap = SKStrokeCap.Round;
        canvas.DrawArc(new(238, 352, 282, 392), 25, 130, useCenter: false, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    static void DrawLid(SKCanvas canvas, SKPaint paint, uint rim, uint middle)
    {
        FillHexagon(canvas, paint, radius: 282, offsetY: 6, 0xFF8A4A14);
        FillHexagon(canvas, paint, radius: 278, offsetY: -3, 0xFFD98A1E);
        FillHexagon(canvas, paint, radius: 268, offsetY: -8, rim);
        FillHexagon(canvas, paint, radius: 218, offsetY: -8, middle);
    }

    static void FillHexagon(SKCanvas canvas, SKPaint paint, float radius, float offsetY, uint colour)
    {
        const float CornerWidth = 44;
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = CornerWidth;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.Color = new(colour);
        canvas.DrawPath(Hexagon(radius - CornerWidth / 2, offsetY), paint);
        paint.Style = SKPaintStyle.Fill;
    }

    // Returns the path of a regular hexagon at the centre of the texture, with one corner at the top.
    static SKPath Hexagon(float radius, float offsetY = 0)
    {
        const float CentreX = Width / 2;
        const float CentreY = Height / 2;
        var corners = Angle.Directions(6, startAngle: 30)
            .Select(direction => new SKPoint(CentreX + radius * direction.X, CentreY + offsetY - radius * direction.Y));
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. corners]);
        return builder.Detach();
    }
}
