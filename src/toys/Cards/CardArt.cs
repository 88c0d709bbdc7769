using SkiaSharp;

namespace Toybox.Toys.Cards;

/// <summary>Textures for playing cards made of thick board with round corners.</summary>
public static class CardArt
{
    const float Width = 520;
    const float Height = 600;
    const float CentreX = Width / 2;

    /// <summary>Vertical centre of the playing card, which is above the centre of the texture because of the card's thickness.</summary>
    const float CentreY = 292;

    /// <summary>Texture of the back of a playing card: blue with rows of pegs and a golden star.</summary>
    public static Texture Back { get; } = Draw((canvas, paint) =>
    {
        DrawBoard(canvas, paint);
        canvas.ClipRoundRect(CreateInsetRect(40), antialias: true);
        canvas.DrawColor(new SKColor(0xFF2B7FD9));
        DrawPegs(canvas, paint);
        DrawMedallion(canvas, paint);
    });

    /// <summary>Texture of the front of a playing card: cream-coloured with a pale disc behind the picture.</summary>
    public static Texture Front { get; } = Draw((canvas, paint) =>
    {
        DrawBoard(canvas, paint);
        DrawDisc(canvas, paint, CentreX, CentreY, radius: 205, 0xFFFFEDB8);
    });

    /// <summary>Texture of the frame around the front of a playing card. The frame is white, to be tinted.</summary>
    public static Texture Frame { get; } = Draw((canvas, paint) =>
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 30;
        paint.Color = SKColors.White;
        canvas.DrawRoundRect(CreateInsetRect(26), paint);
    });

    /// <summary>Texture of an empty card slot: a dashed outline.</summary>
    public static Texture Slot { get; } = Draw((canvas, paint) =>
    {
        const float SlotMargin = 26;
        var outline = CreateInsetRect(SlotMargin);
        paint.Color = new(0x50FFFFFF);
        canvas.DrawRoundRect(outline, paint);
        using var dashes = SKPathEffect.CreateDash([48, 44.5f], 0);
        paint.PathEffect = dashes;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeWidth = 20;
        paint.Color = SKColors.White;
        canvas.DrawRoundRect(outline, paint);
    });

    static Texture Draw(Action<SKCanvas, SKPaint> draw) => Texture.FromDrawing((int)Width, (int)Height, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        draw(canvas, paint);
    });

    static SKRoundRect CreateInsetRect(float margin, float offsetY = 0)
    {
        const float CornerRadius = 76;
        // The visible card is above the centre of the texture, because its edge and its shadow are below it.
        const float RaisedBy = 8;
        var area = new SKRect(margin, margin - RaisedBy + offsetY, Width - margin, Height - margin - RaisedBy + offsetY);
        return new(area, CornerRadius - margin);
    }

    static void DrawBoard(SKCanvas canvas, SKPaint paint)
    {
        const uint Shadow = 0x3025305C;
        const uint Edge = 0xFFE0C48C;
        const uint Surface = 0xFFFFFAEE;
        DrawLayer(Shadow, offsetY: 19);
        DrawLayer(Edge, offsetY: 11);
        DrawLayer(Surface, offsetY: 0);

        void DrawLayer(uint colour, float offsetY)
        {
            paint.Color = colour;
            canvas.DrawRoundRect(CreateInsetRect(12, offsetY), paint);
        }
    }

    static void DrawPegs(SKCanvas canvas, SKPaint paint)
    {
        const int Rows = 7, Columns = 6, Spacing = 80;
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
                DrawPeg(canvas, paint, 60 + Spacing * column, 52 + Spacing * row);
    }

    /// <summary>Draws a golden star on a round cream-coloured plate, both with a darker edge.</summary>
    static void DrawMedallion(SKCanvas canvas, SKPaint paint)
    {
        const float PlateRadius = 140, StarY = 295;
        const uint PlateEdge = 0xFF1A55AA, Plate = 0xFFFFFAEE;
        const uint StarEdge = 0xFFEC8812, Star = 0xFFFFD22E;
        DrawDisc(canvas, paint, CentreX + 2, CentreY + 9, PlateRadius, PlateEdge);
        DrawDisc(canvas, paint, CentreX, CentreY, PlateRadius, Plate);
        DrawStar(canvas, paint, StarY + 8, StarEdge);
        DrawStar(canvas, paint, StarY, Star);
    }

    static void DrawPeg(SKCanvas canvas, SKPaint paint, float x, float y)
    {
        const float Radius = 22;
        DrawDisc(canvas, paint, x + 2, y + 5, Radius, 0xFF1F64C4);
        DrawDisc(canvas, paint, x, y, Radius, 0xFF4C9DEB);
    }

    static void DrawDisc(SKCanvas canvas, SKPaint paint, float x, float y, float radius, uint colour)
    {
        paint.Color = colour;
        canvas.DrawCircle(x, y, radius, paint);
    }

    static void DrawStar(SKCanvas canvas, SKPaint paint, float y, uint colour)
    {
        const float OuterRadius = 92;
        const float InnerRadius = 46;
        var corners = Angle.Directions(10, startAngle: -90).Select((direction, i) =>
        {
            var offset = direction * (i % 2 == 0 ? OuterRadius : InnerRadius);
            return new SKPoint(CentreX + offset.X, y + offset.Y);
        });
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. corners]);
        using var path = builder.Detach();
        paint.Color = colour;
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = 26;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(path, paint);
    }
}
