namespace Toybox.Playthroughs;

/// <summary>Counts objects of one kind to detect leaks. Stores the minimum count of each phase.</summary>
/// <param name="count">Returns the current number of objects.</param>
sealed class LeakCounter(string name, Func<int> count)
{
    // Minimum increase in the number of objects during a phase that counts as a leak.
    const int MinGrowth = 3;

    readonly List<int> minCounts = [];

    /// <summary>Whether the minimum count has increased by more than <see cref="MinGrowth"/> since the previous phase.</summary>
    public bool HasGrown => minCounts[^1] > minCounts[^2] + MinGrowth;

    public void BeginPhase() => minCounts.Add(int.MaxValue);

    public void Update() => minCounts[^1] = Math.Min(minCounts[^1], count());

    public override string ToString() => $"{name} accumulate: {string.Join(", ", minCounts)} in consecutive phases";
}
