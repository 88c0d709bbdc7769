using Quillmark.Core;
using Quillmark.Localisation.Serialization;
using Quillmark.Utils;

namespace Quillmark.Localisation.Services;

/// <summary>
/// Loads the list of languages and the translation table that are packaged with the app. The first language in the list is the default.
/// </summary>
public class LocalisationService : Singleton<LocalisationService>, ILocalisationService
{
    public const string SupportedLocalesPath = "Data/Localisation/Locales";
    public const string StringItemsPath = "Data/Localisation/Strings";
    public const string LocalePrefKey = "LocalePrefKey";
    public const string LocalisationLogChannel = "Localisation";

    List<LocaleDefinition> locales = [];
    Dictionary<string, StringItemDefinition> textStrings = [];
    LocaleDefinition? currentLocale;

    public virtual event Action<LocaleDefinition>? LocaleChanged;

    public virtual LocaleDefinition CurrentLocale
    {
        get => currentLocale!;
        set
        {
            if (currentLocale == value) return;
            currentLocale = value;
            LocaleChanged?.Invoke(value);
            WriteLog(Log.Level.Info, $"LocalisationService::SetCurrentLocale - Setting Locale to '{value}'.");
        }
    }

    public virtual IReadOnlyCollection<LocaleDefinition> SupportedLocales => locales;

    /// <summary>All localised texts by key.</summary>
    internal IReadOnlyDictionary<string, StringItemDefinition> TextStrings => textStrings;

    public virtual string GetText(string key) => GetValueFrom(key, textStrings);

    protected override void OnInitialize()
    {
        ReadLocales();
        ReadTextStrings();
        currentLocale ??= locales[0];
        new LocalisationCommands(this).Register();
        base.OnInitialize();
    }

    void ReadLocales()
    {
        locales = Load(SupportedLocalesPath, LocaleDeserializer.Deserialize, "LocalisationManager::ReadLocales", "Data/Locales");
        if (locales.Count == 0) locales.Add(LocaleDefinition.Default);
    }

    void ReadTextStrings() => textStrings = ReadStringsFrom(StringItemsPath);

    static Dictionary<string, StringItemDefinition> ReadStringsFrom(string path) =>
        Load(path, StringItemDeserializer.Deserialize, "LocalisationService::ReadStringsFrom", path);

    /// <summary>Loads an XML document packaged with the app. Returns an empty collection if it is missing or invalid.</summary>
    /// <param name="caller">Name of the calling method for log messages.</param>
    /// <param name="loggedPath">Document path for log messages.</param>
    static T Load<T>(string path, Func<MemoryStream, T> read, string caller, string loggedPath) where T : class, new()
    {
        try
        {
            using var document = XmlExtensions.Open(path);
            return document is null ? new() : read(document);
        }
        catch (Exception error)
        {
            WriteLog(Log.Level.Error, $"{caller} - An exception of type '{error.GetType().Name}' occurred loading '{loggedPath}'");
            Log.Exception(error);
            return new();
        }
    }

    string GetValueFrom(string key, Dictionary<string, StringItemDefinition> dataSet)
    {
        if (!dataSet.TryGetValue(key, out var item))
        {
            WriteLog(Log.Level.Warning,
                $"LocalisationService::GetValueFrom - The key '{key}' does not exist in the localisation data set.");
            return key;
        }
        string? text = FindText(CurrentLocale);
        if (!string.IsNullOrEmpty(text)) return text;
        WriteLog(Log.Level.Warning,
            $"LocalisationService::GetValueFrom - Cannot find StringItem value for '{key}' in locale '{CurrentLocale}'");
        string? fallback = FindText(locales[0]);
        return string.IsNullOrEmpty(fallback) ? key : fallback;

        string? FindText(LocaleDefinition locale) => item.Translations.GetValueOrDefault(locale.UniqueIdentifier);
    }

    internal void OutputLocales()
    {
        object[] lines = ["LocalisationService::Supported Locales", .. locales];
        WriteLog(Log.Level.Info, string.Join(Environment.NewLine, lines));
    }

    internal static void WriteLog(Log.Level level, string text) => Log.Write(new(level, $"[{LocalisationLogChannel}] {text}"));
}
