using Mobbi;

namespace Toybox.Texts.Tests;

/// <summary>
/// Reads each language that has texts as a parent would. With <c>./test Texts --only French</c> it is just that one, and with
/// <c>--pictures</c> all screens are drawn on a few sheets.
/// </summary>
public sealed class LanguageTests : IDisposable
{
    static readonly string[] only = EnvironmentVariable("TOYBOX_ONLY")?.Split(' ') ?? [];

    public LanguageTests()
    {
        Game.SceneRegistration.Register();
        MobbiGameLoader.RegisterServices();
        World.Start();
    }

    public static IEnumerable<TheoryDataRow<string>> Written =>
        from language in Languages.All
        where only.Length == 0 || only.Contains(language.Name)
        where File.Exists(Path.Combine(AppContext.BaseDirectory, "assets", "Texts", language.Name + ".json"))
        select new TheoryDataRow<string>(language.Name);

    public void Dispose() => World.End();

    [Theory]
    [MemberData(nameof(Written))]
    public void Parents_can_read_it(string language)
    {
        Languages.Speak(language, Languages.CodeOf(language));
        var terms = Terms.OnScreen.ToLookup(term => Languages.Translate(term, language));
        var faults = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (string term in Terms.OnScreen)
            if (Wording.Complain(Languages.Translate(term, language), Languages.Translate(term, "English")) is { } wrong) Note(term, wrong);

        using var sheets = EnvironmentVariable("TOYBOX_PICTURES") is { } folder ? new ContactSheets(Path.Combine(folder, language)) : null;
        new Screens((name, isTypical) =>
        {
            foreach (var label in Scenes.FindAll<UiLabel>())
                if (TermOn(label) is { } term && TextFit.Complain(label) is { } wrong) Note(term, $"{wrong} (screen \"{name}\")");
            if (isTypical) sheets?.Add(name);
        }).Visit();
        Assert.True(faults.Count == 0, string.Join('\n', faults.Values));

        string? TermOn(UiLabel label) =>
            label.Text == "" ? null : label.Object.Get<LocalisedLabel>()?.term ?? terms[label.Text].FirstOrDefault();

        void Note(string term, string wrong) =>
            faults.TryAdd(term, $"{language} {term}: {wrong}: \"{Languages.Translate(term, language)}\"");
    }

    // One without a file, or with a term missing, would be left out of the parents' list without a word.
    [Fact]
    public void Every_language_is_offered() =>
        Assert.Equal(Languages.All.Select(static language => language.Name), Languages.Complete.Select(static language => language.Name));

    static string? EnvironmentVariable(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
}
