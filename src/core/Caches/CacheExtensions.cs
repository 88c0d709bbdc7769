namespace Quillmark.Caches;

/// <summary>Extension methods that add a layer to a cache, such as a conversion or a size limit.</summary>
public static class CacheExtensions
{
    /// <summary>Adds a layer that converts each cache entry on first read and caches the result.</summary>
    public static ICache<TToo, TFrom, TKey> Convert<TToo, TFrom, TKey>(
        this ICache<TFrom, TFrom, TKey> me, ICache<TToo, TToo, TKey> convertedCache, Func<TFrom, TToo> conversion) =>
        new CacheAdapter<TToo, TFrom, TKey>(me, convertedCache, conversion);

    /// <summary>Adds a layer that limits the size of the cache: if a write exceeds the maximum, the oldest entries are evicted.</summary>
    public static ICache<TReadType, TWriteType, TKey> AddPruneOnWriteLayer<TReadType, TWriteType, TKey>(
        this ICache<TReadType, TWriteType, TKey> me, int maximumNumberOfElements) =>
        new PruneOnWriteDecorator<TReadType, TWriteType, TKey>(me, maximumNumberOfElements);

    /// <summary>Adds an in-memory layer that converts each cache entry on first read and keeps a weak reference to the result.</summary>
    public static ICache<TToo, TFrom, TKey> AddInMemoryEngineLayer<TToo, TFrom, TKey>(
        this ICache<TFrom, TFrom, TKey> me, Func<TFrom, TToo> conversion) where TToo : class where TKey : notnull =>
        me.Convert(new InMemoryEngineObjectCache<TToo, TKey>(), conversion);

    /// <summary>Adds an in-memory layer of weak references, so that loaded objects are reused for as long as they are in use.</summary>
    public static IReadCache<T, TKey> AddInMemoryEngineLayer<T, TKey>(this IReadCache<T, TKey> me) where T : class where TKey : notnull =>
        new CompositeReadReadDecorator<T, TKey>(me, new InMemoryEngineObjectCache<T, TKey>());

    /// <summary>Evicts the oldest entries of a table until at most <paramref name="maximumNumberOfElements"/> are left.</summary>
    internal static void Prune<TKey, T>(this OrderedDictionary<TKey, T> table, int maximumNumberOfElements) where TKey : notnull
    {
        while (table.Count > Math.Max(maximumNumberOfElements, 0)) table.RemoveAt(0);
    }
}
