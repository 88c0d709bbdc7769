namespace Toybox;

/// <summary>Round-robin list: returns its items in a repeating cycle. Used to process a few items per frame.</summary>
sealed class RoundRobin<T>
{
    readonly List<T> items = [];
    int takenCount;

    public IReadOnlyList<T> Items => items;

    /// <summary>Whether every item has been returned at least once.</summary>
    public bool HasTakenAll => takenCount >= items.Count;

    public void Add(T item) => items.Add(item);

    public T TakeNext()
    {
        var item = items[takenCount % items.Count];
        takenCount++;
        return item;
    }
}
