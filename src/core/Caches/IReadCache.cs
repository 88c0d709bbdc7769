using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

public interface IReadCache<T, in TKey>
{
    /// <summary>
    /// Finds an entry by its key. Returns false if there is none. Some caches prune the least recently read entries first.
    /// </summary>
    bool TryGet(TKey key, [MaybeNullWhen(false)] out T data);
}
