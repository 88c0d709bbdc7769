namespace Toybox;

/// <summary>
/// List that allows items to be removed during iteration. A removed item leaves a null entry until <see cref="RemoveGaps"/> is called.
/// </summary>
/// <param name="storeIndex">Called with an item and its new index when the item is added or moved within the list.</param>
sealed class SparseList<T>(Action<T, int> storeIndex) where T : class
{
    readonly List<T?> items = [];
    int itemCount;

    /// <summary>All items, with null in place of removed items.</summary>
    public IReadOnlyList<T?> Items => items;

    public void Add(T item)
    {
        storeIndex(item, items.Count);
        items.Add(item);
        itemCount++;
    }

    public void RemoveAt(int index)
    {
        items[index] = null;
        itemCount--;
    }

    /// <summary>Removes the null entries if they make up more than half of the list. Must not be called during iteration.</summary>
    public void RemoveGaps()
    {
        const int MaxGapsInSmallList = 16;
        if (items.Count <= 2 * itemCount + MaxGapsInSmallList) return;
        items.RemoveAll(static item => item is null);
        for (int i = 0; i < items.Count; i++) storeIndex(items[i]!, i);
    }

    public void Clear()
    {
        items.Clear();
        itemCount = 0;
    }
}
