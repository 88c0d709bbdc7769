namespace Toybox;

/// <summary>List whose items are taken in turn, a few per frame. After the last one, it starts again with the first.</summary>
sealed class RoundRobin<T>
{
    readonly List<T> items = [];
    int takenCount;

    public IReadOnlyList<T> Items => items;

    /// <summary>Whether every item has been taken at least once.</summary>
    public bool HasTakenAll => takenCount >= items.Count;

    public void Add(T item) => items.Add(item);

    public T TakeNext()
    {
        var item = items[takenCount % items.Count];
        takenCount++;
        return item;
    }
}
