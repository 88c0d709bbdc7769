using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

public interface IReadCache<T, in TKey>
{
    /// <summary>
    /// Finds a cache entry by its key. Returns false if there is none. Some caches remove the least recently read entries first when they
    /// are pruned.
    /// </summary>
    bool TryGet(TKey key, [MaybeNullWhen(false)] out T data);
}
