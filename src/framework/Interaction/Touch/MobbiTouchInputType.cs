namespace Mobbi;

/// <summary>Types of touch events. Each event has a value, which is 0 unless stated otherwise.</summary>
public enum MobbiTouchInputType
{
    None,

    /// <summary>A short touch. The value is its duration in seconds.</summary>
    Tap,
    DragBegin,

    /// <summary>The pointer has moved. The value is the squared distance since the last update, in pixels.</summary>
    DragUpdate,

    /// <summary>A drag has ended. The value is the squared distance from its start, in pixels.</summary>
    DragEnd,
    LongPressBegin,

    /// <summary>
    /// A long press has ended. The value is the time beyond <see cref="MobbiTouchInput.TapAndSwipeDetectionTime"/> in seconds, or the whole
    /// duration if the long press has become a drag.
    /// </summary>
    LongPressEnd,

    /// <summary>Upward swipe. As for the other directions, the value of the input event is the length of the swipe in pixels.</summary>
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
