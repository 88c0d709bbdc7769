namespace Toybox.Toys.Presents;

/// <summary>Cycles through the items of an array: after the last item, the first one follows again.</summary>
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
