namespace Quillmark.Utils;

/// <summary>Background thread that a coroutine can wait for.</summary>
public sealed class ThreadWrapper : IAsyncOperation
{
    readonly Thread thread;

    ThreadWrapper(Action function) => thread = new(() =>
    {
        try { function(); }
        catch (Exception error) { Error = error; }
    }) { IsBackground = true };

    public bool IsDone => !keepWaiting;

    public bool keepWaiting => thread.IsAlive;

    /// <summary>Unhandled exception thrown by the thread's function, or null.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Runs a function on a new background thread.</summary>
    public static ThreadWrapper CreateThread(Action function)
    {
        var wrapper = new ThreadWrapper(function);
        wrapper.thread.Start();
        return wrapper;
    }
}
