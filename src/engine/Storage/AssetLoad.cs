namespace Toybox;

/// <summary>
/// Asynchronous loading of an asset. In headless mode, the asset is loaded synchronously, so that runs are deterministic.
/// </summary>
public sealed class AssetLoad<T> : IAsyncOperation where T : class
{
    readonly Task<T> task;

    internal AssetLoad(string name, Func<T> load)
    {
        Name = name;
        task = World.IsHeadless ? LoadNow(load) : Task.Run(load);
    }

    public string Name { get; }

    public bool IsDone => task.IsCompleted;

    /// <summary>Loaded asset, or null while loading or after an error.</summary>
    public T? Asset => task.IsCompletedSuccessfully ? task.Result : null;

    public Exception? Error => task.Exception?.InnerException;

    /// <summary>Removes the asset from the cache; see <see cref="Assets.Release"/>.</summary>
    public void Release() => Assets.Release(Name);

    static Task<T> LoadNow(Func<T> load)
    {
        try { return Task.FromResult(load()); }
        catch (Exception error) { return Task.FromException<T>(error); }
    }
}
