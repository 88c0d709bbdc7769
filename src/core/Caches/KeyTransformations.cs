namespace Quillmark.Caches;

/// <summary>Ways to make a key into the name of a file or a resource.</summary>
public static class KeyTransformations
{
    public static string AsString<TKey>(TKey key) => key?.ToString() ?? "";
}
