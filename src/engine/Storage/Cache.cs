namespace Toybox;

/// <summary>
/// Makes each value once, on any thread, and keeps so many of them. When it is full, the half that has not been asked for for longest goes.
/// </summary>
public sealed class Cache<TKey, TValue>(int room) where TKey : notnull
{
    readonly Lock gate = new();
    readonly Dictionary<TKey, (Lazy<TValue> Value, long Asked)> entries = [];
    long questions;

    public TValue Get(TKey key, Func<TKey, TValue> make)
    {
        Lazy<TValue> value;
        lock (gate)
        {
            value = entries.TryGetValue(key, out var known) ? known.Value : Later(key, make);
            entries[key] = (value, ++questions);
            if (entries.Count > room)
                foreach (var old in entries.OrderBy(static entry => entry.Value.Asked).Take(entries.Count / 2).ToArray())
                    entries.Remove(old.Key);
        }
        // Outside the lock: making one may take long, and may ask for others.
        return value.Value;
    }

    public void Clear()
    {
        lock (gate) entries.Clear();
    }

    static Lazy<TValue> Later(TKey key, Func<TKey, TValue> make) => new(() => make(key));
}
