using SDL;

namespace Toybox;

/// <summary>Assigns pointer IDs to the fingers that touch the screen. The IDs of the system can be any number.</summary>
sealed class TouchIds
{
    // The index is the pointer ID. Null for unused IDs.
    readonly List<(SDL_TouchID Screen, SDL_FingerID Finger)?> fingers = [];

    /// <summary>Returns the pointer ID of a finger, or -1 if it does not touch the screen.</summary>
    public int Find(in SDL_TouchFingerEvent finger) => fingers.IndexOf((finger.touchID, finger.fingerID));

    /// <summary>Returns the pointer ID of a new touch, which is the lowest unused one from 0.</summary>
    public int Add(in SDL_TouchFingerEvent finger)
    {
        int id = Find(finger);
        if (id < 0) id = fingers.IndexOf(null);
        if (id < 0)
        {
            id = fingers.Count;
            fingers.Add(null);
        }
        fingers[id] = (finger.touchID, finger.fingerID);
        return id;
    }

    public void Remove(int id) => fingers[id] = null;

    public void Clear() => fingers.Clear();
}
