namespace Toybox;

/// <summary>Provides all sounds of the app, and the actions for named sound events. The engine itself contains no sounds.</summary>
public interface ISoundLibrary
{
    /// <summary>Called when the sound device has been opened, to prepare the sounds that are needed first.</summary>
    void WarmUp();

    /// <summary>Returns the settings for all sounds with the given name.</summary>
    SoundTraits GetTraits(string name);

    /// <summary>Returns a variant of a sound immediately, even if the clip has not been generated yet.</summary>
    /// <param name="variant">Zero-based index of the variant.</param>
    SoundClip Find(string name, int variant);

    /// <summary>Returns the musical key of a tune, in semitones above C.</summary>
    int GetMusicKey(string tune) => 0;

    /// <summary>Returns all recordings in a folder such as "VO/English". The list is empty if there is no such folder.</summary>
    IReadOnlyList<SoundClip> GetClipsInFolder(string path);

    /// <summary>Whether the library defines a sound event with the given name.</summary>
    bool HasEvent(string name);

    /// <summary>Performs the actions of an event, such as starting or stopping sounds.</summary>
    /// <param name="from">Object at which the event was fired, from which its sounds come. Null if the event has no position.</param>
    void HandleEvent(string name, Transform? from);
}
