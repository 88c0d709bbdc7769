namespace Mobbi;

/// <summary>Types of touch events. Each event has a value, which is 0 unless stated otherwise.</summary>
public enum MobbiTouchInputType
{
    None,

    /// <summary>A short touch. The value is its duration in seconds.</summary>
    Tap,
    DragBegin,

    /// <summary>
    /// The pointer has moved during a drag. The value is the square of the distance since the last update, in square pixels.
    /// </summary>
    DragUpdate,

    /// <summary>A drag has ended. The value is the square of the distance from its start, in square pixels.</summary>
    DragEnd,
    LongPressBegin,

    /// <summary>
    /// A long press has ended. The value is the time beyond <see cref="MobbiTouchInput.TapAndSwipeDetectionTime"/> in seconds, or the whole
    /// duration if the long press has become a drag.
    /// </summary>
    LongPressEnd,

    /// <summary>An upward swipe. The value of each swipe event is the length of the swipe in pixels.</summary>
    SwipeUp,
    SwipeDown,
    SwipeLeft,
    SwipeRight,

    /// <summary>Another object was dragged onto this one. The value is chosen by the caller.</summary>
    ItemDraggedOn,
    ItemDraggedOff,

    /// <summary>The first event of each touch.</summary>
    TouchBegin,

    /// <summary>The last event of each touch.</summary>
    TouchEnd,
}
