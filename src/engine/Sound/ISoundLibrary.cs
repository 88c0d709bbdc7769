namespace Toybox;

/// <summary>Library of all sounds in the app, and of the actions for named sound events. The engine itself contains no sounds.</summary>
public interface ISoundLibrary
{
    /// <summary>Prepares the sounds that are needed first. Called when the sound device has been opened.</summary>
    void WarmUp();

    /// <summary>Returns the settings that all sounds with the given name share.</summary>
    SoundTraits GetTraits(string name);

    /// <summary>Returns a variant of a sound. Does not wait until the clip has been generated.</summary>
    /// <param name="variant">Zero-based index of the variant.</param>
    SoundClip Find(string name, int variant);

    /// <summary>Returns the musical key of a tune, in semitones above C.</summary>
    int GetMusicKey(string tune) => 0;

    /// <summary>Returns all recordings in a folder such as "VO/English". The list is empty if there is no such folder.</summary>
    IReadOnlyList<SoundClip> GetClipsInFolder(string path);

    /// <summary>Whether the library defines a sound event with the given name.</summary>
    bool HasEvent(string name);

    /// <summary>Performs the actions of a sound event, such as starting or stopping sounds.</summary>
    /// <param name="from">Object where the event was fired, which emits the sounds. Null if the event has no position.</param>
    void HandleEvent(string name, Transform? from);
}
