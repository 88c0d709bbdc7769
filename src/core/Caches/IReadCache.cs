using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

public interface IReadCache<T, in TKey>
{
    /// <summary>
    /// Looks up a cache entry by its key. Returns false on a cache miss. In a cache with LRU pruning, also marks the entry as recently
    /// used.
    /// </summary>
    bool TryGet(TKey key, [MaybeNullWhen(false)] out T data);
}
