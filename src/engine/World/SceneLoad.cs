namespace Toybox;

/// <summary>
/// Asynchronous scene loading operation. With a window, the scene is built in the background. Without a window, it is built synchronously,
/// so that runs are deterministic.
/// </summary>
public sealed class SceneLoad : IAsyncOperation
{
    readonly Task<Scene> task;

    SceneLoad(string name, bool isAdditive, Task<Scene> task)
    {
        Name = name;
        IsAdditive = isAdditive;
        this.task = task;
    }

    public string Name { get; }

    /// <summary>Whether to keep the other loaded scenes. If false, this scene replaces them.</summary>
    public bool IsAdditive { get; }

    /// <summary>Whether the scene has finished loading or has failed to load.</summary>
    public bool IsDone { get; private set; }

    /// <summary>The loaded scene, or null if it is still loading or has failed to load.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>The exception that made loading fail, or null.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Raised when the scene has finished loading or has failed to load.</summary>
    public event Action<SceneLoad>? Completed;

    internal bool IsBuilt => task.IsCompleted;

    /// <summary>Starts building a scene in the background, or builds it synchronously if there is no window.</summary>
    internal static SceneLoad Start(string name, bool isAdditive, Func<Scene> createScene)
    {
        var task = Scenes.LoadsImmediately
            ? RunNow(() => Build(name, createScene))
            : BackgroundWork.RunOnOwnThread(() => PrepareUploads(Build(name, createScene)));
        return new(name, isAdditive, task);
    }

    /// <summary>Returns an operation that has already failed, for a scene name that does not exist.</summary>
    internal static SceneLoad Fail(string name, bool isAdditive)
    {
        var error = new KeyNotFoundException($"There is no scene named \"{name}\".");
        return new(name, isAdditive, Task.FromException<Scene>(error)) { Error = error, IsDone = true };
    }

    /// <summary>Blocks until the scene has been built or has failed to build.</summary>
    internal void Wait() => Task.WaitAny(task);

    /// <summary>Sets <see cref="Scene"/> or <see cref="Error"/> once the scene has been built or has failed to build.</summary>
    internal void StoreResult()
    {
        Error = task.Exception?.InnerException;
        if (Error is null) Scene = task.Result;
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

    static Scene Build(string name, Func<Scene> createScene)
    {
        var scene = createScene();
        scene.Name = name;
        SceneLifecycle.Build(scene);
        return scene;
    }
}
