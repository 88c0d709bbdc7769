namespace Quillmark.Localisation;

/// <summary>Localised text with its translations.</summary>
public class StringItemDefinition
{
    public string Key = "";

    /// <summary>Translations of the text by language identifier, such as "EN".</summary>
    public Dictionary<string, string> Translations = [];

    public override string ToString() => Key;
}
