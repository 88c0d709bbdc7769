namespace Quillmark.Localisation.Services;

/// <summary>Texts in the language that is spoken now.</summary>
public interface ILocalisationService
{
    LocaleDefinition CurrentLocale { get; set; }

    event Action<LocaleDefinition>? LocaleChanged;

    /// <summary>The first one also helps out where another lacks a text.</summary>
    IReadOnlyCollection<LocaleDefinition> SupportedLocales { get; }

    /// <summary>The key itself if there is no text.</summary>
    string GetText(string key);
}
