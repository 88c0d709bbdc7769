using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

/// <summary>
/// Read-through cache: on a miss in the auxiliary cache, reads the entry from the main cache and stores it in the auxiliary one.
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
