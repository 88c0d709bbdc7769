using SkiaSharp;

namespace Toybox.Toys.Cards;

/// <summary>What playing cards look like: thick board with round corners.</summary>
public static class CardArt
{
    const float Width = 520, Height = 600;

    /// <summary>Blue, with rows of pegs and a golden star.</summary>
    public static Texture Back { get; } = Draw((canvas, ink) =>
    {
        Board(canvas, ink);
        canvas.ClipRoundRect(Inset(40), antialias: true);
        canvas.DrawColor(new SKColor(0xFF2B7FD9));
        for (int row = 0; row < 7; row++)
            for (int column = 0; column < 6; column++)
            {
                float x = 60 + 80 * column, y = 52 + 80 * row;
                Disc(canvas, ink, x + 2, y + 5, 22, 0xFF1F64C4);
                Disc(canvas, ink, x, y, 22, 0xFF4C9DEB);
            }
        Disc(canvas, ink, 262, 301, 140, 0xFF1A55AA);
        Disc(canvas, ink, 260, 292, 140, 0xFFFFFAEE);
        Star(canvas, ink, 303, 0xFFEC8812);
        Star(canvas, ink, 295, 0xFFFFD22E);
    });

    /// <summary>Milk-white, with a pale sun for the picture to stand before.</summary>
    public static Texture Front { get; } = Draw((canvas, ink) =>
    {
        Board(canvas, ink);
        Disc(canvas, ink, 260, 292, 205, 0xFFFFEDB8);
    });

    /// <summary>A white frame around the front, to be coloured.</summary>
    public static Texture Frame { get; } = Draw((canvas, ink) =>
    {
        ink.Style = SKPaintStyle.Stroke;
        ink.StrokeWidth = 30;
        ink.Color = SKColors.White;
        canvas.DrawRoundRect(Inset(26), ink);
    });

    /// <summary>An empty place for a card.</summary>
    public static Texture Slot { get; } = Draw((canvas, ink) =>
    {
        ink.Color = new(0x50FFFFFF);
        canvas.DrawRoundRect(Inset(26), ink);
        using var dashes = SKPathEffect.CreateDash([48, 44.5f], 0);
        ink.PathEffect = dashes;
        ink.Style = SKPaintStyle.Stroke;
        ink.StrokeCap = SKStrokeCap.Round;
        ink.StrokeWidth = 20;
        ink.Color = SKColors.White;
        canvas.DrawRoundRect(Inset(26), ink);
    });

    static Texture Draw(Action<SKCanvas, SKPaint> draw) => Texture.Draw((int)Width, (int)Height, canvas =>
    {
        using var ink = new SKPaint { IsAntialias = true };
        draw(canvas, ink);
    });

    static SKRoundRect Inset(float by, float down = 0) => new(new(by, by - 8 + down, Width - by, Height - by - 8 + down), 76 - by);

    static void Board(SKCanvas canvas, SKPaint ink)
    {
        foreach (var (down, colour) in new[] { (19, 0x3025305Cu), (11, 0xFFE0C48Cu), (0, 0xFFFFFAEEu) })
        {
            ink.Color = colour;
            canvas.DrawRoundRect(Inset(12, down), ink);
        }
    }

    static void Disc(SKCanvas canvas, SKPaint ink, float x, float y, float radius, uint colour)
    {
        ink.Color = colour;
        canvas.DrawCircle(x, y, radius, ink);
    }

    static void Star(SKCanvas canvas, SKPaint ink, float y, uint colour)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. Angle.Directions(10, from: -90).Select((way, i) => way * (i % 2 == 0 ? 92 : 46))
            .Select(at => new SKPoint(260 + at.X, y + at.Y))]);
        using var path = builder.Detach();
        ink.Color = colour;
        ink.Style = SKPaintStyle.StrokeAndFill;
        ink.StrokeWidth = 26;
        ink.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(path, ink);
    }
}
