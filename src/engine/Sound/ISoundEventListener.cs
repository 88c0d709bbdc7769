namespace Toybox;

/// <summary>Listener for named sound events. Game code fires them, and they are also fired when a sound starts or ends.</summary>
public interface ISoundEventListener
{
    /// <summary>Whether the listener handles an event.</summary>
    bool ListensTo(string name);

    /// <summary>Called when an event is fired.</summary>
    /// <param name="from">Object at which the event was fired. Null if the event has no position.</param>
    void OnSoundEvent(string name, Transform? from);
}
