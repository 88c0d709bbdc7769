using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Page with links to all information about the app and its activities.</summary>
static class InformationPage
{
    const int LinkCount = 3;

    static readonly string[] overview =
    [
        "section1_h1", "section1_01", "section1_02", "section2_h1", "section2_01", "section2_02", "section5_h1", "section5a_01",
        "section5b_01", "section5c_01", "section6_h1", "section6_01",
    ];

    /// <summary>Adds the information page to the parents' area.</summary>
    /// <param name="info">Screen for a single activity, which replaces <paramref name="screen"/> while it is open.</param>
    public static UiRect AddInformation(this UiRect pages, UiLabel title, MenuButtonPanel tabs, ItemInfoScreen info, SceneObject screen)
    {
        var page = pages.AddChild("Information").FillParent();
        var section = page.Add<InfoSection>();
        section.titleField = title;
        section.menuPanel = tabs;
        var (_, list, _) = page.AddPage("First page");
        var links = list.AddChild("Links", new(100, 92));
        section.policyLinks = links.Object;
        var buttons = list.AddChild("Buttons");
        section.infoButtonPanel = buttons.Object;
        AddLinks(links, section);
        AddActivities(buttons, info, screen);
        section.appOverviewPanel = AddOverview(page);
        section.germanLegalese = AddLegal(page, section);
        return page;
    }

    static void AddLinks(UiRect links, InfoSection section)
    {
        AddWideButton(links, "Overview", "App_Overview_02/app_overview_title", Palette.Ocean, 0).Clicked += section.ShowAppOverview;
        AddWideButton(links, "Privacy", "UI/privacy-policy_link", Palette.Plum, 1).Clicked += section.OpenPrivacyPolicy;
        var legal = AddWideButton(links, "Legal", "", Palette.Lagoon, 2);
        legal.GetLabel().Text = "Impressum";
        legal.Clicked += section.ShowGermanLegalPolicy;
    }

    static void AddActivities(UiRect list, ItemInfoScreen info, SceneObject screen)
    {
        list.LayOutInColumn(10);
        list.AddLine("Heading", size: 32, term: "ParentCenter/mobbi_playsets_header", isBold: true);
        var grid = list.AddChild("Activities");
        grid.Add<UiGrid>(static cells =>
        {
            cells.CellSize = new(229, 232);
            cells.Spacing = new(14);
            cells.Align = Align.Upper;
        });
        foreach (var entry in Catalogue.All) AddActivity(grid, entry, info, screen);
    }

    /// <summary>Adds a link button to a row of equally wide buttons.</summary>
    /// <param name="index">Index of the button in the row.</param>
    static UiButton AddWideButton(UiRect parent, string name, string term, Colour colour, int index)
    {
        const float HalfGap = 6;
        var button = parent.AddTermButton(name, term, colour, new(100, 84));
        button.Rect.AnchorMin = new(index / (float)LinkCount, 0);
        button.Rect.AnchorMax = new((index + 1) / (float)LinkCount, 1);
        button.Rect.OffsetMin = new(index == 0 ? 0 : HalfGap, 0);
        button.Rect.OffsetMax = new(index == LinkCount - 1 ? 0 : -HalfGap, 0);
        button.GetLabel().FontSize = 30;
        return button;
    }

    static void AddActivity(UiRect grid, IAPProductData entry, ItemInfoScreen info, SceneObject screen)
    {
        var card = grid.AddChild($"{entry.iapProductId}");
        card.Add<UiImage>().StyleAsCard(Palette.Milk);
        var icon = card.AddChild("Icon", new(148), new(0, -12), new(.5f, 1));
        icon.Add<AsyncImage>(image => image.Path = entry.ImagePath);
        var name = card.AddLabel("Name", "", fontSize: 25, new(202, 60), new(0, 8), new(.5f, 0));
        name.ShrinksToFit = true;
        name.LineHeight = 1;
        var button = card.Add<ActivityInfoButton>();
        button.productData = entry;
        button.text = name;
        button.button = card.Add<UiButton>();
        button.infoScreen = info;
        button.parentCenterScreen = screen;
    }

    static SceneObject AddOverview(UiRect section)
    {
        var (page, list, _) = section.AddPage("Overview");
        page.Object.IsActive = false;
        page.Add<AppOverviewPage>();
        UiRect? card = null;
        foreach (string key in overview)
        {
            bool isHeading = key.EndsWith("_h1", StringComparison.Ordinal);
            if (isHeading) card = list.AddCard(key);
            card!.AddLine(key, isHeading ? 32 : 27, "App_Overview_02/app_overview_" + key, isHeading);
        }
        return page.Object;
    }

    // Adds the legal notice, which German law requires, in German.
    static SceneObject AddLegal(UiRect section, InfoSection part)
    {
        var (page, list, _) = section.AddPage("Legal notice");
        page.Object.IsActive = false;
        var card = list.AddCard("Notice");
        card.AddLine("Who", size: 32, isBold: true).Text = "Quillmark";
        card.AddLine("What", size: 27).Text =
            "Anbieter dieser App und verantwortlich für ihren Inhalt.\nWeitere Angaben senden wir Ihnen gern zu.";
        string support = DialogService.SupportAddress;
        var letter =
            list.AddChild("Letter", new(100, 92)).AddTextButton("Write", support, Palette.Lagoon, new(560, 84), default, new(0, .5f));
        letter.Clicked += () => part.SendEmailReGermanPolicy(support);
        return page.Object;
    }
}
