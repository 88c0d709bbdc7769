namespace Quillmark.Caches;

/// <summary>Functions that convert cache keys to file or asset names.</summary>
public static class KeyTransformations
{
    public static string AsString<TKey>(TKey key) => key?.ToString() ?? "";
}
