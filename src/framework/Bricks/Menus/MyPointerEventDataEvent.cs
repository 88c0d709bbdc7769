namespace Mobbi;

/// <summary>What the finger does that drags a menu.</summary>
public delegate void MyPointerEventDataEvent(PointerEvent pointer);
