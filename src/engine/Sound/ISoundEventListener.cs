namespace Toybox;

/// <summary>Listener for named sound events, which are fired by game code and whenever a sound starts or ends.</summary>
public interface ISoundEventListener
{
    /// <summary>Whether the listener handles the event with the given name.</summary>
    bool ListensTo(string name);

    /// <summary>Called when an event is fired that the listener handles.</summary>
    /// <param name="from">Object where the event was fired. Null if the event has no position.</param>
    void OnSoundEvent(string name, Transform? from);
}
