namespace Toybox;

/// <summary>Listener for named sound events. They are fired by play code, and when a sound starts or ends.</summary>
public interface ISoundEventListener
{
    /// <summary>Whether the listener wants to be called for an event.</summary>
    bool ListensTo(string name);

    /// <summary>Called when an event is fired.</summary>
    /// <param name="from">Object at which the event was fired, or null if it has no position.</param>
    void OnSoundEvent(string name, Transform? from);
}
