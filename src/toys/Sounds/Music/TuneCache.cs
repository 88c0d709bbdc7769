namespace Toybox.Toys.Sounds;

/// <summary>Cache of the generated tunes that are still in use. All sounds with the same version of a tune share it. Thread-safe.</summary>
static class TuneCache
{
    static readonly Dictionary<TuneVersion, WeakReference<Tune>> tunes = [];

    /// <summary>Returns a tune that is still in use, or generates it.</summary>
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
