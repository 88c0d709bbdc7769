using System.Diagnostics.CodeAnalysis;

namespace Mobbi;

/// <summary>Anything that answers to fingers, for those who want to hear of it without knowing what it is.</summary>
public interface ITouchable
{
    event Action<ITouchable, PointerEvent>? OnDragBegin;

    event Action<ITouchable, PointerEvent>? OnDragUpdate;

    event Action<ITouchable, PointerEvent>? OnDragEnd;

    event Action<ITouchable>? OnLongPressBegin;

    /// <summary>With the seconds of <see cref="MobbiTouchInputType.LongPressEnd"/>.</summary>
    event Action<ITouchable, float>? OnLongPressEnd;

    event Action<ITouchable>? OnTap;

    /// <summary>With the pixels and the way.</summary>
    event Action<ITouchable, float, MobbiTouchInputType>? OnSwipe;

    /// <summary>Switched off, it hears of no touch, and one that is under way ends.</summary>
    bool IsTouchable { get; set; }

    bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class;

    Transform transform { get; }
}
