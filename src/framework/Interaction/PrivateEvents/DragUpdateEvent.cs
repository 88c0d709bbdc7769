namespace Mobbi.PrivateEvents;

/// <summary>The pose that a dragged thing should take now. Whoever moves it does so within the call.</summary>
public delegate void DragUpdateEvent(Vector3 position, Quaternion rotation, PointerEvent finger);
