namespace Mobbi;

/// <summary>Cycles endlessly through the items of a list, for instance an object pool.</summary>
/// <example><code>var splashes = new RoundRobin&lt;Splash&gt;(pool);
/// splashes.Next().Play();</code></example>
public sealed class RoundRobin<T>(IReadOnlyList<T> items)
{
    int nextIndex;

    public IReadOnlyList<T> Items => items;

    /// <summary>Returns the next item, starting over after the last one. Throws if the list is empty.</summary>
    public T Next()
    {
        var item = items[nextIndex];
        nextIndex = (nextIndex + 1) % items.Count;
        return item;
    }
}
