using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

/// <summary>Cache that converts the entries of another cache on first read, and keeps the results in a secondary cache.</summary>
public class CacheAdapter<TToo, TFrom, TKey>(
    ICache<TFrom, TFrom, TKey> dataCache, ICache<TToo, TToo, TKey> secondaryCache, Func<TFrom, TToo> conversion) : ICache<TToo, TFrom, TKey>
{
    public virtual bool TryGet(TKey key, [MaybeNullWhen(false)] out TToo data)
    {
        if (secondaryCache.TryGet(key, out data)) return true;
        if (!dataCache.TryGet(key, out var source)) return false;
        data = conversion(source);
        secondaryCache.Add(key, data);
        return true;
    }

    public virtual void Add(TKey key, TFrom data)
    {
        // The outdated object is removed first, so that a failed write leaves a missing entry and not a wrong one.
        secondaryCache.Remove(key);
        dataCache.Add(key, data);
    }

    public virtual void Remove(TKey key)
    {
        dataCache.Remove(key);
        secondaryCache.Remove(key);
    }

    public virtual void Prune(int maximumNumberOfElements)
    {
        dataCache.Prune(maximumNumberOfElements);
        secondaryCache.Prune(maximumNumberOfElements);
    }
}
