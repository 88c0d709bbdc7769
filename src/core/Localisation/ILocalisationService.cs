namespace Quillmark.Localisation.Services;

/// <summary>Provides the app's localised texts in the current language.</summary>
public interface ILocalisationService
{
    LocaleDefinition CurrentLocale { get; set; }

    event Action<LocaleDefinition>? LocaleChanged;

    /// <summary>All languages of the app. The first one is the fallback for missing translations.</summary>
    IReadOnlyCollection<LocaleDefinition> SupportedLocales { get; }

    /// <summary>Returns the localised text for a key in the current language, or the key itself if there is no such text.</summary>
    string GetText(string key);
}
