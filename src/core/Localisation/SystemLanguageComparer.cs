namespace Quillmark.Localisation.Serialization;

/// <summary>Equality comparer for dictionaries with <see cref="SystemLanguage"/> keys, which avoids boxing.</summary>
public sealed class SystemLanguageComparer : IEqualityComparer<SystemLanguage>
{
    public static readonly SystemLanguageComparer Instance = new();

    public bool Equals(SystemLanguage x, SystemLanguage y) => x == y;

    public int GetHashCode(SystemLanguage language) => (int)language;
}
