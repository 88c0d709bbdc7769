namespace Quillmark.Localisation.Services;

/// <summary>Provides the app's texts in the current language.</summary>
public interface ILocalisationService
{
    LocaleDefinition CurrentLocale { get; set; }

    event Action<LocaleDefinition>? LocaleChanged;

    /// <summary>All languages of the app. The first one is the fallback for texts that another language lacks.</summary>
    IReadOnlyCollection<LocaleDefinition> SupportedLocales { get; }

    /// <summary>Returns a text in the current language, or the key itself if there is no text.</summary>
    string GetText(string key);
}
