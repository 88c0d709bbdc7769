namespace Toybox;

/// <summary>
/// Source of all sounds, and of the actions that named events cause. The engine has no sounds of its own; the app provides them.
/// </summary>
public interface ISoundLibrary
{
    /// <summary>Called when the speakers are opened. The library can then prepare the sounds that are needed first.</summary>
    void WarmUp();

    /// <summary>Returns the settings that all sounds of a name share.</summary>
    SoundTraits TraitsOf(string name);

    /// <summary>Returns a take of a sound without delay. The clip itself may not be ready yet.</summary>
    /// <param name="take">Index of the take, from 0.</param>
    SoundClip Find(string name, int take);

    /// <summary>Returns the key of a tune, in semitones above C.</summary>
    int KeyOf(string tune) => 0;

    /// <summary>Returns all recordings in a folder such as "VO/English". The list is empty if there is no such folder.</summary>
    IReadOnlyList<SoundClip> ClipsInFolder(string path);

    /// <summary>Whether an event causes any actions.</summary>
    bool HasEvent(string name);

    /// <summary>Performs the actions of an event, such as starting or stopping sounds.</summary>
    void HandleEvent(string name, Transform? from);
}
