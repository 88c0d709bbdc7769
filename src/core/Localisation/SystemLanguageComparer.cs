namespace Quillmark.Localisation.Serialization;

/// <summary>For tables that are looked up by language.</summary>
public sealed class SystemLanguageComparer : IEqualityComparer<SystemLanguage>
{
    public static readonly SystemLanguageComparer Instance = new();

    public bool Equals(SystemLanguage x, SystemLanguage y) => x == y;

    public int GetHashCode(SystemLanguage language) => (int)language;
}
