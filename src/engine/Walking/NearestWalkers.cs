namespace Toybox;

/// <summary>
/// Fixed-capacity list of the nearest walkers, sorted by distance. When it is full, a nearer walker replaces the farthest one.
/// </summary>
sealed class NearestWalkers(int capacity)
{
    readonly (Walker Walker, float SquaredDistance)[] entries =
        SceneCollections.CreateArray<(Walker Walker, float SquaredDistance)>(capacity);
    int count;

    public ReadOnlySpan<(Walker Walker, float SquaredDistance)> Entries => entries.AsSpan(0, count);

    public void Clear() => count = 0;

    public void Add(Walker walker, float squaredDistance)
    {
        bool isFull = count == entries.Length;
        if (isFull && squaredDistance >= entries[^1].SquaredDistance) return;
        int index = isFull ? count - 1 : count;
        if (!isFull) count++;
        for (; index > 0 && entries[index - 1].SquaredDistance > squaredDistance; index--) entries[index] = entries[index - 1];
        entries[index] = (walker, squaredDistance);
    }
}
