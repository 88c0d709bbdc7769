namespace Mobbi.PrivateEvents;

/// <summary>A gesture; see <see cref="MobbiTouchInputType"/> for the value.</summary>
public delegate void MobbiTouchEvent(PointerEvent? finger, float value, MobbiTouchInputType type);
