using Mobbi;
using Mobbi.UI;
using Quillmark.UI;

namespace Toybox.Game;

/// <summary>Parents' area, with a side tab bar and a page for each tab.</summary>
sealed class ParentCenterScene : Scene
{
    const float TabsWidth = 272;

    static readonly RgbaColour backgroundColour = Palette.Milk.Mix(Palette.Sky, .22f);

    protected override void Build()
    {
        var safeArea = AddSafeArea();
        var info = safeArea.AddActivityPage();
        var screen = safeArea.AddChild("Parent centre").FillParent();
        info.Transform.MoveToFront();

        var header = screen.AddHeader(Palette.Ocean);
        // The open page sets the text of the title.
        var title = header.AddTitle();
        var parentCentre = screen.Add<ParentCenter>();
        parentCentre.exitButton = header.Rect.AddRoundButton("Exit", UiTextures.Cross, Palette.Poppy, size: 76,
            position: new(-18, 0), anchor: new(1, .5f));

        AddMenu(screen, header, title, info, safeArea);
    }

    /// <summary>Adds the background and a safe area that avoids screen notches. Returns the safe area.</summary>
    UiRect AddSafeArea()
    {
        Add<Camera>().Background = backgroundColour;
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        root.Rect.AddChild("Ground").FillParent().Add<UiImage>().Colour = backgroundColour;
        var safeArea = root.Rect.AddChild("Safe area").FillParent();
        safeArea.Add<SafeAreaBoundsSetter>();
        safeArea.Add<RightToLeftLayout>();
        return safeArea;
    }

    /// <summary>Adds the tab bar of the parents' area and a page for each tab.</summary>
    static void AddMenu(UiRect screen, UiImage header, UiLabel title, ItemInfoScreen info, UiRect safeArea)
    {
        var bar = AddTabBar(screen);
        var tabBackground = bar.Add<UiImage>();
        bar.LayOutInColumn(10, new(Left: 14, Bottom: 14, Right: 14, Top: 18));
        UiInsets pageInsets = new(Left: TabsWidth + PageStyle.Margin, Bottom: 0, Right: PageStyle.Margin, Top: PageStyle.HeaderHeight + 16);
        var pages = screen.AddChild("Pages").FillParent(pageInsets);
        var menu = screen.Add<MenuButtonPanel>();
        menu.headerImages = [header];
        menu.buttonPanelBGs = [tabBackground];
        menu.tabs =
        [
            AddTab(bar, "Information", "ParentCenter/Information_title", Palette.Ocean,
                pages.AddInformation(title, menu, info, screen.Object)),
            AddTab(bar, "Settings", "ParentCenter/settings_title", Palette.Leaf, pages.AddSettings(title, safeArea)),
            AddTab(bar, "Play time", "ParentCenter/report_title", Palette.Carrot, pages.AddReport(title)),
            AddTab(bar, "Help", "ParentCenter/help_title", Palette.Plum, pages.AddHelp(title)),
            AddTab(bar, "Credits", "ParentCenter/credits_title", Palette.Lagoon, AddCredits(pages, title)),
        ];
    }

    static UiRect AddTabBar(UiRect screen)
    {
        var bar = screen.AddChild("Tabs");
        bar.AnchorMin = Vector2.Zero;
        bar.AnchorMax = new(0, 1);
        bar.Pivot = new(0, .5f);
        bar.OffsetMin = Vector2.Zero;
        bar.OffsetMax = new(TabsWidth, -PageStyle.HeaderHeight);
        return bar;
    }

    static UiRect AddCredits(UiRect pages, UiLabel title)
    {
        var page = pages.AddChild("Credits").FillParent();
        new CreditsPrefab { Title = title }.Build(page.Object);
        return page;
    }

    static MenuButtonPanel.MenuTab AddTab(UiRect bar, string name, string titleKey, Colour colour, UiRect page)
    {
        page.Object.IsActive = false;
        var button = bar.AddChild(name, new(TabsWidth, 92));
        button.Add<UiImage>(static image =>
        {
            image.Texture = CardStyle.Shadow;
            image.Slices = CardStyle.Slices;
        });
        var text = button.AddChild("Text").FillParent(new(Left: 22, Bottom: 6, Right: 12, Top: 4)).Add<UiLabel>();
        text.FontSize = 29;
        text.ShrinksToFit = true;
        text.IsBold = true;
        text.Align = Align.Left;
        text.Localise(titleKey);
        return new()
        {
            button = button.Add<UiButton>(),
            panel = page.Object,
            selectedSprite = CardStyle.Card,
            HeaderColor = colour,
            buttonPanelBackingColor = colour.Mix(Palette.Milk, .62f),
        };
    }
}
