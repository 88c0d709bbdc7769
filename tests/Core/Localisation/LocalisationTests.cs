using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class LocalisationTests
{
    [Fact]
    public void Missing_text_is_taken_from_the_first_language_or_replaced_by_its_key()
    {
        var service = TestLanguages.CreateService();
        Assert.Equal("Hello", service.GetText("hello"));
        Assert.Equal("empty", service.GetText("empty"));

        service.CurrentLocale = service.SupportedLocales.Last();
        var log = new LogRecorder();
        Assert.Equal("Salut", service.GetText("hello"));
        Assert.Equal("Dog", service.GetText("dog"));
        Assert.Equal("cat", service.GetText("cat"));

        Log.Line[] expectedEntries =
        [
            new(Log.Level.Warning,
                "[Localisation] LocalisationService::GetValueFrom - Cannot find StringItem value for 'dog' in locale 'French'"),
            new(Log.Level.Warning,
                "[Localisation] LocalisationService::GetValueFrom - The key 'cat' does not exist in the localisation data set."),
        ];
        Assert.Equal(expectedEntries, log.Entries);
    }

    [Fact]
    public void Console_command_changes_the_language()
    {
        var service = TestLanguages.CreateService();
        int changes = 0;
        service.LocaleChanged += _ => changes++;
        var log = new LogRecorder();

        ConsoleView.ExecuteCommand("set_lang", ["FR"]);
        ConsoleView.ExecuteCommand("set_lang", ["FR"]);
        ConsoleView.ExecuteCommand("set_lang", ["en"]);

        Assert.Equal("French", service.CurrentLocale.LanguageString);
        Assert.Equal(1, changes);

        Log.Line[] expectedEntries =
        [
            new(Log.Level.Info, "[Localisation] LocalisationService::SetCurrentLocale - Setting Locale to 'French'."),
            new(Log.Level.Error, "[Localisation] 'en' is not a recognised locale."),
        ];
        Assert.Equal(expectedEntries, log.Entries);
    }
}
