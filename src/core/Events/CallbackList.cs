namespace Quillmark.Events;

/// <summary>
/// Callback list that can be modified while it is being invoked. Callbacks added during a call are invoked too; removed ones are skipped.
/// </summary>
sealed class CallbackList<T> where T : Delegate
{
    readonly List<T?> callbacks = [];
    int callDepth;

    public void Add(T callback) => callbacks.Add(callback);

    public void Remove(T callback)
    {
        int index = callbacks.IndexOf(callback);
        if (index < 0) return;
        // During a call the entry is only cleared, so that the other indices stay valid.
        if (callDepth == 0) callbacks.RemoveAt(index);
        else callbacks[index] = null;
    }

    public void Call(Action<T> call) => Call(static (callback, call) => call(callback), call);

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
            callDepth--;
            if (callDepth == 0) callbacks.RemoveAll(static callback => callback is null);
        }
    }
}
