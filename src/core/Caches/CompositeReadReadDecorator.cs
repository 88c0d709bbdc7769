using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

/// <summary>Reads from a main cache and stores what it finds in an auxiliary cache, which is searched first.</summary>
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
