namespace Quillmark.Vantaro;

/// <summary>Which of our languages answers to each of the platform's.</summary>
public class VantaroLanguageLookup : IShared
{
    public string fallbackLanguageCode = "en";

    public List<LanguagePair> languageMappings = [];

    /// <summary>Norwegian has several names; Spanish is spoken in two ways.</summary>
    public static VantaroLanguageLookup OfThisEdition { get; } = new()
    {
        languageMappings =
        [
            .. Mobbi.Languages.All.Select(static language => new LanguagePair(language.Code, language.Code)),
            new("nb", "no"), new("nn", "no"), new("pt", "pt-BR"), new("zh", "zh-CN"), new("es", "es-ES"),
        ],
    };

    public string GetVyxCodeFromVantaroCode(string vantaroCode)
    {
        foreach (var pair in languageMappings)
            if (pair.vantaroLanguageCode.Equals(vantaroCode, StringComparison.OrdinalIgnoreCase)) return pair.vyxLanguageCode;
        return fallbackLanguageCode;
    }

    public readonly record struct LanguagePair(string vantaroLanguageCode, string vyxLanguageCode);
}
