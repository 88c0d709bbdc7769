using Mobbi.UI;
using Mobbi;

namespace Toybox.Game;

/// <summary>Information page of the parents' area, with links to everything about the app and its activities.</summary>
static class InformationPage
{
    const int LinkCount = 3;

    /// <summary>Adds the information page to the parents' area.</summary>
    /// <param name="info">Details screen for a single activity. Hides <paramref name="screen"/> while open.</param>
    /// <param name="screen">Main screen of the parents' area.</param>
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
        ActivityLinks.AddActivities(buttons, info, screen);
        section.appOverviewPanel = InformationTexts.AddOverview(page);
        section.germanLegalese = InformationTexts.AddLegal(page, section);
        return page;
    }

    static void AddLinks(UiRect links, InfoSection section)
    {
        AddWideButton(links, "Overview", "App_Overview_02/app_overview_title", Palette.Ocean, index: 0).Clicked += section.ShowAppOverview;
        AddWideButton(links, "Privacy", "UI/privacy-policy_link", Palette.Plum, index: 1).Clicked += section.OpenPrivacyPolicy;
        var legal = AddWideButton(links, "Legal", "", Palette.Lagoon, index: 2);
        legal.GetLabel().Text = "Impressum";
        legal.Clicked += section.ShowGermanLegalPolicy;
    }

    /// <summary>Adds a link button to a row of buttons of equal width.</summary>
    /// <param name="index">Position of the button in the row, from 0.</param>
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
}
