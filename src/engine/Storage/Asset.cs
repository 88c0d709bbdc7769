namespace Toybox;

/// <summary>Lazily loaded asset.</summary>
sealed class Asset(string path, Type type, Func<object> load)
{
    readonly Lock gate = new();
    object? loaded;
    WeakReference? weak;

    public string Path => path;

    public Type Type => type;

    public bool HasPath(string other) => path.Equals(other, StringComparison.OrdinalIgnoreCase);

    public bool IsAssignableTo(Type wanted) => wanted.IsAssignableFrom(type);

    public object Get()
    {
        lock (gate)
        {
            loaded ??= weak?.Target;
            // Loads the asset again if it has been destroyed, for example a template object together with its scene.
            if (!loaded.IsAlive()) loaded = load();
            return loaded;
        }
    }

    public void Release()
    {
        lock (gate)
        {
            loaded = null;
            weak = null;
        }
    }

    /// <summary>Keeps only a weak reference, so that the asset can be garbage-collected when nothing else uses it.</summary>
    public void MakeWeak()
    {
        lock (gate)
        {
            if (loaded is null) return;
            weak = new(loaded);
            loaded = null;
        }
    }
}
