namespace Toybox;

/// <summary>
/// A scene on its way. With a window it is built beside the play, without one within the call: there every run is the same.
/// </summary>
public sealed class SceneLoad : IAsyncOperation
{
    readonly Task<Scene>? task;

    internal SceneLoad(string name, bool onTop, Func<Scene>? make)
    {
        (Name, IsAdditive) = (name, onTop);
        if (make is null)
        {
            Error = new KeyNotFoundException($"There is no scene named \"{name}\".");
            IsDone = true;
        }
        else if (Scenes.LoadsAtOnce) task = Task.FromResult(0).ContinueWith(_ => Make(make), TaskContinuationOptions.ExecuteSynchronously);
        else task = BackgroundWork.RunAwaited(() => Supplied(Make(make)));
    }

    public string Name { get; }

    public bool IsAdditive { get; }

    /// <summary>True once all its objects have been created, or once it has failed.</summary>
    public bool IsDone { get; private set; }

    public Scene? Scene { get; private set; }

    public Exception? Error { get; private set; }

    /// <summary>Called when it is done, also after a failure.</summary>
    public event Action<SceneLoad>? Completed;

    internal bool IsBuilt => task!.IsCompleted;

    /// <summary>Until it is built, or has failed.</summary>
    internal void Wait() => Task.WaitAny(task!);

    internal Scene? Finish()
    {
        Error = task!.Exception?.InnerException;
        if (Error is null) return Scene = task.Result;
        Log.Exception(Error);
        return null;
    }

    internal void Complete()
    {
        IsDone = true;
        Completed?.Invoke(this);
    }

    static Scene Supplied(Scene scene)
    {
        scene.Supplies = new(scene);
        return scene;
    }

    Scene Make(Func<Scene> make)
    {
        var scene = make();
        scene.Name = Name;
        Scenes.Build(scene);
        return scene;
    }
}
