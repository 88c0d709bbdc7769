namespace Mobbi.PrivateEvents;

/// <summary>What a finger did.</summary>
public delegate void PointerEventDataEvent(PointerEvent finger);
