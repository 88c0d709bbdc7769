namespace Quillmark.Vantaro;

/// <summary>Maps the platform's language codes to the app's language codes.</summary>
public class VantaroLanguageLookup : ISharedOnCopy
{
    public string fallbackLanguageCode = "en";

    public List<LanguagePair> languageMappings = [];

    /// <summary>
    /// Default mapping from the platform's language codes to those of the app. Includes variants of Norwegian, Portuguese, Chinese and
    /// Spanish.
    /// </summary>
    public static VantaroLanguageLookup Default { get; } = new()
    {
        languageMappings =
        [
            .. Mobbi.Languages.All.Select(static language => new LanguagePair(language.Code, language.Code)),
            new("nb", "no"), new("nn", "no"), new("pt", "pt-BR"), new("zh", "zh-CN"), new("es", "es-ES"),
        ],
    };

    /// <summary>
    /// Returns the app's language code for a case-insensitive language code of the platform, or the fallback language code if it is
    /// unknown.
    /// </summary>
    public string GetVyxCodeFromVantaroCode(string vantaroCode)
    {
        foreach (var pair in languageMappings)
            if (pair.vantaroLanguageCode.Equals(vantaroCode, StringComparison.OrdinalIgnoreCase)) return pair.vyxLanguageCode;
        return fallbackLanguageCode;
    }

    /// <summary>Language code of the platform, with the corresponding language code of the app.</summary>
    public readonly record struct LanguagePair(string vantaroLanguageCode, string vyxLanguageCode);
}
