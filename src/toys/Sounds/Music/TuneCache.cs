namespace Toybox.Toys.Sounds;

/// <summary>Cache of the generated tunes that are in use. Sounds with the same version of a tune share it. Thread-safe.</summary>
static class TuneCache
{
    static readonly Dictionary<TuneVersion, WeakReference<Tune>> tunes = [];

    /// <summary>Returns a tune from the cache, or generates it if it is not in use.</summary>
    public static Tune GetOrGenerate(TuneVersion version)
    {
        lock (tunes)
        {
            if (tunes.TryGetValue(version, out var reference) && reference.TryGetTarget(out var tune)) return tune;
            tune = new(TuneCatalogue.LoadScore(version.Title, version.Pace, version.PlaysOnce));
            tunes[version] = new(tune);
            return tune;
        }
    }
}
