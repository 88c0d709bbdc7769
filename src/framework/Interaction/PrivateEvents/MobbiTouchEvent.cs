namespace Mobbi.PrivateEvents;

/// <summary>Handler for touch events. See <see cref="MobbiTouchInputType"/> for the meaning of the value for each event type.</summary>
public delegate void MobbiTouchEvent(PointerEvent? pointer, float value, MobbiTouchInputType type);
