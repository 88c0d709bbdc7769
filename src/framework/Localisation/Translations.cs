using System.Text.Json;

namespace Mobbi;

/// <summary>Loads translated texts. The file for each language is read when first needed.</summary>
static class Translations
{
    static readonly Dictionary<string, Dictionary<string, string>> textsByLanguage = [];

    static Translations() => World.Ended += textsByLanguage.Clear;

    /// <summary>Returns the text for a translation key in the given language, or an empty string if there is none.</summary>
    public static string Find(string term, string language)
    {
        if (!textsByLanguage.TryGetValue(language, out var texts))
        {
            texts = Read(language);
            textsByLanguage[language] = texts;
        }
        return texts.GetValueOrDefault(term, "");
    }

    static Dictionary<string, string> Read(string language)
    {
        string path = "Texts/" + language;
        if (!Assets.Has<string>(path)) return [];
        try
        {
            using var document = JsonDocument.Parse(Assets.Get<string>(path) ?? "{}");
            return document.RootElement.EnumerateObject()
                .ToDictionary(static entry => entry.Name, static entry => entry.Value.GetString() ?? "");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            Log.Error($"[Languages] {path} is damaged: {error.Message}");
            return [];
        }
    }
}
