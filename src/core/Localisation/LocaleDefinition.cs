namespace Quillmark.Localisation;

/// <summary>Language that the app is translated into.</summary>
public class LocaleDefinition
{
    /// <summary>Identifier of the language in the translation table, such as "EN".</summary>
    public string UniqueIdentifier = "";

    public SystemLanguage SystemLanguage;

    /// <summary>Display name of the language, such as "English".</summary>
    public string LanguageString = "";

    /// <summary>Names of the cultures that use this language, such as "en-US" and "en-GB".</summary>
    public string[] Locales = [];

    public static LocaleDefinition Default => new()
    {
        UniqueIdentifier = "EN", SystemLanguage = SystemLanguage.English, LanguageString = "English", Locales = ["en-US", "en-GB", "en-IE"],
    };

    public override string ToString() => LanguageString;
}
