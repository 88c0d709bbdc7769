namespace Toybox;

/// <summary>An asset on its way. Without a window it is there within the call, so that every run is the same.</summary>
public sealed class AssetLoad<T> : IAsyncOperation where T : class
{
    readonly Task<T> task;

    internal AssetLoad(string name, Func<T> load)
    {
        Name = name;
        task = World.IsHeadless ? Now(load) : Task.Run(load);
    }

    public string Name { get; }

    public bool IsDone => task.IsCompleted;

    /// <summary>None as long as it is not done, and after a failure.</summary>
    public T? Asset => task.IsCompletedSuccessfully ? task.Result : null;

    public Exception? Error => task.Exception?.InnerException;

    /// <summary>Lets go of the asset; see <see cref="Assets.Release"/>.</summary>
    public void Release() => Assets.Release(Name);

    static Task<T> Now(Func<T> load)
    {
        try { return Task.FromResult(load()); }
        catch (Exception error) { return Task.FromException<T>(error); }
    }
}
