using Mobbi.UI;
using Mobbi;
using SkiaSharp;

namespace Toybox.Game;

/// <summary>Textures and extension methods for cards, the flat text panels with rounded corners in the parents' area.</summary>
static class CardStyle
{
    /// <summary>Background colour of the selected option.</summary>
    public static readonly Colour SelectionColour = Palette.Leaf.Mix(Palette.Milk, .72f);

    public const float Radius = 26;
    public static readonly UiInsets Slices = new(Radius + 2);

    /// <summary>Texture of a flat card with rounded corners.</summary>
    public static Texture Card { get; } = Draw(255);

    /// <summary>Background texture of unselected tabs: an almost transparent card.</summary>
    public static Texture Shadow { get; } = Draw(70);

    public static UiImage StyleAsCard(this UiImage image, RgbaColour colour)
    {
        image.Texture = Card;
        image.Slices = Slices;
        image.Colour = colour;
        return image;
    }

    /// <summary>Adds a card whose height adapts to its lines of text.</summary>
    /// <param name="right">Right padding, in canvas units.</param>
    public static UiRect AddCard(this UiRect parent, string name, float right = 28, RgbaColour? colour = null)
    {
        var card = parent.AddChild(name);
        card.Add<UiImage>().StyleAsCard(colour ?? Palette.Milk);
        card.LayOutInColumn(4, new(Left: 28, Bottom: 15, Right: right, Top: 14));
        return card;
    }

    /// <summary>Adds a line of text to a card or a page.</summary>
    /// <param name="term">Localisation term of the text, or empty if the text is set later.</param>
    public static UiLabel AddLine(this UiRect parent, string name, float size, string term = "", bool isBold = false)
    {
        var line = parent.AddLabel(name, "", size, new(100, size));
        line.Align = Align.Left;
        line.IsBold = isBold;
        if (!isBold) line.Colour = ((RgbaColour)Palette.Night).WithAlpha(.8f);
        return term == "" ? line : line.Localise(term);
    }

    static Texture Draw(byte alpha) => Texture.FromDrawing(width: 64, height: 64, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new(255, 255, 255, alpha) };
        canvas.DrawRoundRect(0, 0, 64, 64, Radius, Radius, paint);
    });
}
