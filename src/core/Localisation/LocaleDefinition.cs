namespace Quillmark.Localisation;

/// <summary>A language that the app has texts in.</summary>
public class LocaleDefinition
{
    /// <summary>Finds its texts among the translations: "EN".</summary>
    public string UniqueIdentifier = "";

    public SystemLanguage SystemLanguage;

    /// <summary>What people call it: "English".</summary>
    public string LanguageString = "";

    /// <summary>The cultures that it serves: "en-US", "en-GB".</summary>
    public string[] Locales = [];

    public static LocaleDefinition Default => new()
    {
        UniqueIdentifier = "EN", SystemLanguage = SystemLanguage.English, LanguageString = "English", Locales = ["en-US", "en-GB", "en-IE"],
    };

    public override string ToString() => LanguageString;
}
