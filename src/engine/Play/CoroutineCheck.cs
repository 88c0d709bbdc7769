namespace Toybox;

/// <summary>Detects coroutine leaks while a scene is played.</summary>
sealed class CoroutineCheck(FaultLog faults)
{
    // Each combination of loaded scenes is only compared with itself, since some scenes need far more coroutines than others.
    readonly Dictionary<string, CoroutineCount> countsByScenes = [];

    double lastSampleTime;

    /// <summary>
    /// Minimum numbers of running coroutines in the scenes that were played for the longest time. See <see
    /// cref="CoroutineCount.MinCounts"/>.
    /// </summary>
    public (int Early, int Late)? MinCounts => countsByScenes.Values.MaxBy(count => count.Seconds)?.MinCounts;

    /// <summary>Counts the running coroutines, and reports a fault if they have become far more than at first.</summary>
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
