using SkiaSharp;
using Toybox.Toys.Practices;

namespace Toybox.Toys.Cards;

/// <summary>Builds bingo cards: a row of character pictures that get a green tick when the character is found.</summary>
public static class BingoPrefabs
{
    const float RimWidth = 20;
    const float SquareGap = 12;

    // Additional width of the card's lower rim, which makes the card look thick.
    const float LowerRimDepth = 10;

    /// <summary>Stamp texture for found characters: a white tick on a green disc.</summary>
    static readonly Texture stamp = Texture.FromDrawing(width: 256, height: 256, static canvas =>
    {
        const float Centre = 128;
        using var disc = new SKPaint { IsAntialias = true, Color = new(0xFF1E9E52) };
        canvas.DrawCircle(Centre, Centre, radius: 104, disc);

        using var line = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, Color = SKColors.White };
        line.StrokeCap = SKStrokeCap.Round;
        line.StrokeJoin = SKStrokeJoin.Round;
        line.StrokeWidth = 14;
        canvas.DrawCircle(Centre, Centre, radius: 106, line);

        using var tick = SKPath.ParseSvgPathData("M78 132 L114 168 L180 92");
        line.StrokeWidth = 34;
        canvas.DrawPath(tick, line);
    });

    /// <summary>Adds a bingo card to a canvas.</summary>
    /// <param name="pictures">Square pictures of the characters to find, with transparent backgrounds.</param>
    /// <param name="squareCount">Number of squares on the card.</param>
    /// <param name="squareSize">Width and height of a square, in canvas units.</param>
    public static T AddBingoCard<T>(this UiRect parent, IReadOnlyList<Texture> pictures, int squareCount, Colour colour,
        float squareSize = 190, Vector2 position = default, Vector2? anchor = null) where T : AbstractBingoCard, new()
    {
        float width = squareCount * (squareSize + SquareGap) - SquareGap + 2 * RimWidth;
        float height = squareSize + 2 * RimWidth + LowerRimDepth;
        var board = parent.AddPanel("Bingo card", colour, new(width, height), position, anchor);
        // Disable hit testing for the card, so that objects behind it can be touched.
        board.ReceivesTouches = false;
        return board.Object.Add<T>(card =>
        {
            for (int i = 0; i < squareCount; i++)
            {
                float indexFromCentre = i - (squareCount - 1) / 2f;
                card.bingoSquares.Add(AddSquare(board.Rect, pictures, squareSize, x: indexFromCentre * (squareSize + SquareGap)));
            }
        });
    }

    /// <summary>Adds a square to a bingo card.</summary>
    static BingoSquare AddSquare(UiRect board, IReadOnlyList<Texture> pictures, float size, float x)
    {
        var rect = board.AddChild("Square", new(size), new(x, LowerRimDepth / 2));
        AddPlate(rect, "Done", Palette.Lime.Mix(Palette.Milk, .45f));
        return rect.Add<BingoSquare>(square =>
        {
            square.fill = AddPlate(rect, "Open", Palette.Milk);
            square.options = [.. pictures.Select(picture => AddCharacter(rect, picture))];
            square.dabMark = AddStamp(rect);
            square.bingoEffect = AddBingoEffect(rect);
        });
    }

    static SceneObject AddPlate(UiRect square, string name, Colour colour)
    {
        var plate = square.AddPanel(name, colour, square.Size);
        plate.ReceivesTouches = false;
        return plate.Object;
    }

    static SceneObject AddCharacter(UiRect square, Texture picture)
    {
        float size = square.Size.X;
        return square.AddPicture("Picture", picture, new(size * .88f), new(0, size * .03f)).Object;
    }

    /// <summary>Adds the initially hidden stamp to the bottom right corner of a square.</summary>
    static SceneObject AddStamp(UiRect square)
    {
        float size = square.Size.X;
        var mark = square.AddPicture("Stamp", stamp, new(size * .5f), new(size * .27f, -size * .25f)).Object;
        mark.IsActive = false;
        return mark;
    }

    static ParticleSystem AddBingoEffect(UiRect square)
    {
        var effect = square.AddParticleEffect(ParticleEffect.Sparkles);
        effect.Loops = false;
        effect.Prewarms = false;
        effect.PlaysOnStart = false;
        return effect;
    }
}
