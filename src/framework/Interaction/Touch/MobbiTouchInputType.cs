namespace Mobbi;

/// <summary>Types of touch events. Each event carries a value, which is 0 unless stated otherwise.</summary>
public enum MobbiTouchInputType
{
    None,

    /// <summary>A short touch. The value is its duration in seconds.</summary>
    Tap,
    DragBegin,

    /// <summary>
    /// The pointer has moved during a drag. The value is the square of the distance since the last frame, in square pixels.
    /// </summary>
    DragUpdate,

    /// <summary>A drag has ended. The value is the square of the distance between its start and its end, in square pixels.</summary>
    DragEnd,
    LongPressBegin,

    /// <summary>
    /// A long press has ended. The value is its duration in excess of <see cref="MobbiTouchInput.TapAndSwipeDetectionTime"/>, in seconds.
    /// If the long press turns into a drag, it is the full duration.
    /// </summary>
    LongPressEnd,

    /// <summary>An upward swipe. For swipes in all directions, the value is the length in pixels.</summary>
    SwipeUp,
    SwipeDown,
    SwipeLeft,
    SwipeRight,

    /// <summary>Another object was dragged onto this one. The value is custom data from the caller.</summary>
    ItemDraggedOn,
    ItemDraggedOff,

    /// <summary>The first event of each touch.</summary>
    TouchBegin,

    /// <summary>The last event of each touch.</summary>
    TouchEnd,
}
