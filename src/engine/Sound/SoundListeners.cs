namespace Toybox;

/// <summary>Notifies listeners of sound events, such as the start or end of a sound.</summary>
sealed class SoundListeners
{
    readonly List<ISoundEventListener> listeners = [];

    /// <summary>Adds a listener, unless it is already registered.</summary>
    public void Add(ISoundEventListener listener)
    {
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    /// <summary>Removes a listener.</summary>
    public void Remove(ISoundEventListener listener) => listeners.Remove(listener);

    /// <summary>Notifies all listeners that handle the given event.</summary>
    public void Send(string name, Transform? from)
    {
        for (int i = listeners.Count - 1; i >= 0; i--)
        {
            // The last listener may have removed others from the list.
            if (i >= listeners.Count) continue;
            var listener = listeners[i];
            using var scope = SceneScope.Of(listener);
            try
            {
                if (listener.ListensTo(name)) listener.OnSoundEvent(name, from);
            }
            catch (Exception error) { Log.Exception(error, listener); }
        }
    }
}
