using Quillmark.Localisation.Services;
using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class LocalisationTests
{
    readonly LocalisationService service = TestLanguages.CreateService();
    readonly LogRecorder log = new();

    [Fact]
    public void Text_is_returned_in_the_current_language()
    {
        Assert.Equal("Hello", service.GetText("hello"));

        SwitchToFrench();
        Assert.Equal("Salut", service.GetText("hello"));
        Assert.Empty(log.Warnings);
    }

    [Fact]
    public void Missing_translation_is_replaced_by_the_text_in_the_first_language()
    {
        SwitchToFrench();

        Assert.Equal("Dog", service.GetText("dog"));
        AssertLogged(Log.Level.Warning,
            "[Localisation] LocalisationService::GetValueFrom - Cannot find StringItem value for 'dog' in locale 'French'");
    }

    [Fact]
    public void Missing_text_is_replaced_by_its_key()
    {
        SwitchToFrench();

        Assert.Equal("cat", service.GetText("cat"));
        AssertLogged(Log.Level.Warning,
            "[Localisation] LocalisationService::GetValueFrom - The key 'cat' does not exist in the localisation data set.");
    }

    [Fact]
    public void Empty_text_is_replaced_by_its_key() => Assert.Equal("empty", service.GetText("empty"));

    [Fact]
    public void Console_command_changes_the_language()
    {
        ConsoleView.ExecuteCommand("set_lang", ["FR"]);

        Assert.Equal("French", service.CurrentLocale.LanguageString);
        AssertLogged(Log.Level.Info, "[Localisation] LocalisationService::SetCurrentLocale - Setting Locale to 'French'.");
    }

    [Fact]
    public void Event_is_raised_only_if_the_language_changes()
    {
        int changes = 0;
        service.LocaleChanged += _ => changes++;

        ConsoleView.ExecuteCommand("set_lang", ["FR"]);
        ConsoleView.ExecuteCommand("set_lang", ["FR"]);

        Assert.Equal(1, changes);
        Assert.Single(log.Entries);
    }

    [Fact]
    public void Unknown_language_is_rejected()
    {
        SwitchToFrench();
        int changes = 0;
        service.LocaleChanged += _ => changes++;

        ConsoleView.ExecuteCommand("set_lang", ["en"]);

        Assert.Equal("French", service.CurrentLocale.LanguageString);
        Assert.Equal(0, changes);
        AssertLogged(Log.Level.Error, "[Localisation] 'en' is not a recognised locale.");
    }

    void SwitchToFrench() => service.CurrentLocale = service.SupportedLocales.Last();

    /// <summary>Asserts that exactly one entry was logged at or above the given level, and that it has this level and text.</summary>
    void AssertLogged(Log.Level level, string text) =>
        Assert.Equal(new Log.Line(level, text), Assert.Single(log.Entries, entry => entry.Level >= level));
}
