using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Caches;

/// <summary>In-memory cache of weak references, which does not keep its objects alive.</summary>
public class InMemoryEngineObjectCache<T, TKey> : ICache<T, T, TKey> where T : class where TKey : notnull
{
    readonly OrderedDictionary<TKey, WeakReference<T>> cachedObjects = [];

    public virtual bool TryGet(TKey key, [MaybeNullWhen(false)] out T data)
    {
        data = null;
        if (!cachedObjects.TryGetValue(key, out var reference) || !reference.TryGetTarget(out var found)) return false;
        if (!found.IsAlive())
        {
            cachedObjects.Remove(key);
            return false;
        }
        data = found;
        return true;
    }

    public virtual void Add(TKey key, T obj) => cachedObjects[key] = new(obj);

    public virtual void Remove(TKey key) => cachedObjects.Remove(key);

    public virtual void Prune(int maximumNumberOfElements) => cachedObjects.Prune(maximumNumberOfElements);
}
