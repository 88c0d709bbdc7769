namespace Toybox.Toys.Presents;

/// <summary>Round-robin iterator, which returns the items of an array in turn and restarts after the last one.</summary>
sealed class RoundRobin<T>(T[] items)
{
    int next;

    public IReadOnlyList<T> Items => items;

    public T TakeNext()
    {
        var item = items[next];
        next = (next + 1) % items.Length;
        return item;
    }
}
