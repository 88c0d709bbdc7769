namespace Quillmark.Caches;

/// <summary>The caches that others are stacked on.</summary>
public static class BaseCaches
{
    /// <param name="keyToPath">The file's path in the folder; the key itself if nothing is given.</param>
    public static ICache<byte[], byte[], TKey> FileSystem<TKey>(string basePath, Func<TKey, string>? keyToPath = null) =>
        new FileSystemDataCache<TKey>(basePath, keyToPath ?? KeyTransformations.AsString);

    public static ICache<string, string, string> Preferences(string name) => new PreferencesCache(name);
}
