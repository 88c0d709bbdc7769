namespace Mobbi;

/// <summary>
/// Languages of the app, and its translated texts. Each language has a file such as "Texts/English.json", with translation keys such as
/// "UI/ui_ok". Labels take care of the layout of right-to-left text.
/// </summary>
public static class Languages
{
    /// <summary>Name of the English language.</summary>
    public const string English = "English";

    const string PreferenceKey = "mobbi.language";

    // Fallback language for texts that have no translation.
    static readonly Language english = new(English, "en");

    static readonly Language arabic = new("Arabic", "ar");

    static Language? current;

    static Languages() => World.Ended += () =>
    {
        current = null;
        Changed = null;
    };

    public static IReadOnlyList<Language> All { get; } =
    [
        arabic,
        new("Chinese_S", "zh-CN"),
        new("Czech", "cs"),
        new("Danish", "da"),
        new("Dutch", "nl"),
        english,
        new("Finnish", "fi"),
        new("French", "fr"),
        new("German", "de"),
        new("Greek", "el"),
        new("Hungarian", "hu"),
        new("Indonesian", "id"),
        new("Italian", "it"),
        new("Japanese", "ja"),
        new("Korean", "ko"),
        new("Norwegian", "no"),
        new("Polish", "pl"),
        new("Portuguese_BR", "pt-BR"),
        new("Romanian", "ro"),
        new("Russian", "ru"),
        new("Spanish_EU", "es-ES"),
        new("Spanish_LA", "es-419"),
        new("Swedish", "sv"),
        new("Thai", "th"),
        new("Turkish", "tr"),
        new("Vietnamese", "vi"),
    ];

    /// <summary>Languages into which all on-screen texts have been translated.</summary>
    public static IEnumerable<Language> FullyTranslated => All.Where(static language => IsFullyTranslated(language.Name));

    /// <summary>
    /// Name of the app's current language. Setting it only affects the current session; to remember the language, use
    /// <see cref="SetLanguage"/>.
    /// </summary>
    public static string CurrentName
    {
        get => CurrentLanguage.Name;
        set => SetLanguage(value, GetCode(value), remember: false);
    }

    public static string CurrentCode => CurrentLanguage.Code;

    /// <summary>Name of the language for on-screen texts: the current language or, if its translation is incomplete, English.</summary>
    public static string DisplayedName => IsFullyTranslated(CurrentName) ? CurrentName : English;

    /// <summary>Whether on-screen texts are written from right to left.</summary>
    public static bool IsRightToLeft => DisplayedName == arabic.Name;

    /// <summary>Raised when the language of the app has changed, so that displayed texts can be updated.</summary>
    public static event Action? Changed;

    static Language CurrentLanguage => current ?? RestoreLanguage();

    /// <summary>Returns the language tag for a language name, or an empty string if the name is unknown.</summary>
    public static string GetCode(string name) => FindLanguage(name)?.Code ?? "";

    /// <summary>Returns the language name for a language tag, or an empty string if the tag is unknown.</summary>
    public static string GetName(string code)
    {
        foreach (var language in All)
            if (language.Code == code) return language.Name;
        return "";
    }

    /// <summary>Changes the current language of the app.</summary>
    /// <param name="remember">Whether to save the language for future sessions.</param>
    /// <param name="force">Whether to raise <see cref="Changed"/> even if the language is already the current one.</param>
    public static void SetLanguage(string name, string code, bool remember = true, bool force = false)
    {
        if (FindLanguage(name) is null)
        {
            Log.Warning($"[Languages] The app does not speak \"{name}\".");
            return;
        }
        if (remember) Preferences.Set(PreferenceKey, name);
        var next = new Language(name, code);
        if (next == CurrentLanguage && !force) return;
        UseLanguage(next);
        Changed?.Invoke();
    }

    /// <summary>
    /// Returns the text for a translation key in the current language, or else in English. Returns an empty string if the key is unknown.
    /// </summary>
    public static string Translate(string term) =>
        Translate(term, CurrentName) is { Length: > 0 } text ? text : Translate(term, English);

    /// <summary>Returns the text for a translation key in the given language, or an empty string if there is none.</summary>
    public static string Translate(string term, string language) => Translations.Find(term, language);

    // Restores the language that the user chose in a previous session.
    static Language RestoreLanguage()
    {
        var language = FindLanguage(Preferences.GetString(PreferenceKey)) ?? english;
        UseLanguage(language);
        return language;
    }

    static void UseLanguage(Language language)
    {
        current = language;
        Ui.Language = language.Code;
    }

    static bool IsFullyTranslated(string name) => name == English || Terms.OnScreen.All(term => Translate(term, name) != "");

    static Language? FindLanguage(string name)
    {
        foreach (var language in All)
            if (language.Name == name) return language;
        return null;
    }
}
