namespace Toybox.Toys.Presents;

/// <summary>Round-robin iterator over the items of an array. Restarts after the last item.</summary>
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
