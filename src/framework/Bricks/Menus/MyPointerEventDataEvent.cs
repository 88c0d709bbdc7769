namespace Mobbi;

/// <summary>Handler for the drag events of a scroll view.</summary>
public delegate void MyPointerEventDataEvent(PointerEvent pointer);
