namespace Mobbi;

/// <summary>Returns the items of a list one after the other, and begins again after the last one. Useful for object pools.</summary>
/// <example><code>var splashes = new RoundRobin&lt;Splash&gt;(pool);
/// splashes.Next().Play();</code></example>
public sealed class RoundRobin<T>(IReadOnlyList<T> items)
{
    int nextIndex;

    public IReadOnlyList<T> Items => items;

    /// <summary>Returns the next item. The list must not be empty.</summary>
    public T Next()
    {
        var item = items[nextIndex];
        nextIndex = (nextIndex + 1) % items.Count;
        return item;
    }
}
