namespace Toybox;

/// <summary>Bounding box of a renderer that is only computed again if the values on which it depends have changed.</summary>
/// <typeparam name="TKey">The values on which the bounding box depends, such as the version of a transform.</typeparam>
struct CachedBounds<TKey> where TKey : struct, IEquatable<TKey>
{
    TKey? key;

    public Bounds Value { get; private set; }

    /// <summary>Returns whether <see cref="Value"/> has been computed for a key.</summary>
    public readonly bool IsValidFor(TKey currentKey) => key is { } storedKey && storedKey.Equals(currentKey);

    public void Store(TKey newKey, Bounds bounds)
    {
        key = newKey;
        Value = bounds;
    }

    public void Invalidate() => key = null;
}
