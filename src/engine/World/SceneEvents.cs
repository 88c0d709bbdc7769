namespace Toybox;

/// <summary>
/// Raises events. Each listener runs in the context of its own scene. If a listener throws an exception, it is logged, and the other
/// listeners are still called.
/// </summary>
static class SceneEvents
{
    /// <summary>Calls all listeners of an event.</summary>
    /// <param name="source">The object that raises the event. Its name is logged with any exception.</param>
    public static void Raise(Action? listeners, object source)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            using var scope = SceneScope.Of(listener.Target);
            try { listener(); }
            catch (Exception error) { Log.Exception(error, source); }
        }
    }

    /// <inheritdoc cref="Raise(Action?, object)"/>
    public static void Raise<T>(Action<T>? listeners, T value, object source)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            using var scope = SceneScope.Of(listener.Target);
            try { listener(value); }
            catch (Exception error) { Log.Exception(error, source); }
        }
    }
}
