using System.Text.Json;

namespace Mobbi;

/// <summary>
/// What the app speaks, and the one place where its texts are looked up. They stand in "Texts/English.json" and beside it, a file a
/// language, each under a term such as "UI/ui_ok". Labels put right-to-left texts in order by themselves.
/// </summary>
public static class Languages
{
    const string ChosenKey = "mobbi.language";

    // Texts that another language lacks are taken from it.
    static readonly Language english = new("English", "en");

    static readonly Dictionary<string, Dictionary<string, string>> texts = [];
    static Language? current;

    static Languages() => World.Ended += () =>
    {
        texts.Clear();
        current = null;
        Changed = null;
    };

    public static IReadOnlyList<Language> All { get; } =
    [
        new("Arabic", "ar"), new("Chinese_S", "zh-CN"), new("Czech", "cs"), new("Danish", "da"), new("Dutch", "nl"), english,
        new("Finnish", "fi"), new("French", "fr"), new("German", "de"), new("Greek", "el"), new("Hungarian", "hu"), new("Indonesian", "id"),
        new("Italian", "it"), new("Japanese", "ja"), new("Korean", "ko"), new("Norwegian", "no"), new("Polish", "pl"),
        new("Portuguese_BR", "pt-BR"), new("Romanian", "ro"), new("Russian", "ru"), new("Spanish_EU", "es-ES"), new("Spanish_LA", "es-419"),
        new("Swedish", "sv"), new("Thai", "th"), new("Turkish", "tr"), new("Vietnamese", "vi"),
    ];

    /// <summary>Those that have a text for all that parents read on the screen, so that nobody finds half a translation.</summary>
    public static IEnumerable<Language> Complete => All.Where(static language => IsComplete(language.Name));

    /// <summary>The name of the language that is spoken now. Setting it lasts until the app is closed; see <see cref="Speak"/>.</summary>
    public static string Current
    {
        get => CurrentLanguage.Name;
        set => Speak(value, CodeOf(value), remember: false);
    }

    public static string CurrentCode => CurrentLanguage.Code;

    /// <summary>The name of the language that parents read: English as long as the spoken one is not complete.</summary>
    public static string DisplayLanguage => IsComplete(Current) ? Current : english.Name;

    /// <summary>What parents read begins at the right.</summary>
    public static bool IsRightToLeft => DisplayLanguage == "Arabic";

    /// <summary>Another language is spoken: texts that are on the screen should be looked up again.</summary>
    public static event Action? Changed;

    static Language CurrentLanguage
    {
        get => current ?? (CurrentLanguage = Find(Preferences.GetString(ChosenKey)) ?? english);
        set
        {
            current = value;
            Ui.Language = value.Code;
        }
    }

    /// <summary>Empty for an unknown name.</summary>
    public static string CodeOf(string name) => Find(name)?.Code ?? "";

    /// <summary>The name of the language with exactly that code, or an empty text.</summary>
    public static string NameOf(string code) => All.FirstOrDefault(language => language.Code == code).Name ?? "";

    /// <param name="remember">Also after the next start.</param>
    /// <param name="force">Tells everybody even if it is spoken already.</param>
    public static void Speak(string name, string code, bool remember = true, bool force = false)
    {
        if (Find(name) is null)
        {
            Log.Warning($"[Languages] The app does not speak \"{name}\".");
            return;
        }
        if (remember) Preferences.Set(ChosenKey, name);
        var next = new Language(name, code);
        if (next == CurrentLanguage && !force) return;
        CurrentLanguage = next;
        Changed?.Invoke();
    }

    /// <summary>The text of a term, in English where the current language lacks it; empty if there is none at all.</summary>
    public static string Translate(string term) => Translate(term, Current) is { Length: > 0 } text ? text : Translate(term, english.Name);

    /// <summary>The text of a term in just that language, or an empty one.</summary>
    public static string Translate(string term, string language)
    {
        if (!texts.TryGetValue(language, out var known)) texts[language] = known = Read(language);
        return known.GetValueOrDefault(term, "");
    }

    static bool IsComplete(string name) => name == english.Name || Terms.OnScreen.All(term => Translate(term, name) != "");

    static Language? Find(string name)
    {
        foreach (var language in All)
            if (language.Name == name) return language;
        return null;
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
