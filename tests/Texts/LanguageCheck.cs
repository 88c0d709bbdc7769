using Mobbi;

namespace Toybox.Texts.Tests;

/// <summary>Collects the faults of a translation: wrong wording, and texts that do not fit on the screen.</summary>
sealed class LanguageCheck
{
    readonly string language;
    readonly ILookup<string, string> termsByText;
    readonly SortedDictionary<string, string> faultsByTerm = new(StringComparer.Ordinal);

    public LanguageCheck(string language)
    {
        this.language = language;
        termsByText = Terms.OnScreen.ToLookup(term => Languages.Translate(term, language));
    }

    /// <summary>Descriptions of the faults, at most one for each term.</summary>
    public IReadOnlyCollection<string> Faults => faultsByTerm.Values;

    public void CheckWording()
    {
        foreach (string term in Terms.OnScreen)
        {
            string? fault = Wording.FindFault(Languages.Translate(term, language), Languages.Translate(term, "English"));
            if (fault is not null) AddFault(term, fault);
        }
    }

    /// <summary>Checks whether all texts that are visible now fit into their labels.</summary>
    /// <param name="name">Name of the screen, for the description of a fault.</param>
    public void CheckScreen(string name)
    {
        foreach (var label in Scenes.FindAll<UiLabel>())
        {
            if (FindTerm(label) is { } term && TextFit.FindFault(label) is { } fault) AddFault(term, $"{fault} (screen \"{name}\")");
        }
    }

    // Returns the translation key of a label's text, or null if the text is not translated.
    string? FindTerm(UiLabel label)
    {
        if (label.Text == "") return null;
        return label.Object.Get<LocalisedLabel>()?.term ?? termsByText[label.Text].FirstOrDefault();
    }

    void AddFault(string term, string fault) =>
        faultsByTerm.TryAdd(term, $"{language} {term}: {fault}: \"{Languages.Translate(term, language)}\"");
}
