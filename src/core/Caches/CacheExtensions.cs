namespace Quillmark.Caches;

/// <summary>Stacks caches on one another.</summary>
public static class CacheExtensions
{
    public static ICache<TToo, TFrom, TKey> Convert<TToo, TFrom, TKey>(
        this ICache<TFrom, TFrom, TKey> me, ICache<TToo, TToo, TKey> convertedCache, Func<TFrom, TToo> conversion) =>
        new CacheAdapter<TToo, TFrom, TKey>(me, convertedCache, conversion);

    public static ICache<TReadType, TWriteType, TKey> AddPruneOnWriteLayer<TReadType, TWriteType, TKey>(
        this ICache<TReadType, TWriteType, TKey> me, int maximumNumberOfElements) =>
        new PruneOnWriteDecorator<TReadType, TWriteType, TKey>(me, maximumNumberOfElements);

    /// <summary>Converts each thing once, for as long as somebody uses it.</summary>
    public static ICache<TToo, TFrom, TKey> AddInMemoryEngineLayer<TToo, TFrom, TKey>(
        this ICache<TFrom, TFrom, TKey> me, Func<TFrom, TToo> conversion) where TToo : class where TKey : notnull =>
        me.Convert(new InMemoryEngineObjectCache<TToo, TKey>(), conversion);

    /// <summary>Asks for each thing once, for as long as somebody uses it.</summary>
    public static IReadCache<T, TKey> AddInMemoryEngineLayer<T, TKey>(this IReadCache<T, TKey> me) where T : class where TKey : notnull =>
        new CompositeReadReadDecorator<T, TKey>(me, new InMemoryEngineObjectCache<T, TKey>());

    /// <summary>Drops the keys that came first.</summary>
    internal static void Prune<TKey, T>(this OrderedDictionary<TKey, T> table, int maximumNumberOfElements) where TKey : notnull
    {
        while (table.Count > Math.Max(maximumNumberOfElements, 0)) table.RemoveAt(0);
    }
}
