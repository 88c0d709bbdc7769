using SDL;

namespace Toybox;

/// <summary>Assigns pointer IDs to the fingers that touch the screen. The IDs of the system can be any number.</summary>
sealed class TouchIds
{
    // The index is the pointer ID. Null for unused IDs.
    readonly List<(SDL_TouchID Screen, SDL_FingerID Finger)?> fingers = [];

    /// <summary>Returns the pointer ID of a finger, or null if it does not touch the screen.</summary>
    public int? Find(in SDL_TouchFingerEvent finger)
    {
        int id = fingers.IndexOf((finger.touchID, finger.fingerID));
        return id < 0 ? null : id;
    }

    /// <summary>Returns the pointer ID of a new touch, which is the lowest unused one from 0.</summary>
    public int Add(in SDL_TouchFingerEvent finger)
    {
        int id = Find(finger) ?? FindUnused();
        fingers[id] = (finger.touchID, finger.fingerID);
        return id;
    }

    /// <summary>Makes the ID of a finger available again.</summary>
    public void Remove(int id) => fingers[id] = null;

    /// <summary>Removes all fingers.</summary>
    public void Clear() => fingers.Clear();

    int FindUnused()
    {
        int id = fingers.IndexOf(null);
        if (id >= 0) return id;
        fingers.Add(null);
        return fingers.Count - 1;
    }
}
