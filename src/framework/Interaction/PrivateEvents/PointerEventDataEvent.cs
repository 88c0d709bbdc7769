namespace Mobbi.PrivateEvents;

/// <summary>Handles a pointer event.</summary>
public delegate void PointerEventDataEvent(PointerEvent pointer);
