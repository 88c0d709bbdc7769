namespace Mobbi;

/// <summary>Cycles through the items of a list: after the last item, the first one follows again. Useful for object pools.</summary>
/// <example><code>var splashes = new RoundRobin&lt;Splash&gt;(pool);
/// splashes.Next().Play();</code></example>
public sealed class RoundRobin<T>(IReadOnlyList<T> items)
{
    int nextIndex;

    public IReadOnlyList<T> Items => items;

    /// <summary>Returns the next item. Fails if the list is empty.</summary>
    public T Next()
    {
        var item = items[nextIndex];
        nextIndex = (nextIndex + 1) % items.Count;
        return item;
    }
}
