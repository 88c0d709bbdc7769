/*
 * Checks the language list of the settings page: its entries, and what a choice does to the texts,
 * the layout and the stored language. The constructor leaves the settings page open, and the tests
 * start from there. `Choose` calls `OpenList`, clicks the entry with the given key and waits, so
 * the list must be closed before it is called. Both helpers let a tenth of a second pass, so that
 * the list has opened or closed before the next lookup.
 */
using Mobbi;
using Mobbi.UI;
using Quillmark.Vantaro;
using R3;

namespace Toybox.Game.Tests;

public sealed class LanguageListTests
{
    readonly ParentsArea parents = new();

    public LanguageListTests() => parents.Open(ParentsPage.Settings);

    /// <summary>
    /// Looked up again at each access, so a position comes from the button that is in the scene at
    /// that moment.
    /// </summary>
    static UiRect ExitButton => Scenes.FindFirst<ParentCenter>()!.exitButton.Rect;

    [Fact]
    public void List_contains_all_complete_languages()
    {
        OpenList();

        // Comparing the sequences checks the order and the number of the entries as well as their
        // names.
        Assert.Equal(Languages.FullyTranslated.Select(static language => language.Name),
            Scenes.FindAll<LanguageSelectButton>().Select(static entry => entry.LanguageKey));
    }

    [Fact]
    public void List_closes_when_a_language_is_chosen()
    {
        Choose("German");

        Assert.Empty(Scenes.FindAll<LanguageSelectDropdown>());
    }

    [Fact]
    public void Reopened_list_is_still_complete_and_closes_again()
    {
        Choose("Arabic");
        Assert.Empty(Scenes.FindAll<LanguageSelectDropdown>());

        OpenList();
        Assert.Equal(Languages.FullyTranslated.Select(static language => language.Name),
            Scenes.FindAll<LanguageSelectButton>().Select(static entry => entry.LanguageKey));

        Scenes.FindAll<LanguageSelectButton>().First(static entry => entry.LanguageKey == "German").Require<UiToggle>().Click();
        parents.Play.Wait(.1f);
        Assert.Empty(Scenes.FindAll<LanguageSelectDropdown>());
    }

    [Fact]
    public void Chosen_language_changes_the_texts()
    {
        Choose("Arabic");
        Assert.Equal("الإعدادات", ParentsArea.Title);
        Assert.Equal("العربية", ParentsArea.FindSingle<SetCurrentLanguage>().Require<UiLabel>().Text);
        Assert.True(VantaroLanguage.IsLanguageManuallySet());

        Choose("German");
        Assert.Equal("Einstellungen", ParentsArea.Title);
    }

    [Fact]
    public void Arabic_mirrors_the_layout()
    {
        // Must be read before the first choice, because it is the reference for both the mirrored
        // and the restored position.
        float exitX = ExitButton.Transform.Position.X;

        Choose("Arabic");
        // Mirroring keeps the distance to the opposite edge: on a screen 1000 wide, a button at 40
        // has to move to 960.
        Assert.Equal(Screen.Size.X - exitX, ExitButton.Transform.Position.X, .1f);

        Choose("German");
        Assert.Equal(exitX, ExitButton.Transform.Position.X);
    }

    [Fact]
    public void Chosen_language_is_kept_after_a_restart()
    {
        Choose("Arabic");
        // A second choice before the restart shows that the latest language is kept, not the first
        // one chosen.
        Choose("German");

        World.Start();

        Assert.Equal("German", Languages.CurrentName);
    }

    [Fact]
    public void Language_can_be_selected_again_after_the_platform_has_changed_it()
    {
        Choose("German");
        // Changes the language without using the list. German was the last entry chosen there, and
        // choosing it once more must still take effect.
        Languages.SetLanguage("French", "fr");

        Choose("German");

        Assert.Equal("German", Languages.CurrentName);
    }

    void Choose(string language)
    {
        OpenList();
        Scenes.FindAll<LanguageSelectButton>().First(entry => entry.LanguageKey == language).Require<UiToggle>().Click();
        parents.Play.Wait(.1f);
    }

    void OpenList()
    {
        // The label with the current language is a child of the button that opens the list, hence
        // the step to its parent.
        ParentsArea.FindSingle<SetCurrentLanguage>().Transform.Parent!.Require<UiButton>().Click();
        parents.Play.Wait(.1f);
    }
}
