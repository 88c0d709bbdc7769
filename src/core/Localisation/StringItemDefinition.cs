namespace Quillmark.Localisation;

/// <summary>A text in all its languages.</summary>
public class StringItemDefinition
{
    public string Key = "";

    /// <summary>By the identifier of the locale.</summary>
    public Dictionary<string, string> Translations = [];

    public override string ToString() => Key;
}
