using Mobbi;
using Mobbi.UI;
using Quillmark.UI;

namespace Toybox.Game;

/// <summary>The parents' area: tabs at the side, and a page for each.</summary>
sealed class ParentCenterScene : Scene
{
    const float Tabs = 272;

    static readonly Tint ground = Palette.Milk.Mix(Palette.Sky, .22f);

    protected override void Build()
    {
        Add<Camera>().Background = ground;
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        root.Rect.Add("Ground").Fill().With<UiImage>().Colour = ground;
        var safe = root.Rect.Add("Safe area").Fill();
        safe.With<SafeAreaBoundsSetter>();
        safe.With<ReadingOrder>();
        var info = safe.AddActivityPage();
        var screen = safe.Add("Parent centre").Fill();
        info.Transform.MoveToFront();

        var header = screen.AddHeader(Palette.Ocean);
        // The page that is open writes it.
        var title = header.AddTitle();
        var center = screen.With<ParentCenter>();
        center.exitButton = header.Rect.AddRoundButton("Exit", UiPictures.Cross, Palette.Poppy, 76, new(-18, 0), new(1, .5f));

        var bar = screen.Add("Tabs");
        (bar.AnchorLow, bar.AnchorHigh, bar.Pivot) = (Vector2.Zero, new(0, 1), new(0, .5f));
        (bar.LowerOffset, bar.UpperOffset) = (Vector2.Zero, new(Tabs, -Paper.Header));
        var backing = bar.With<UiImage>();
        bar.LayOutInColumn(10, new(14, 14, 14, 18));

        var pages = screen.Add("Pages").Fill(new(Tabs + Paper.Margin, 0, Paper.Margin, Paper.Header + 16));
        var tabs = screen.With<MenuButtonPanel>();
        tabs.headerImages = [header];
        tabs.buttonPanelBGs = [backing];
        tabs.tabs =
        [
            Tab("Information", "ParentCenter/Information_title", Palette.Ocean,
                pages.AddInformation(title, tabs, info, screen.Object)),
            Tab("Settings", "ParentCenter/settings_title", Palette.Leaf, pages.AddSettings(title, safe)),
            Tab("Play time", "ParentCenter/report_title", Palette.Carrot, pages.AddReport(title)),
            Tab("Help", "ParentCenter/help_title", Palette.Plum, pages.AddHelp(title)),
            Tab("Credits", "ParentCenter/credits_title", Palette.Lagoon, AddCredits()),
        ];

        UiRect AddCredits()
        {
            var page = pages.Add("Credits").Fill();
            new CreditsDesign { Title = title }.Furnish(page.Object);
            return page;
        }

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
}
