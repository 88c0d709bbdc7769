namespace Toybox;

/// <summary>
/// Loads images, texts, videos, prefabs and other assets by path or name, without a file extension. Assets come from the folder beside the
/// program, from bundles, or from code. Names are case-insensitive. Loaded assets are cached until they are released.
/// </summary>
public static class Assets
{
    static readonly Lock indexLock = new();
    static readonly List<Asset> registeredAssets = [];
    static AssetIndex? index;

    /// <summary>
    /// Registers a function that reads assets of a type from files with the given extensions. May be called on a background thread.
    /// </summary>
    public static void AddReader<T>(Func<string, T> read, params IReadOnlyList<string> extensions) where T : class
    {
        lock (indexLock) AssetFiles.AddReader(new(typeof(T), extensions, read));
        Refresh();
    }

    /// <summary>Registers an asset that is created on first use. Overrides a file with the same path.</summary>
    public static void Register<T>(string path, Func<T> create) where T : class
    {
        lock (indexLock)
        {
            registeredAssets.RemoveAll(asset => asset.HasPath(path) && asset.Type == typeof(T));
            registeredAssets.Add(new(path, typeof(T), create));
        }
        Refresh();
    }

    public static bool Has<T>(string name) where T : class => Find(typeof(T), name) is not null;

    /// <summary>
    /// Loads an asset, or returns it from the cache. If it does not exist or cannot be read, logs a warning and returns null.
    /// </summary>
    public static T? Get<T>(string name) where T : class
    {
        try { return (T)Require(typeof(T), name).Get(); }
        catch (Exception error)
        {
            Log.Warning($"[Assets] {name}: {error.Message}");
            return null;
        }
    }

    /// <summary>Loads all assets of a type from a folder and its subfolders, ordered by path.</summary>
    public static List<T> LoadAll<T>(string folder) where T : class
    {
        string prefix = folder.TrimEnd('/') + "/";
        var paths = from assets in Index.ByPath
            where prefix == "/" || assets.Key.StartsWith(prefix, StringComparison.OrdinalIgnoreCase)
            where assets.Any(asset => asset.IsAssignableTo(typeof(T)))
            orderby assets.Key.ToUpperInvariant()
            select assets.Key;
        return [.. paths.Select(Get<T>).OfType<T>()];
    }

    /// <summary>Loads an asset in the background.</summary>
    public static AssetLoad<T> LoadAsync<T>(string name) where T : class => new(name, () => (T)Require(typeof(T), name).Get());

    /// <summary>
    /// Removes an asset of any type from the cache. Code that still uses the asset can keep it. The next request reloads it.
    /// </summary>
    public static void Release(string name)
    {
        foreach (var asset in FindAll(name)) asset.Release();
    }

    /// <summary>Removes unreferenced assets from the cache.</summary>
    public static void ReleaseUnused()
    {
        foreach (var assets in Index.ByPath)
            foreach (var asset in assets) asset.MakeWeak();
    }

    internal static void Reset()
    {
        lock (indexLock)
        {
            AssetFiles.Reset();
            registeredAssets.Clear();
        }
        Refresh();
    }

    /// <summary>Discards the asset index, so that it is rebuilt on next use and includes new files.</summary>
    internal static void Refresh()
    {
        lock (indexLock) index = null;
    }

    static AssetIndex Index
    {
        get
        {
            lock (indexLock) return index ??= new([.. registeredAssets, .. AssetFiles.FindAll()]);
        }
    }

    static Asset Require(Type type, string name) =>
        Find(type, name) ?? throw new FileNotFoundException($"There is no {type.Name} of this name.");

    static Asset? Find(Type type, string name) => FindAll(name).FirstOrDefault(asset => asset.IsAssignableTo(type));

    static IEnumerable<Asset> FindAll(string name)
    {
        var index = Index;
        var exact = index.Find(name);
        return IsKnownExtension(Path.GetExtension(name)) ? exact.Concat(index.Find(Path.ChangeExtension(name, null))) : exact;
    }

    static bool IsKnownExtension(string extension)
    {
        lock (indexLock) return AssetFiles.IsKnownExtension(extension);
    }
}
