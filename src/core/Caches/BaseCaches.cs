namespace Quillmark.Caches;

/// <summary>Factory methods for basic caches. Use <see cref="CacheExtensions"/> to add layers to them.</summary>
public static class BaseCaches
{
    /// <summary>Creates a cache that stores each entry as a file in one folder.</summary>
    /// <param name="keyToPath">Converts a key to a file path within the folder. By default, the key as text.</param>
    public static ICache<byte[], byte[], TKey> FileSystem<TKey>(string basePath, Func<TKey, string>? keyToPath = null) =>
        new FileSystemDataCache<TKey>(basePath, keyToPath ?? KeyTransformations.AsString);

    /// <summary>Creates a cache that stores its entries in the app's preferences.</summary>
    /// <param name="name">Prefix of the preference keys.</param>
    public static ICache<string, string, string> Preferences(string name) => new PreferencesCache(name);
}
