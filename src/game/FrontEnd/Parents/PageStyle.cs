using Mobbi;
using Mobbi.UI;
using SkiaSharp;

namespace Toybox.Game;

/// <summary>Extension methods and textures for the pages of the parents' area, which show text on flat cards.</summary>
static class PageStyle
{
    /// <summary>Height of the header of the parents' area, in canvas units.</summary>
    public const float HeaderHeight = 100;

    /// <summary>Margin to the left and right of the pages, in canvas units.</summary>
    public const float Margin = 24;

    /// <summary>Background colour of the selected option.</summary>
    public static readonly Colour SelectionColour = Palette.Leaf.Mix(Palette.Milk, .72f);

    const float Radius = 26;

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

    /// <summary>Anchors a rectangle to the upper edge of its parent, and stretches it to the parent's width.</summary>
    public static UiRect StretchAlongTop(this UiRect rect)
    {
        rect.AnchorMin = new(0, 1);
        rect.AnchorMax = Vector2.One;
        rect.Pivot = new(.5f, 1);
        return rect;
    }

    /// <summary>Adds a coloured header along the upper edge of a screen.</summary>
    public static UiImage AddHeader(this UiRect parent, Colour colour)
    {
        var header = parent.AddChild("Header").StretchAlongTop();
        header.OffsetMin = new(0, -HeaderHeight);
        header.OffsetMax = Vector2.Zero;
        return header.Add<UiImage>(image => image.Colour = colour);
    }

    public static UiLabel AddTitle(this UiImage header)
    {
        UiInsets insets = new(Left: 36, Bottom: 8, Right: 120, Top: 4);
        var label = header.Rect.AddChild("Title").FillParent(insets).Add<UiLabel>();
        label.FontSize = 44;
        label.ShrinksToFit = true;
        label.IsBold = true;
        label.Align = Align.Left;
        label.Colour = Palette.Milk;
        return label;
    }

    /// <summary>Adds a vertical layout to a rectangle. All children get the width of the rectangle.</summary>
    public static void LayOutInColumn(this UiRect parent, float spacing, UiInsets padding = default)
    {
        var column = parent.Add<UiColumn>();
        column.Spacing = spacing;
        column.FillsCrossAxis = true;
        column.Padding = padding;
    }

    /// <summary>Adds a page with vertical scrolling, and returns it with the list for its content.</summary>
    public static (UiRect Page, UiRect List, UiScrollView Scroll) AddPage(this UiRect parent, string name)
    {
        var page = parent.AddChild(name).FillParent();
        page.Add<UiImage>().Colour = RgbaColour.Clear;
        page.Add<UiMask>(mask =>
        {
            mask.Radius = Radius;
            mask.Softness = new(0, 10);
        });
        var list = page.AddChild("List").StretchAlongTop();
        list.FitsHeight = true;
        list.OffsetMax = Vector2.Zero;
        list.OffsetMin = Vector2.Zero;
        list.LayOutInColumn(12, new(0, 16, 0, 4));
        var scrollView = page.Add<UiScrollView>();
        scrollView.Content = list;
        return (page, list, scrollView);
    }

    /// <summary>Adds a card whose height adapts to its lines of text.</summary>
    /// <param name="right">Right padding, in canvas units.</param>
    public static UiRect AddCard(this UiRect parent, string name, float right = 28, RgbaColour? colour = null)
    {
        var card = parent.AddChild(name);
        card.Add<UiImage>().StyleAsCard(colour ?? Palette.Milk);
        card.LayOutInColumn(4, new(28, 15, right, 14));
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

    public static UiButton AddTermButton(this UiRect parent, string name, string term, Colour colour, Vector2 size,
        Vector2 position = default, Vector2? anchor = null)
    {
        var button = parent.AddTextButton(name, "", colour, size, position, anchor);
        if (term != "") button.GetLabel().Localise(term);
        return button;
    }

    /// <summary>Returns the text on a button that was added by <see cref="AddTermButton"/> or as a text button.</summary>
    public static UiLabel GetLabel(this UiButton button) => button.Object.Find("Text")!.Get<UiLabel>()!;

    /// <summary>Adds an arrow button.</summary>
    /// <param name="angle">Rotation of the arrow, in degrees. At 0, the arrow points down.</param>
    public static UiRect AddArrow(this UiRect parent, Colour colour, float angle)
    {
        var arrow = parent.AddChild("Arrow", new(56), new(-22, 0), new(1, .5f));
        arrow.IgnoresLayout = true;
        arrow.Transform.LocalEulerAngles = new(0, 0, angle);
        arrow.Pivot = new(.5f);
        arrow.AnchoredPosition = new(-50, 0);
        arrow.Add<UiImage>(image =>
        {
            image.Colour = RgbaColour.Clear;
            image.TouchMargin = 16;
        });
        var sign = arrow.AddChild("Sign", new(44));
        sign.Transform.LocalEulerAngles = new(0, 0, -90);
        sign.Add<UiImage>().SetIcon(UiTextures.Arrow, colour);
        arrow.Add<UiButton>();
        return arrow;
    }

    static Texture Draw(byte alpha) => Texture.FromDrawing(width: 64, height: 64, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new(255, 255, 255, alpha) };
        canvas.DrawRoundRect(0, 0, 64, 64, Radius, Radius, paint);
    });
}
