using Mobbi;
using Mobbi.UI;
using SkiaSharp;

namespace Toybox.Game;

/// <summary>The quiet look of pages for parents: flat cards with text on them.</summary>
static class PageStyle
{
    /// <summary>How high the band at the top is, and how much is free beside pages.⧉2</summary>
    public const float HeaderHeight = 100;
    public const float Margin = 24;

    const float Radius = 26;

    public static readonly UiInsets Slices = new(Radius + 2);

    /// <summary>A flat card; its shadow is nearly clear, for what is not chosen.</summary>
    public static Texture Card { get; } = Draw(255);

    public static Texture Shadow { get; } = Draw(70);

    public static UiImage ShowCard(this UiImage image, Tint colour)
    {
        image.Texture = Card;
        image.Slices = Slices;
        image.Colour = colour;
        return image;
    }

    /// <summary>The band at the top of a screen.</summary>
    public static UiImage AddHeader(this UiRect parent, Colour colour)
    {
        var header = parent.Add("Header");
        header.AnchorMin = new(0, 1);
        header.AnchorMax = Vector2.One;
        header.Pivot = new(.5f, 1);
        header.OffsetMin = new(0, -HeaderHeight);
        header.OffsetMax = Vector2.Zero;
        return header.Add<UiImage>(image => image.Colour = colour);
    }

    public static UiLabel AddTitle(this UiImage header)
    {
        var label = header.Rect.Add("Title").Fill(new(36, 8, 120, 4)).Add<UiLabel>();
        label.Size = 44;
        label.ShrinksToFit = true;
        label.IsBold = true;
        label.Align = Align.Left;
        label.Colour = Palette.Milk;
        return label;
    }

    /// <summary>What hangs on it stands one below the other, all as wide as there is room.</summary>
    public static void LayOutInColumn(this UiRect parent, float spacing, UiInsets padding = default)
    {
        var column = parent.Add<UiColumn>();
        column.Spacing = spacing;
        column.FillsCrossAxis = true;
        column.Padding = padding;
    }

    /// <summary>A page that can be pulled up, as high as what stands on it.</summary>
    public static (UiRect Page, UiRect List, UiScrollView Scroll) AddPage(this UiRect parent, string name)
    {
        var page = parent.Add(name).Fill();
        page.Add<UiImage>().Colour = Tint.Clear;
        page.Add<UiMask>(mask =>
        {
            mask.Radius = Radius;
            mask.Softness = new(0, 10);
        });
        var list = page.Add("List");
        list.AnchorMin = new(0, 1);
        list.AnchorMax = Vector2.One;
        list.Pivot = new(.5f, 1);
        list.FitsHeight = true;
        list.OffsetMax = Vector2.Zero;
        list.OffsetMin = Vector2.Zero;
        list.LayOutInColumn(12, new(0, 16, 0, 4));
        var scrollView = page.Add<UiScrollView>();
        scrollView.Content = list;
        return (page, list, scrollView);
    }

    /// <summary>A card as high as the lines in it.</summary>
    /// <param name="right">Room for something beside them.</param>
    public static UiRect AddCard(this UiRect parent, string name, float right = 28, Tint? colour = null)
    {
        var card = parent.Add(name);
        card.Add<UiImage>().ShowCard(colour ?? Palette.Milk);
        card.LayOutInColumn(4, new(28, 15, right, 14));
        return card;
    }

    /// <summary>A line of a card, or of a page.</summary>
    public static UiLabel AddLine(this UiRect parent, string name, float size, string term = "", bool isBold = false)
    {
        var line = parent.AddLabel(name, "", size, new(100, size));
        line.Align = Align.Left;
        line.IsBold = isBold;
        if (!isBold) line.Colour = ((Tint)Palette.Night).WithAlpha(.8f);
        if (term != "") line.Object.Add<LocalisedLabel>(text => text.term = term);
        return line;
    }

    public static UiButton AddTermButton(this UiRect parent, string name, string term, Colour colour, Vector2 size,
        Vector2 position = default,
        Vector2? anchor = null)
    {
        var button = parent.AddTextButton(name, "", colour, size, position, anchor);
        if (term != "") button.Object.Find("Text")!.Add<LocalisedLabel>(text => text.term = term);
        return button;
    }

    /// <summary>Points down, and is a button itself.</summary>
    public static UiRect AddArrow(this UiRect parent, Colour colour, float angle)
    {
        var arrow = parent.Add("Arrow", new(56), new(-22, 0), new(1, .5f));
        arrow.IgnoresLayout = true;
        arrow.Transform.LocalAngles = new(0, 0, angle);
        arrow.Pivot = new(.5f);
        arrow.AnchoredPosition = new(-50, 0);
        arrow.Add<UiImage>(image =>
        {
            image.Colour = Tint.Clear;
            image.TouchMargin = 16;
        });
        var sign = arrow.Add("Sign", new(44));
        sign.Transform.LocalAngles = new(0, 0, -90);
        sign.Add<UiImage>().ShowIcon(UiTextures.Arrow, colour);
        arrow.Add<UiButton>();
        return arrow;
    }

    static Texture Draw(byte alpha) => Texture.Draw(64, 64, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new(255, 255, 255, alpha) };
        canvas.DrawRoundRect(0, 0, 64, 64, Radius, Radius, paint);
    });
}
