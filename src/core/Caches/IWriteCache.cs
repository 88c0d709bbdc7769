namespace Quillmark.Caches;

public interface IWriteCache<in T, in TKey>
{
    /// <summary>Adds an entry to the cache, or replaces the existing entry with the same key.</summary>
    void Add(TKey key, T data);

    void Remove(TKey key);

    /// <summary>Evicts the oldest entries of the cache until at most <paramref name="maximumNumberOfElements"/> are left.</summary>
    void Prune(int maximumNumberOfElements);
}
