namespace Mobbi.PrivateEvents;

/// <summary>
/// Handler that is called once per frame during a drag. The handler must apply the new position and rotation to the object immediately.
/// </summary>
public delegate void DragUpdateEvent(Vector3 position, Quaternion rotation, PointerEvent pointer);
