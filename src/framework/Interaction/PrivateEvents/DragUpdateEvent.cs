namespace Mobbi.PrivateEvents;

/// <summary>Handler for the movement of a dragged object. The handler must apply the new position and rotation immediately.</summary>
public delegate void DragUpdateEvent(Vector3 position, Quaternion rotation, PointerEvent pointer);
