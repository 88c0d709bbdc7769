namespace Toybox.Playthroughs;

/// <summary>
/// Checks that the numbers of coroutines, tweens and objects do not keep growing while the player does not touch a scene.
/// </summary>
static class LeakCheck
{
    const float PhaseSeconds = 60;

    // Duration of each of two further phases, in seconds. The number of objects may grow in the first phase, but not in the second.
    const float LongPhaseSeconds = 240;

    // Minimum increase in the number of objects during a phase that counts as a leak.
    const int MinGrowth = 3;

    static readonly (string Name, Func<int> Count)[] counters =
    [
        ("Coroutines", () => Coroutine.Count),
        ("Tweens", () => Tweens.Count),
        ("Objects", () => Scenes.FindAll<Transform>(includeInactive: true).Count),
    ];

    public static void Run(TrialRun run)
    {
        List<int[]> minCounts = [];
        new IdleSoundCheck(run).Run(wait: () => minCounts.Add(MeasureMinCounts(run, PhaseSeconds)));
        List<int> growing = [.. Enumerable.Range(0, counters.Length)];
        foreach (float seconds in (float[])[PhaseSeconds, PhaseSeconds, LongPhaseSeconds, LongPhaseSeconds])
        {
            minCounts.Add(MeasureMinCounts(run, seconds));
            growing.RemoveAll(counter => !HasGrown(counter));
            if (growing.Count == 0 && minCounts.Count >= 3) return;
        }
        int leak = growing[0];
        string numbers = string.Join(", ", minCounts.Select(counts => counts[leak]));
        throw run.Failure($"{counters[leak].Name} accumulate: {numbers} in consecutive phases.");

        bool HasGrown(int counter) => minCounts[^1][counter] > minCounts[^2][counter] + MinGrowth;
    }

    // Returns the minimum of each counter in the second half of a phase: the numbers of coroutines, tweens and objects.
    static int[] MeasureMinCounts(TrialRun run, float phaseSeconds)
    {
        int[] minCounts = [.. counters.Select(_ => int.MaxValue)];
        for (int second = 0; second < phaseSeconds; second++)
        {
            run.Simulate(1);
            if (!run.Navigator.IsInScene) run.Navigator.Arrive();
            if (second < phaseSeconds / 2) continue;
            for (int i = 0; i < counters.Length; i++) minCounts[i] = Math.Min(minCounts[i], counters[i].Count());
        }
        return minCounts;
    }
}
