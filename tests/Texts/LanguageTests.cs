using Mobbi;

namespace Toybox.Texts.Tests;

/// <summary>
/// Tests for the texts and screens for parents in every language. <c>./test Texts --only French</c> tests a single language, and
/// <c>--pictures</c> saves screenshots of all screens.
/// </summary>
public sealed class LanguageTests : IDisposable
{
    static readonly string[] selectedLanguages = EnvironmentVariable("TOYBOX_ONLY")?.Split(' ') ?? [];

    public LanguageTests()
    {
        Game.SceneRegistration.Register();
        MobbiGameLoader.RegisterServices();
        World.Start();
    }

    public static IEnumerable<TheoryDataRow<string>> AvailableLanguages =>
        from language in Languages.All
        where selectedLanguages.Length == 0 || selectedLanguages.Contains(language.Name)
        where File.Exists(Path.Combine(AppContext.BaseDirectory, "assets", "Texts", language.Name + ".json"))
        select new TheoryDataRow<string>(language.Name);

    public void Dispose() => World.End();

    [Theory]
    [MemberData(nameof(AvailableLanguages))]
    public void Texts_are_complete_and_fit_on_the_screen(string language)
    {
        Languages.SetLanguage(language, Languages.GetCode(language));
        var check = new LanguageCheck(language);
        check.CheckWording();

        using var sheets = EnvironmentVariable("TOYBOX_PICTURES") is { } folder ? new ContactSheets(Path.Combine(folder, language)) : null;
        new Screens((name, isTypical) =>
        {
            check.CheckScreen(name);
            if (isTypical) sheets?.AddScreenshot(name);
        }).Visit();
        Assert.True(check.Faults.Count == 0, string.Join('\n', check.Faults));
    }

    // The app offers only languages in which every term is translated.
    [Fact]
    public void Every_language_is_complete() =>
        Assert.Equal(Languages.All.Select(static language => language.Name),
            Languages.FullyTranslated.Select(static language => language.Name));

    static string? EnvironmentVariable(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
}
