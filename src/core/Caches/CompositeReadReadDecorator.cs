using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

/// <summary>Reads through an auxiliary cache: entries that are not found there are read from the main cache and then stored.</summary>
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
