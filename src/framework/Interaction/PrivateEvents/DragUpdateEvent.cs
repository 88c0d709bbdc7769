namespace Mobbi.PrivateEvents;

/// <summary>
/// Handler called once per frame during a drag. It must immediately apply the new position and rotation to the dragged object.
/// </summary>
public delegate void DragUpdateEvent(Vector3 position, Quaternion rotation, PointerEvent pointer);
