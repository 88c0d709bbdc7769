namespace Toybox;

/// <summary>Detects coroutine leaks during automated play: a number of running coroutines that keeps growing.</summary>
sealed class CoroutineCheck(FaultLog faults)
{
    // Each combination of loaded scenes is only compared with itself, since some scenes need far more coroutines than others.
    readonly Dictionary<string, CoroutineCount> countsByScenes = [];

    double lastSampleTime;

    /// <summary>
    /// Early and late minimum numbers of running coroutines in the scenes that were played the longest. See
    /// <see cref="CoroutineCount.MinCounts"/>.
    /// </summary>
    public (int Early, int Late)? MinCounts => countsByScenes.Values.MaxBy(count => count.Seconds)?.MinCounts;

    /// <summary>Samples the number of running coroutines, and reports a fault if it indicates a leak.</summary>
    public void Inspect()
    {
        double now = Time.UnscaledNow;
        string scenes = string.Join(" and ", Scenes.Loaded.Where(static scene => scene.IsOnScreen).Select(static scene => scene.Name));
        var count = GetOrAddCount(scenes);
        count.AddSample(Coroutines.Count, now - lastSampleTime);
        lastSampleTime = now;
        if (count is { IsLeaking: true, MinCounts: var (early, _) })
            faults.Add($"Routines pile up in {scenes}: at first {early} were enough");
    }

    CoroutineCount GetOrAddCount(string scenes)
    {
        if (!countsByScenes.TryGetValue(scenes, out var count))
        {
            count = new();
            countsByScenes[scenes] = count;
        }
        return count;
    }
}
