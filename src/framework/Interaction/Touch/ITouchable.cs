using System.Diagnostics.CodeAnalysis;

namespace Mobbi;

/// <summary>Object that raises events for touch gestures.</summary>
public interface ITouchable
{
    event Action<ITouchable, PointerEvent>? OnDragBegin;

    event Action<ITouchable, PointerEvent>? OnDragUpdate;

    event Action<ITouchable, PointerEvent>? OnDragEnd;

    event Action<ITouchable>? OnLongPressBegin;

    /// <summary>
    /// Raised at the end of a long press. The value is a time in seconds; see <see cref="MobbiTouchInputType.LongPressEnd"/>.
    /// </summary>
    event Action<ITouchable, float>? OnLongPressEnd;

    event Action<ITouchable>? OnTap;

    /// <summary>Raised at the end of a swipe, with its length in pixels and its direction.</summary>
    event Action<ITouchable, float, MobbiTouchInputType>? OnSwipe;

    /// <summary>Whether the object reacts to touch. Setting this to false ends a touch in progress.</summary>
    bool IsTouchable { get; set; }

    bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class;

    Transform transform { get; }
}
