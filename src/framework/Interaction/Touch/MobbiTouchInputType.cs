namespace Mobbi;

/// <summary>What a finger does to an object; see <see cref="MobbiTouchInput.OnTouch"/> for the number that comes with each.</summary>
public enum MobbiTouchInputType
{
    None,

    /// <summary>Seconds that it was held.</summary>
    Tap,
    DragBegin,

    /// <summary>Square of the pixels that the finger has moved.</summary>
    DragUpdate,

    /// <summary>Square of the pixels from where it came down.</summary>
    DragEnd,
    LongPressBegin,

    /// <summary>Seconds that it was held beyond those that make a long press; all of them if a drag ended it.</summary>
    LongPressEnd,

    /// <summary>Pixels, as for the other ways.</summary>
    SwipeUp,
    SwipeDown,
    SwipeLeft,
    SwipeRight,

    /// <summary>Something else was dragged here; the number is the caller's.</summary>
    ItemDraggedOn,
    ItemDraggedOff,

    /// <summary>The first thing that is told of a touch.</summary>
    TouchBegin,

    /// <summary>The last one.</summary>
    TouchEnd,
}
