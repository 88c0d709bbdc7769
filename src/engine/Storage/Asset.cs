namespace Toybox;

/// <summary>Something that is loaded when it is first asked for, and once only.</summary>
sealed class Asset(string path, Type type, Func<object> load)
{
    readonly Lock gate = new();
    object? kept;
    WeakReference? used;

    public string Path => path;

    public Type Type => type;

    public bool Is(string other) => path.Equals(other, StringComparison.OrdinalIgnoreCase);

    public bool Suits(Type wanted) => wanted.IsAssignableFrom(type);

    public object Get()
    {
        lock (gate)
        {
            kept ??= used?.Target;
            // A template may have gone with its scene.
            if (!kept.IsAlive()) kept = load();
            return kept;
        }
    }

    public void Release()
    {
        lock (gate) (kept, used) = (null, null);
    }

    /// <summary>Holds it only as long as somebody else does.</summary>
    public void Loosen()
    {
        lock (gate)
            if (kept is not null) (kept, used) = (null, new(kept));
    }
}
