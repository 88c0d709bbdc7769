namespace Toybox;

/// <summary>
/// Asynchronous loading of a scene. With a window, the scene is built in the background. Without a window, it is built immediately, so that
/// runs are deterministic.
/// </summary>
public sealed class SceneLoad : IAsyncOperation
{
    readonly Task<Scene> task;

    internal SceneLoad(string name, bool isAdditive, Func<Scene>? createScene)
    {
        Name = name;
        IsAdditive = isAdditive;
        if (createScene is null)
        {
            Error = new KeyNotFoundException($"There is no scene named \"{name}\".");
            task = Task.FromException<Scene>(Error);
            IsDone = true;
        }
        else if (Scenes.LoadsImmediately) task = RunNow(() => Build(createScene));
        else task = BackgroundWork.RunOnOwnThread(() => PrepareUploads(Build(createScene)));
    }

    public string Name { get; }

    /// <summary>Whether the other loaded scenes remain loaded. If false, this scene replaces them.</summary>
    public bool IsAdditive { get; }

    /// <summary>Whether the scene has been loaded with all its objects, or loading has failed.</summary>
    public bool IsDone { get; private set; }

    /// <summary>The loaded scene. Null while it is being built, or if loading has failed.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>The reason why loading has failed, or null.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Raised when the scene has been loaded or loading has failed.</summary>
    public event Action<SceneLoad>? Completed;

    internal bool IsBuilt => task.IsCompleted;

    /// <summary>Blocks until the scene has been built or building has failed.</summary>
    internal void Wait() => Task.WaitAny(task);

    internal Scene? TakeResult()
    {
        Error = task.Exception?.InnerException;
        if (Error is null) Scene = task.Result;
        else Log.Exception(Error);
        return Scene;
    }

    internal void Complete()
    {
        IsDone = true;
        Completed?.Invoke(this);
    }

    // Runs a function on this thread. The task holds its result or exception.
    static Task<Scene> RunNow(Func<Scene> function)
    {
        var task = new Task<Scene>(function);
        task.RunSynchronously(TaskScheduler.Default);
        return task;
    }

    static Scene PrepareUploads(Scene scene)
    {
        scene.UploadQueue = new(scene);
        return scene;
    }

    Scene Build(Func<Scene> createScene)
    {
        var scene = createScene();
        scene.Name = Name;
        SceneLifecycle.Build(scene);
        return scene;
    }
}
