namespace Mobbi.PrivateEvents;

/// <summary>
/// Handler that is called in each frame in which an object is dragged. The handler must move the object to the new position and rotation
/// immediately.
/// </summary>
public delegate void DragUpdateEvent(Vector3 position, Quaternion rotation, PointerEvent pointer);
