namespace Quillmark.Utils;

/// <summary>Work on a thread of its own, for a routine to wait for.</summary>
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

    /// <summary>What the work has ended with, if it has failed.</summary>
    public Exception? Error { get; private set; }

    public static ThreadWrapper CreateThread(Action function)
    {
        var wrapper = new ThreadWrapper(function);
        wrapper.thread.Start();
        return wrapper;
    }
}
