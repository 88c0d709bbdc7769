using System.Diagnostics.CodeAnalysis;
using Quillmark.Utils;

namespace Quillmark.Caches;

/// <summary>Cache that stores each entry as a file in one folder. Pruning deletes the least recently read files.</summary>
public class FileSystemDataCache<TKey>(string basePath, Func<TKey, string> keyToPath) : ICache<byte[], byte[], TKey>
{
    /// <summary>Reads a cache entry from its file. Returns false if the file does not exist.</summary>
    /// <exception cref="ArgumentException">The key leads to a path outside the folder. All methods of this class check it.</exception>
    public virtual bool TryGet(TKey key, [MaybeNullWhen(false)] out byte[] data)
    {
        string path = PathOf(key);
        data = File.Exists(path) ? File.ReadAllBytes(path) : null;
        return data is not null;
    }

    public virtual void Add(TKey key, byte[] data)
    {
        string path = PathOf(key);
        // The folder is created for every write, since it may have been deleted in the meantime.
        Directory.CreateDirectory(basePath);
        Files.WriteAtomic(path, data);
    }

    public virtual void Remove(TKey key)
    {
        string path = PathOf(key);
        if (File.Exists(path)) File.Delete(path);
    }

    public virtual void Prune(int maximumNumberOfElements)
    {
        if (!Directory.Exists(basePath)) return;
        string[] files = Directory.GetFiles(basePath);
        int excess = files.Length - Math.Max(maximumNumberOfElements, 0);
        foreach (string file in files.OrderBy(File.GetLastAccessTimeUtc).Take(excess)) File.Delete(file);
    }

    string PathOf(TKey key) =>
        Paths.ResolveWithin(basePath, keyToPath(key)) ?? throw new ArgumentException($"\"{key}\" leads out of {basePath}.");
}
