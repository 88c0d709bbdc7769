namespace Mobbi.PrivateEvents;

/// <summary>Handles the movement of a dragged object. The handler has to apply the new position and rotation at once.</summary>
public delegate void DragUpdateEvent(Vector3 position, Quaternion rotation, PointerEvent pointer);
