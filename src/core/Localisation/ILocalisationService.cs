namespace Quillmark.Localisation.Services;

/// <summary>Provides the app's texts in the current language.</summary>
public interface ILocalisationService
{
    LocaleDefinition CurrentLocale { get; set; }

    event Action<LocaleDefinition>? LocaleChanged;

    /// <summary>All languages of the app. Texts that are missing in another language fall back to the first one.</summary>
    IReadOnlyCollection<LocaleDefinition> SupportedLocales { get; }

    /// <summary>Returns a text in the current language, or the key itself if the text does not exist.</summary>
    string GetText(string key);
}
