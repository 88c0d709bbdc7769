namespace Mobbi.PrivateEvents;

/// <summary>Handler for pointer events, such as a tap or the start of a drag.</summary>
public delegate void PointerEventDataEvent(PointerEvent pointer);
