namespace Quillmark.Utils;

/// <summary>Runs a function on its own thread. A coroutine can wait for it.</summary>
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

    /// <summary>Unhandled exception that ended the thread's function, or null.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Starts a function on a new background thread.</summary>
    public static ThreadWrapper CreateThread(Action function)
    {
        var wrapper = new ThreadWrapper(function);
        wrapper.thread.Start();
        return wrapper;
    }
}
