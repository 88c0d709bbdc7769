namespace Toybox;

/// <summary>Hears named events: those that play fires, and those that tell that a sound has really begun or ended.</summary>
public interface ISoundEventListener
{
    bool ListensTo(string name);

    /// <param name="from">Where it was fired; none for what comes from nowhere.</param>
    void OnSoundEvent(string name, Transform? from);
}
