namespace Mobbi.PrivateEvents;

/// <summary>Handler for a touch event. <see cref="MobbiTouchInputType"/> describes the value for each event type.</summary>
public delegate void MobbiTouchEvent(PointerEvent? pointer, float value, MobbiTouchInputType type);
