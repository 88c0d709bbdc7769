using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

/// <summary>
/// Read-through cache: entries that are missing from the auxiliary cache are read from the main cache and then stored in the auxiliary
/// cache.
/// </summary>
public class CompositeReadReadDecorator<T, TKey>(IReadCache<T, TKey> mainCache, ICache<T, T, TKey> auxiliaryCache) : IReadCache<T, TKey>
{
    public virtual bool TryGet(TKey key, [MaybeNullWhen(false)] out T data)
    {
        if (auxiliaryCache.TryGet(key, out data)) return true;
        if (!mainCache.TryGet(key, out data)) return false;
        auxiliaryCache.Add(key, data);
        return true;
    }
}
