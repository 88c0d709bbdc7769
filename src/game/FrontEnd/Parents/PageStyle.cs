using Mobbi.UI;
using Mobbi;
using SkiaSharp;

namespace Toybox.Game;

/// <summary>Layout helpers for the pages of the parents' area.</summary>
static class PageStyle
{
    /// <summary>Height of the header in the parents' area, in canvas units.</summary>
    public const float HeaderHeight = 100;

    /// <summary>Left and right margin of the pages, in canvas units.</summary>
    public const float Margin = 24;

    /// <summary>Anchors a UI element to the top edge of its parent and stretches it to the parent's width.</summary>
    public static UiRect StretchAlongTop(this UiRect rect)
    {
        rect.AnchorMin = new(0, 1);
        rect.AnchorMax = Vector2.One;
        rect.Pivot = new(.5f, 1);
        return rect;
    }

    /// <summary>Adds a coloured header bar along the top edge of a screen.</summary>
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

    /// <summary>Stacks the children of a UI element vertically and stretches them to its full width.</summary>
    public static void LayOutInColumn(this UiRect parent, float spacing, UiInsets padding = default)
    {
        var column = parent.Add<UiColumn>();
        column.Spacing = spacing;
        column.FillsCrossAxis = true;
        column.Padding = padding;
    }

    /// <summary>Adds a vertically scrolling page. Put its content in the returned list.</summary>
    public static (UiRect Page, UiRect List, UiScrollView Scroll) AddPage(this UiRect parent, string name)
    {
        var page = parent.AddChild(name).FillParent();
        page.Add<UiImage>().Colour = RgbaColour.Clear;
        page.Add<UiMask>(mask =>
        {
            mask.Radius = CardStyle.Radius;
            mask.Softness = new(0, 10);
        });
        var list = page.AddChild("List").StretchAlongTop();
        list.FitsHeight = true;
        list.OffsetMax = Vector2.Zero;
        list.OffsetMin = Vector2.Zero;
        list.LayOutInColumn(12, new(Left: 0, Bottom: 16, Right: 0, Top: 4));
        var scrollView = page.Add<UiScrollView>();
        scrollView.Content = list;
        return (page, list, scrollView);
    }
}
