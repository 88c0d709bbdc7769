namespace Toybox;

/// <summary>Thread-safe LRU cache. Creates each value only once, and evicts the least recently used half when it is full.</summary>
/// <param name="capacity">Maximum number of values.</param>
public sealed class Cache<TKey, TValue>(int capacity) where TKey : notnull
{
    readonly Lock gate = new();
    readonly Dictionary<TKey, (Lazy<TValue> Value, long LastUse)> entries = [];
    long useCount;

    public TValue GetOrCreate(TKey key, Func<TKey, TValue> make)
    {
        Lazy<TValue> value;
        lock (gate)
        {
            value = entries.TryGetValue(key, out var known) ? known.Value : CreateLazy(key, make);
            useCount++;
            entries[key] = (value, useCount);
            if (entries.Count > capacity) RemoveOldestHalf();
        }
        // The value is created outside the lock, since this can take long and may need other values from the cache.
        return value.Value;
    }

    public void Clear()
    {
        lock (gate) entries.Clear();
    }

    void RemoveOldestHalf()
    {
        var oldest = entries.OrderBy(static entry => entry.Value.LastUse).Take(entries.Count / 2).ToArray();
        foreach (var entry in oldest) entries.Remove(entry.Key);
    }

    // A separate method, so that a cache hit does not allocate a closure.
    static Lazy<TValue> CreateLazy(TKey key, Func<TKey, TValue> make) => new(() => make(key));
}
