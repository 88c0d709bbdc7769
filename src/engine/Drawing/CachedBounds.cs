namespace Toybox;

/// <summary>Cached bounding box of a renderer, recomputed only when the values that it depends on have changed.</summary>
/// <typeparam name="TKey">Values that the bounding box depends on, such as the version of a transform.</typeparam>
struct CachedBounds<TKey> where TKey : struct, IEquatable<TKey>
{
    TKey? key;

    public Bounds Value { get; private set; }

    /// <summary>Returns whether the cached bounding box is valid for the current key.</summary>
    public readonly bool IsValidFor(TKey currentKey) => key is { } storedKey && storedKey.Equals(currentKey);

    public void Store(TKey newKey, Bounds bounds)
    {
        key = newKey;
        Value = bounds;
    }

    public void Invalidate() => key = null;
}
