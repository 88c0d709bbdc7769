namespace Mobbi.PrivateEvents;

/// <summary>Handles a touch event. <see cref="MobbiTouchInputType"/> describes the value for each type.</summary>
public delegate void MobbiTouchEvent(PointerEvent? pointer, float value, MobbiTouchInputType type);
