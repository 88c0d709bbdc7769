namespace Quillmark.Events;

/// <summary>
/// Callbacks in the order in which they were added. They may come and go while they are called: who comes is called too, and nobody is
/// left out because another one goes.
/// </summary>
sealed class CallbackList<T> where T : Delegate
{
    readonly List<T?> callbacks = [];
    int callDepth;

    public void Add(T callback) => callbacks.Add(callback);

    public void Remove(T callback)
    {
        int at = callbacks.IndexOf(callback);
        if (at < 0) return;
        if (callDepth == 0) callbacks.RemoveAt(at);
        else callbacks[at] = null;
    }

    public void Call<TArg>(Action<T, TArg> call, TArg arg)
    {
        callDepth++;
        try
        {
            for (int i = 0; i < callbacks.Count; i++)
                if (callbacks[i] is { } callback) call(callback, arg);
        }
        finally
        {
            if (--callDepth == 0) callbacks.RemoveAll(static callback => callback is null);
        }
    }
}
