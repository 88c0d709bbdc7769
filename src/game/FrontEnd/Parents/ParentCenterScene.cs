using Mobbi;
using Mobbi.UI;
using Quillmark.UI;

namespace Toybox.Game;

/// <summary>The parents' area: tabs at the side, and a page for each.</summary>
sealed partial class ParentCenterScene : Scene
{
    const float Header = 100, Tabs = 272, Margin = 24;

    static readonly Tint ground = Palette.Milk.Mix(Palette.Sky, .22f);

    /// <summary>In the header; the page that is open writes it.</summary>
    UiLabel title = null!;

    protected override void Build()
    {
        Add<Camera>().Background = ground;
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        root.Rect.Add("Ground").Fill().With<UiImage>().Colour = ground;
        var safe = root.Rect.Add("Safe area").Fill();
        safe.With<SafeAreaBoundsSetter>();
        safe.With<ReadingOrder>();
        var info = AddInfoScreen(safe);
        var screen = safe.Add("Parent centre").Fill();
        info.Transform.MoveToFront();

        var header = AddHeader(screen, Palette.Ocean);
        title = AddTitle(header);
        var center = screen.With<ParentCenter>();
        center.exitButton = header.Rect.AddRoundButton("Exit", UiPictures.Cross, Palette.Poppy, 76, new(-18, 0), new(1, .5f));

        var bar = screen.Add("Tabs");
        (bar.AnchorLow, bar.AnchorHigh, bar.Pivot) = (Vector2.Zero, new(0, 1), new(0, .5f));
        (bar.LowerOffset, bar.UpperOffset) = (Vector2.Zero, new(Tabs, -Header));
        var backing = bar.With<UiImage>();
        bar.LayOutInColumn(10, new(14, 14, 14, 18));

        var pages = screen.Add("Pages").Fill(new(Tabs + Margin, 0, Margin, Header + 16));
        var tabs = screen.With<MenuButtonPanel>();
        tabs.headerImages = [header];
        tabs.buttonPanelBGs = [backing];
        tabs.tabs =
        [
            Tab("Information", "ParentCenter/Information_title", Palette.Ocean, AddInformation(pages, tabs, info, screen.Object)),
            Tab("Settings", "ParentCenter/settings_title", Palette.Leaf, AddSettings(pages, safe)),
            Tab("Play time", "ParentCenter/report_title", Palette.Carrot, AddReport(pages)),
            Tab("Help", "ParentCenter/help_title", Palette.Plum, AddHelp(pages)),
            Tab("Credits", "ParentCenter/credits_title", Palette.Lagoon, AddCredits(pages)),
        ];

        MenuButtonPanel.MenuTab Tab(string name, string term, Colour colour, UiRect page)
        {
            page.Object.IsActive = false;
            var button = bar.Add(name, new(Tabs, 92));
            button.With<UiImage>(image =>
            {
                image.Picture = Paper.Shadow;
                image.Slices = Paper.Slices;
            });
            var text = button.Add("Text").Fill(new(22, 6, 12, 4)).With<UiLabel>();
            text.Size = 29;
            text.IsBold = text.Fits = true;
            text.Align = Align.Left;
            text.Object.With<TermLabel>(label => label.term = term);
            return new()
            {
                button = button.With<UiButton>(), panel = page.Object, selectedSprite = Paper.Card,
                HeaderColor = colour, buttonPanelBackingColor = colour.Mix(Palette.Milk, .62f),
            };
        }
    }

    static UiImage AddHeader(UiRect on, Colour colour)
    {
        var header = on.Add("Header");
        (header.AnchorLow, header.AnchorHigh, header.Pivot) = (new(0, 1), Vector2.One, new(.5f, 1));
        (header.LowerOffset, header.UpperOffset) = (new(0, -Header), Vector2.Zero);
        return header.With<UiImage>(image => image.Colour = colour);
    }

    static UiLabel AddTitle(UiImage header)
    {
        var label = header.Rect.Add("Title").Fill(new(36, 8, 120, 4)).With<UiLabel>();
        label.Size = 44;
        label.IsBold = label.Fits = true;
        label.Align = Align.Left;
        label.Colour = Palette.Milk;
        return label;
    }
}
