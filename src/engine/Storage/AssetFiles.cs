namespace Toybox;

/// <summary>
/// Finds assets among the packaged and downloaded files of the app. Not thread-safe: <see cref="Assets"/> synchronises access.
/// </summary>
static class AssetFiles
{
    static readonly AssetReader[] ownReaders =
    [
        new(typeof(string), [".txt", ".json", ".xml", ".csv"], File.ReadAllText),
        new(typeof(byte[]), [], File.ReadAllBytes),
        new(typeof(Texture), [".png", ".jpg", ".webp"], static path => Texture.FromEncodedData(File.ReadAllBytes(path))),
    ];
    static readonly List<AssetReader> readers = [.. ownReaders];
    static readonly Dictionary<(string FilePath, Type Type), Asset> knownAssets = [];

    public static void AddReader(AssetReader reader) => readers.Add(reader);

    public static bool IsKnownExtension(string extension) =>
        readers.Any(reader => reader.Extensions.Contains(extension, StringComparer.OrdinalIgnoreCase));

    /// <summary>Returns all readable assets. Those that are already loaded remain cached.</summary>
    public static IEnumerable<Asset> FindAll() =>
        FindPackagedFiles().Concat(FindDownloadedFiles()).SelectMany(file => GetAssets(file.Name, file.FilePath));

    public static void Reset()
    {
        readers.RemoveAll(static reader => !ownReaders.Contains(reader));
        knownAssets.Clear();
    }

    static IEnumerable<(string Name, string FilePath)> FindPackagedFiles()
    {
        string folder = Files.PackagedFolder;
        if (!Directory.Exists(folder)) return [];
        return Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal)
            .Select(file => (Path.GetRelativePath(folder, file).Replace('\\', '/'), file));
    }

    static IEnumerable<(string Name, string FilePath)> FindDownloadedFiles() =>
        Bundles.AllFiles.Where(file => file.Exists).Select(file => (file.Name, file.LocalPath));

    // Returns an asset for each type as which the file can be read.
    static IEnumerable<Asset> GetAssets(string name, string filePath)
    {
        foreach (var reader in readers)
        {
            if (!reader.CanRead(name)) continue;
            var key = (filePath, reader.Type);
            if (!knownAssets.TryGetValue(key, out var asset))
            {
                asset = new(Path.ChangeExtension(name, null), reader.Type, () => reader.Read(filePath));
                knownAssets[key] = asset;
            }
            yield return asset;
        }
    }
}
