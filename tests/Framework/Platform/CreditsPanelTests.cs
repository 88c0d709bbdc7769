using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CreditsPanelTests
{
    public CreditsPanelTests()
    {
        World.Start();
        Assets.Register("Texts/English", () => """{ "Credits/toys": "Toys", "Credits/sound": "Sound" }""");
    }

    [Fact]
    public void Credits_are_listed_once_each_time_they_are_opened()
    {
        MobbiCreditData credits = new()
        {
            sections =
            [
                new("Credits/toys", new("Credits/sound", "Ada"), new("Credits/toys", "")),
                new("Credits/sound"),
            ],
        };
        var panel = CreateCreditsPanel(credits);

        for (int i = 0; i < 2; i++)
        {
            panel.Object.IsActive = false;
            World.Step();
            panel.Object.IsActive = true;
        }

        string[] expectedTexts =
        [
            "", // title of the panel
            "Toys", "Sound", "Ada", "Toys", "",
            "Sound",
        ];
        Assert.Equal(expectedTexts, panel.GetAllInChildren<UiLabel>().Select(label => label.Text));
    }

    static CreditsPanel CreateCreditsPanel(MobbiCreditData credits)
    {
        var root = new SceneObject(name: "Screen").Add<UiRoot>();
        var section = CreateTemplate("Section").Add<CreditsSection>();
        section.titleField = AddLabel(section);
        section.creditsCategoryTemplate = CreateTemplate("Category");
        section.creditsCategoryTemplate.Add<CreditsCategory>(static category =>
        {
            category.categoryField = AddLabel(category);
            category.creditsField = AddLabel(category);
        });
        return root.Rect.AddChild("Panel").Add<CreditsPanel>(panel =>
        {
            panel.titleField = AddLabel(panel);
            panel.creditsParent = panel.Transform;
            panel.creditsSectionTemplate = section.Object;
            panel.creditsData = credits;
        });
    }

    static SceneObject CreateTemplate(string name) => new(name, isActive: false);

    static UiLabel AddLabel(Component parent) => parent.Object.AddChild("Label").Add<UiLabel>();
}
