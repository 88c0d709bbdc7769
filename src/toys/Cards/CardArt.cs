using SkiaSharp;

namespace Toybox.Toys.Cards;

/// <summary>Textures for playing cards made of thick board with rounded corners.</summary>
public static class CardArt
{
    const float Width = 520;
    const float Height = 600;
    const float CentreX = Width / 2;

    /// <summary>
    /// Vertical centre of the card's face, in texture pixels. Above the centre of the texture because of the card's thick lower edge.
    /// </summary>
    const float CentreY = 292;

    /// <summary>Card back texture: a golden star on blue with rows of pegs.</summary>
    public static Texture Back { get; } = Draw(static canvas =>
    {
        DrawBoard(canvas);
        canvas.ClipRoundRect(CreateInsetRect(40), antialias: true);
        canvas.DrawColor(new SKColor(0xFF2B7FD9));
        DrawPegs(canvas);
        DrawMedallion(canvas);
    });

    /// <summary>Card front texture: cream with a pale disc behind the picture.</summary>
    public static Texture Front { get; } = Draw(static canvas =>
    {
        DrawBoard(canvas);
        DrawDisc(canvas, CentreX, CentreY, radius: 205, 0xFFFFEDB8);
    });

    /// <summary>White, tintable frame texture for the front of a card.</summary>
    public static Texture Frame { get; } = Draw(static canvas =>
    {
        using var stroke = CreateStroke(SKColors.White, width: 30);
        canvas.DrawRoundRect(CreateInsetRect(26), stroke);
    });

    /// <summary>Texture of an empty card slot, with a dashed outline.</summary>
    public static Texture Slot { get; } = Draw(static canvas =>
    {
        var outline = CreateInsetRect(26);
        using var fill = CreateFill(0x50FFFFFF);
        canvas.DrawRoundRect(outline, fill);
        using var dashes = SKPathEffect.CreateDash([48, 44.5f], 0);
        using var stroke = CreateStroke(SKColors.White, width: 20);
        stroke.StrokeCap = SKStrokeCap.Round;
        stroke.PathEffect = dashes;
        canvas.DrawRoundRect(outline, stroke);
    });

    static Texture Draw(Action<SKCanvas> draw) => Texture.FromDrawing((int)Width, (int)Height, draw);

    static SKPaint CreateFill(SKColor colour) => new() { IsAntialias = true, Color = colour };

    static SKPaint CreateStroke(SKColor colour, float width) =>
        new() { IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width };

    static SKRoundRect CreateInsetRect(float margin, float offsetY = 0)
    {
        const float CornerRadius = 76;
        // Distance of the card above the centre of the texture, which leaves room for its edge and its shadow.
        const float RaisedBy = 8;
        var area = new SKRect(margin, margin - RaisedBy + offsetY, Width - margin, Height - margin - RaisedBy + offsetY);
        return new(area, CornerRadius - margin);
    }

    static void DrawBoard(SKCanvas canvas)
    {
        const uint Shadow = 0x3025305C, Edge = 0xFFE0C48C, Surface = 0xFFFFFAEE;
        DrawLayer(Shadow, offsetY: 19);
        DrawLayer(Edge, offsetY: 11);
        DrawLayer(Surface, offsetY: 0);

        void DrawLayer(uint colour, float offsetY)
        {
            using var fill = CreateFill(colour);
            canvas.DrawRoundRect(CreateInsetRect(12, offsetY), fill);
        }
    }

    static void DrawPegs(SKCanvas canvas)
    {
        const int Rows = 7, Columns = 6;
        const float FirstX = 60, FirstY = 52, Spacing = 80;
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
                DrawPeg(canvas, FirstX + Spacing * column, FirstY + Spacing * row);
    }

    static void DrawPeg(SKCanvas canvas, float x, float y)
    {
        const float Radius = 22;
        const uint Shadow = 0xFF1F64C4, Peg = 0xFF4C9DEB;
        DrawDisc(canvas, x + 2, y + 5, Radius, Shadow);
        DrawDisc(canvas, x, y, Radius, Peg);
    }

    /// <summary>Draws the medallion on the card back: a golden star on a round, cream-coloured plate.</summary>
    static void DrawMedallion(SKCanvas canvas)
    {
        const float PlateRadius = 140, StarY = 295;
        const uint PlateEdge = 0xFF1A55AA, Plate = 0xFFFFFAEE;
        const uint StarEdge = 0xFFEC8812, Star = 0xFFFFD22E;
        DrawDisc(canvas, CentreX + 2, CentreY + 9, PlateRadius, PlateEdge);
        DrawDisc(canvas, CentreX, CentreY, PlateRadius, Plate);
        DrawStar(canvas, StarY + 8, StarEdge);
        DrawStar(canvas, StarY, Star);
    }

    static void DrawDisc(SKCanvas canvas, float x, float y, float radius, uint colour)
    {
        using var fill = CreateFill(colour);
        canvas.DrawCircle(x, y, radius, fill);
    }

    static void DrawStar(SKCanvas canvas, float y, uint colour)
    {
        const float OuterRadius = 92, InnerRadius = 46;
        // The thick stroke rounds the points of the star.
        using var paint = CreateStroke(colour, width: 26);
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeJoin = SKStrokeJoin.Round;

        var corners = Angle.Directions(10, startAngle: -90).Select((direction, i) =>
        {
            var offset = direction * (i % 2 == 0 ? OuterRadius : InnerRadius);
            return new SKPoint(CentreX + offset.X, y + offset.Y);
        });
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. corners]);
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }
}
