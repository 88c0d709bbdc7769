namespace Mobbi.PrivateEvents;

/// <summary>Handler for a pointer event.</summary>
public delegate void PointerEventDataEvent(PointerEvent pointer);
