using Mobbi;
using Mobbi.CrossPromo;
using Quillmark.Crosspromo;
using Quillmark.CrossPromoUI;

namespace Toybox.Framework.Tests;

public sealed class ParentsAreaTests
{
    public ParentsAreaTests()
    {
        World.Start();
        Assets.Register("Texts/English", () => """
            { "Credits/toys": "Toys", "Credits/sound": "Sound", "CrossPromo/more_from": "More", "CrossPromo/title_paperzoo": "Paper Zoo" }
            """);
    }

    [Fact]
    public void Each_opening_of_the_credits_shows_them_once()
    {
        var root = new SceneObject("Screen").Add<UiRoot>();
        var section = Template("Section").Add<CreditsSection>();
        (section.titleField, section.creditsCategoryTemplate) = (Label(section), Template("Category"));
        section.creditsCategoryTemplate.Add<CreditsCategory>(category =>
            (category.categoryField, category.creditsField) = (Label(category), Label(category)));
        var panel = root.Rect.AddChild("Panel").Add<CreditsPanel>(panel =>
        {
            (panel.titleField, panel.creditsParent, panel.creditsSectionTemplate) = (Label(panel), panel.Transform, section.Object);
            panel.creditsData =
                new() { sections = [new("Credits/toys", new("Credits/sound", "Ada"), new("Credits/toys", "")), new("Credits/sound")] };
        });
        for (int i = 0; i < 2; i++)
        {
            panel.Object.IsActive = false;
            World.Step();
            panel.Object.IsActive = true;
        }
        Assert.Equal(["", "Toys", "Sound", "Ada", "Toys", "", "Sound"], panel.GetAllInChildren<UiLabel>().Select(label => label.Text));

        static SceneObject Template(string name) => new(name, isActive: false);

        static UiLabel Label(Component on) => on.Object.AddChild("Label").Add<UiLabel>();
    }

    [Fact]
    public void Other_apps_are_called_by_their_translated_names_where_we_know_them()
    {
        var texts = new StandardLocalizationService();
        Assert.Equal("More", texts.GetLocalizedText(ILocalizationService.LocalizationKey.MoreFrom));
        Assert.Equal("", texts.GetLocalizedText((ILocalizationService.LocalizationKey)9));
        Assert.Equal("Paper Zoo", texts.GetLocalizedProductName(new Product("Zoo", "quillmark.paperzoo.home")));
        Assert.Equal("Other", texts.GetLocalizedProductName(new Product("Other", "Quillmark.PaperZoo")));
    }
}
