using SkiaSharp;
using Toybox.Toys.Practices;

namespace Toybox.Toys.Cards;

/// <summary>Creates bingo cards: a row of pictures on thick board, on which a green tick stamps each found character.</summary>
public static class BingoPrefabs
{
    const float Rim = 20;
    const float Gap = 12;

    static readonly Texture stamp = Texture.FromDrawing(256, 256, static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        paint.Color = new(0xFF1E9E52);
        canvas.DrawCircle(128, 128, 104, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.Color = SKColors.White;
        paint.StrokeWidth = 14;
        canvas.DrawCircle(128, 128, 106, paint);
        paint.StrokeWidth = 34;
        using var tick = SKPath.ParseSvgPathData("M78 132 L114 168 L180 92");
        canvas.DrawPath(tick, paint);
    });

    /// <summary>Adds a bingo card to a canvas.</summary>
    /// <param name="pictures">Square pictures with a transparent background, one for each look.</param>
    /// <param name="squares">Number of squares on the card.</param>
    /// <param name="size">Size of a square, in canvas units.</param>
    public static T AddBingoCard<T>(this UiRect parent, IReadOnlyList<Texture> pictures, int squares, Colour colour, float size = 190,
        Vector2 position = default, Vector2? anchor = null) where T : AbstractBingoCard, new()
    {
        var board = parent.AddPanel("Bingo card", colour, new(squares * (size + Gap) - Gap + 2 * Rim, size + 2 * Rim + 10),
            position, anchor);
        // The card ignores touches, so that objects behind it can be touched.
        board.ReceivesTouches = false;
        return board.Object.Add<T>(card =>
        {
            for (int i = 0; i < squares; i++)
                card.bingoSquares.Add(AddSquare(board.Rect, pictures, size, (i - (squares - 1) / 2f) * (size + Gap)));
        });
    }

    static BingoSquare AddSquare(UiRect board, IReadOnlyList<Texture> pictures, float size, float x)
    {
        var rect = board.AddChild("Square", new(size), new(x, 5));
        AddPlate("Done", Palette.Lime.Mix(Palette.Milk, .45f));
        return rect.Add<BingoSquare>(square =>
        {
            square.fill = AddPlate("Open", Palette.Milk);
            square.options =
                [.. pictures.Select(texture => rect.AddPicture("Picture", texture, new(size * .88f), new(0, size * .03f)).Object)];
            square.dabMark = rect.AddPicture("Stamp", stamp, new(size * .5f), new(size * .27f, -size * .25f)).Object;
            square.dabMark.IsActive = false;
            square.bingoEffect = rect.AddParticleEffect(ParticleEffect.Sparkles);
            square.bingoEffect.Loops = false;
            square.bingoEffect.Prewarms = false;
            square.bingoEffect.PlaysOnStart = false;
        });

        SceneObject AddPlate(string name, Colour colour)
        {
            var plate = rect.AddPanel(name, colour, new(size));
            plate.ReceivesTouches = false;
            return plate.Object;
        }
    }
}
