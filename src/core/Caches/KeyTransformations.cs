namespace Quillmark.Caches;

/// <summary>Functions that convert a cache key to a file or resource name.</summary>
public static class KeyTransformations
{
    public static string AsString<TKey>(TKey key) => key?.ToString() ?? "";
}
