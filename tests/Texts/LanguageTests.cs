using Mobbi;

namespace Toybox.Texts.Tests;

/// <summary>
/// Tests of the texts and screens for parents in every language. <c>./test Texts --only French</c> tests a single language, and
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
        var termsByText = Terms.OnScreen.ToLookup(term => Languages.Translate(term, language));
        var faults = new SortedDictionary<string, string>(StringComparer.Ordinal);
        CheckWording();

        using var sheets = EnvironmentVariable("TOYBOX_PICTURES") is { } folder ? new ContactSheets(Path.Combine(folder, language)) : null;
        new Screens(CheckScreen).Visit();
        Assert.True(faults.Count == 0, string.Join('\n', faults.Values));

        void CheckWording()
        {
            foreach (string term in Terms.OnScreen)
            {
                string? fault = Wording.FindFault(Languages.Translate(term, language), Languages.Translate(term, "English"));
                if (fault is not null) AddFault(term, fault);
            }
        }

        void CheckScreen(string name, bool isTypical)
        {
            foreach (var label in Scenes.FindAll<UiLabel>())
            {
                if (TermOf(label) is { } term && TextFit.FindFault(label) is { } fault) AddFault(term, $"{fault} (screen \"{name}\")");
            }
            if (isTypical) sheets?.AddScreenshot(name);
        }

        string? TermOf(UiLabel label)
        {
            if (label.Text == "") return null;
            return label.Object.Get<LocalisedLabel>()?.term ?? termsByText[label.Text].FirstOrDefault();
        }

        void AddFault(string term, string fault) =>
            faults.TryAdd(term, $"{language} {term}: {fault}: \"{Languages.Translate(term, language)}\"");
    }

    // The app offers only languages in which every term is translated.
    [Fact]
    public void Every_language_is_complete() =>
        Assert.Equal(Languages.All.Select(static language => language.Name), Languages.Complete.Select(static language => language.Name));

    static string? EnvironmentVariable(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
}
