using Mobbi.UI;
using Mobbi;

namespace Toybox.Game;

/// <summary>App overview and legal notice pages of the parents' area.</summary>
static class InformationTexts
{
    // Keys of the texts in the overview. Each heading starts a new card.
    static readonly (string Heading, string[] Paragraphs)[] overview =
    [
        ("section1_h1", ["section1_01", "section1_02"]),
        ("section2_h1", ["section2_01", "section2_02"]),
        ("section5_h1", ["section5a_01", "section5b_01", "section5c_01"]),
        ("section6_h1", ["section6_01"]),
    ];

    public static SceneObject AddOverview(UiRect section)
    {
        var (page, list, _) = section.AddPage("Overview");
        page.Object.IsActive = false;
        page.Add<AppOverviewPage>();
        foreach (var (heading, paragraphs) in overview)
        {
            var card = list.AddCard(heading);
            card.AddLine(heading, size: 32, GetOverviewTerm(heading), isBold: true);
            foreach (string paragraph in paragraphs) card.AddLine(paragraph, size: 27, GetOverviewTerm(paragraph));
        }
        return page.Object;

        static string GetOverviewTerm(string key) => "App_Overview_02/app_overview_" + key;
    }

    // Adds the legal notice, which German law requires, in German.
    public static SceneObject AddLegal(UiRect section, InfoSection part)
    {
        var (page, list, _) = section.AddPage("Legal notice");
        page.Object.IsActive = false;
        var card = list.AddCard("Notice");
        card.AddLine("Who", size: 32, isBold: true).Text = "Quillmark";
        card.AddLine("What", size: 27).Text =
            "Anbieter dieser App und verantwortlich für ihren Inhalt.\nWeitere Angaben senden wir Ihnen gern zu.";
        string support = DialogService.SupportAddress;
        var letter =
            list.AddChild("Letter", new(100, 92)).AddTextButton("Write", support, Palette.Lagoon, size: new(560, 84), anchor: new(0, .5f));
        letter.Clicked += () => part.SendEmailReGermanPolicy(support);
        return page.Object;
    }
}
