using Mobbi.UI;
using Mobbi;
using SkiaSharp;

namespace Toybox.Game;

/// <summary>Styles for cards: flat text panels with rounded corners in the parents' area.</summary>
static class CardStyle
{
    /// <summary>Background colour of a selected option.</summary>
    public static readonly Colour SelectionColour = Palette.Leaf.Mix(Palette.Milk, .72f);

    public const float Radius = 26;
    public static readonly UiInsets Slices = new(Radius + 2);

    /// <summary>Opaque card texture with rounded corners.</summary>
    public static Texture Card { get; } = Draw(255);

    /// <summary>Translucent card texture, for the background of unselected tabs.</summary>
    public static Texture Shadow { get; } = Draw(70);

    public static UiImage StyleAsCard(this UiImage image, RgbaColour colour)
    {
        image.Texture = Card;
        image.Slices = Slices;
        image.Colour = colour;
        return image;
    }

    /// <summary>Adds a card that grows in height with its lines of text.</summary>
    /// <param name="right">Right padding, in canvas units.</param>
    public static UiRect AddCard(this UiRect parent, string name, float right = 28, RgbaColour? colour = null)
    {
        var card = parent.AddChild(name);
        card.Add<UiImage>().StyleAsCard(colour ?? Palette.Milk);
        card.LayOutInColumn(4, new(Left: 28, Bottom: 15, Right: right, Top: 14));
        return card;
    }

    /// <summary>Adds a line of text to a card or page.</summary>
    /// <param name="term">Localisation key, or empty if the text is set later.</param>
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
