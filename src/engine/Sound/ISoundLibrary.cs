namespace Toybox;

/// <summary>Where the sounds of names come from, and what named events do. The engine itself has none.</summary>
public interface ISoundLibrary
{
    /// <summary>Somebody plays: what is wanted first can be made ready.</summary>
    void WarmUp();

    SoundTraits TraitsOf(string name);

    /// <summary>Answers at once; the sound itself may still be in the making.</summary>
    SoundClip Find(string name, int take);

    /// <summary>How many half-tones above C a tune comes home.</summary>
    int KeyOf(string tune) => 0;

    /// <summary>All recordings of a folder such as "VO/English"; none if it is not there.</summary>
    IReadOnlyList<SoundClip> ClipsInFolder(string path);

    /// <summary>Whether anything is planned for an event.</summary>
    bool HasEvent(string name);

    /// <summary>Does what is planned for an event: plays, stops or turns something.</summary>
    void HandleEvent(string name, Transform? from);
}
