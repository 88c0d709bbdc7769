using SDL;

namespace Toybox;

/// <summary>
/// Maps fingers on the screen to consecutive pointer IDs, because the touch IDs of the operating system are arbitrary numbers.
/// </summary>
sealed class TouchIds
{
    // Fingers by pointer ID. Null for unused IDs.
    readonly List<(SDL_TouchID Screen, SDL_FingerID Finger)?> fingers = [];

    /// <summary>Returns the pointer ID of a finger, or null if the finger does not touch the screen.</summary>
    public int? Find(in SDL_TouchFingerEvent finger)
    {
        int id = fingers.IndexOf((finger.touchID, finger.fingerID));
        return id < 0 ? null : id;
    }

    /// <summary>Assigns the lowest free pointer ID, starting from 0, to a new finger.</summary>
    public int Add(in SDL_TouchFingerEvent finger)
    {
        int id = Find(finger) ?? FindUnused();
        fingers[id] = (finger.touchID, finger.fingerID);
        return id;
    }

    /// <summary>Releases the pointer ID of a finger that has left the screen.</summary>
    public void Remove(int id) => fingers[id] = null;

    /// <summary>Releases all pointer IDs.</summary>
    public void Clear() => fingers.Clear();

    int FindUnused()
    {
        int id = fingers.IndexOf(null);
        if (id >= 0) return id;
        fingers.Add(null);
        return fingers.Count - 1;
    }
}
