namespace Toybox;

/// <summary>
/// Pictures, sounds, texts and templates, asked for by path or name, without an ending: they come from the folder beside the program,
/// from bundles, or from code. Letter case does not matter. What has been loaded is kept until it is released.
/// </summary>
public static class Assets
{
    static readonly Lock gate = new();
    static readonly AssetReader[] ownReaders =
    [
        new(typeof(string), [".txt", ".json", ".xml", ".csv"], File.ReadAllText), new(typeof(byte[]), [], File.ReadAllBytes),
        new(typeof(Texture), [".png", ".jpg", ".webp"], static path => Texture.Of(File.ReadAllBytes(path))),
    ];
    static readonly List<AssetReader> readers = [.. ownReaders];
    static readonly List<Asset> made = [];
    static readonly Dictionary<(string Place, Type Type), Asset> read = [];
    static ILookup<string, Asset>? byPath, byName;

    /// <summary>Teaches how files with some endings become assets of a type. They may be read away from the main thread.</summary>
    public static void AddReader<T>(Func<string, T> read, params IReadOnlyList<string> endings) where T : class
    {
        lock (gate) readers.Add(new(typeof(T), endings, read));
        Refresh();
    }

    /// <summary>An asset that is made by code when it is first asked for. It goes before files of the same path.</summary>
    public static void Add<T>(string path, Func<T> make) where T : class
    {
        lock (gate)
        {
            made.RemoveAll(asset => asset.Is(path) && asset.Type == typeof(T));
            made.Add(new(path, typeof(T), make));
        }
        Refresh();
    }

    public static bool Has<T>(string name) where T : class => Find(typeof(T), name) is not null;

    /// <summary>None, and a warning, if there is no such thing or it cannot be read.</summary>
    public static T? Get<T>(string name) where T : class
    {
        try { return (T)Require(typeof(T), name).Get(); }
        catch (Exception error)
        {
            Log.Warning($"[Assets] {name}: {error.Message}");
            return null;
        }
    }

    /// <summary>All of a folder and the folders in it, ordered by path.</summary>
    public static List<T> All<T>(string folder) where T : class
    {
        string start = folder.TrimEnd('/') + "/";
        var paths =
            from same in Look().ByPath
            where start == "/" || same.Key.StartsWith(start, StringComparison.OrdinalIgnoreCase)
            where same.Any(asset => asset.Suits(typeof(T)))
            orderby same.Key.ToUpperInvariant()
            select same.Key;
        return [.. paths.Select(Get<T>).OfType<T>()];
    }

    /// <summary>Loads beside the play.</summary>
    public static AssetLoad<T> Load<T>(string name) where T : class => new(name, () => (T)Require(typeof(T), name).Get());

    /// <summary>Lets go of an asset, whatever its type. Who still uses it keeps it; who asks again gets it anew.</summary>
    public static void Release(string name)
    {
        foreach (var asset in Same(name)) asset.Release();
    }

    /// <summary>Lets go of everything that nobody uses any more.</summary>
    public static void ReleaseUnused()
    {
        foreach (var same in Look().ByPath)
            foreach (var asset in same) asset.Loosen();
    }

    internal static void Forget()
    {
        lock (gate)
        {
            readers.RemoveAll(static reader => !ownReaders.Contains(reader));
            made.Clear();
            read.Clear();
        }
        Refresh();
    }

    /// <summary>There may be other files now.</summary>
    internal static void Refresh()
    {
        lock (gate) (byPath, byName) = (null, null);
    }

    static Asset Require(Type type, string name) =>
        Find(type, name) ?? throw new FileNotFoundException($"There is no {type.Name} of this name.");

    static Asset? Find(Type type, string name) => Same(name).FirstOrDefault(asset => asset.Suits(type));

    static IEnumerable<Asset> Same(string name)
    {
        var (byPath, byName) = Look();
        var exact = byPath[name].Concat(byName[name]);
        if (!IsEnding(Path.GetExtension(name))) return exact;
        string bare = Path.ChangeExtension(name, null);
        return exact.Concat(byPath[bare]).Concat(byName[bare]);
    }

    static bool IsEnding(string ending)
    {
        lock (gate) return readers.Any(reader => reader.Endings.Contains(ending, StringComparer.OrdinalIgnoreCase));
    }

    static (ILookup<string, Asset> ByPath, ILookup<string, Asset> ByName) Look()
    {
        lock (gate)
        {
            if (byPath is null || byName is null)
            {
                Asset[] all = [.. made, .. Packaged().Concat(Fetched()).SelectMany(file => OfFile(file.Name, file.Place))];
                byPath = all.ToLookup(asset => asset.Path, StringComparer.OrdinalIgnoreCase);
                byName = all.ToLookup(asset => Path.GetFileName(asset.Path), StringComparer.OrdinalIgnoreCase);
            }
            return (byPath, byName);
        }
    }

    static IEnumerable<(string Name, string Place)> Packaged() =>
        !Directory.Exists(Files.Packaged) ? [] : Directory.EnumerateFiles(Files.Packaged, "*", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal).Select(file => (Path.GetRelativePath(Files.Packaged, file).Replace('\\', '/'), file));

    static IEnumerable<(string Name, string Place)> Fetched() =>
        Bundles.AllFiles.Where(file => file.Exists).Select(file => (file.Name, file.LocalPath));

    static IEnumerable<Asset> OfFile(string name, string place)
    {
        foreach (var reader in readers)
        {
            if (!reader.Reads(name)) continue;
            // What has been loaded stays loaded when other files come or go.
            if (!read.TryGetValue((place, reader.Type), out var asset))
                read[(place, reader.Type)] = asset = new(Path.ChangeExtension(name, null), reader.Type, () => reader.Read(place));
            yield return asset;
        }
    }
}
