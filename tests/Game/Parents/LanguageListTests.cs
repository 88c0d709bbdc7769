using Mobbi;
using Mobbi.UI;
using Quillmark.Vantaro;
using R3;

namespace Toybox.Game.Tests;

public sealed class LanguageListTests
{
    readonly ParentsArea parents = new();

    [Fact]
    public void Language_list_contains_all_complete_languages_and_mirrors_the_layout_if_necessary()
    {
        parents.Open(ParentsPage.Settings);
        var exit = Scenes.FindFirst<ParentCenter>()!.exitButton.Rect;
        float exitX = exit.Transform.Position.X;
        Choose("Arabic");
        Assert.Equal("الإعدادات", ParentsArea.Title);
        Assert.Equal("العربية", ParentsArea.FindSingle<SetCurrentLanguage>().Object.Get<UiLabel>()!.Text);
        Assert.True(VantaroLanguage.IsLanguageManuallySet());
        Assert.Equal(Screen.Size.X - exitX, exit.Transform.Position.X, .1f);

        Choose("German");
        Assert.Equal("Einstellungen", ParentsArea.Title);
        Assert.Equal(exitX, exit.Transform.Position.X);

        World.Start();
        Assert.Equal("German", Languages.CurrentName);
    }

    [Fact]
    public void Language_can_be_selected_again_after_the_platform_has_changed_it()
    {
        parents.Open(ParentsPage.Settings);
        Choose("German");
        Languages.SetLanguage("French", "fr");

        Choose("German");
        Assert.Equal("German", Languages.CurrentName);
    }

    void Choose(string name)
    {
        ParentsArea.FindSingle<SetCurrentLanguage>().Transform.Parent!.Object.Get<UiButton>()!.Click();
        parents.Play.Wait(.1f);
        var entries = Scenes.FindAll<LanguageSelectButton>();
        Assert.Equal(Languages.Complete.Select(language => language.Name), entries.Select(entry => entry.LanguageKey));
        entries.First(entry => entry.LanguageKey == name).Object.Get<UiToggle>()!.Click();
        parents.Play.Wait(.1f);
        Assert.Empty(Scenes.FindAll<LanguageSelectDropdown>());
    }
}
