using System.Diagnostics.CodeAnalysis;

namespace Mobbi;

/// <summary>
/// Base class for objects that react to touch gestures. Each gesture raises an event, and then calls the matching handler. Gestures are
/// detected by the <see cref="MobbiTouchInput"/> on the same object, which is added if missing.
/// </summary>
public abstract class AbstractTouchable : Component, ITouchable
{
    MobbiTouchInput? input;
    bool isTouchable = true;

    public event Action<ITouchable, PointerEvent>? OnDragBegin, OnDragUpdate, OnDragEnd, OnTouchBegin, OnTouchEnd;

    public event Action<ITouchable>? OnLongPressBegin;

    /// <inheritdoc/>
    public event Action<ITouchable, float>? OnLongPressEnd;

    public event Action<ITouchable>? OnTap;

    /// <inheritdoc/>
    public event Action<ITouchable, float, MobbiTouchInputType>? OnSwipe;

    /// <inheritdoc/>
    public virtual bool IsTouchable
    {
        get => isTouchable;
        set
        {
            isTouchable = value;
            touchInput.SetInteractive(value);
        }
    }

    public bool IsTappable
    {
        get => touchInput.IsTappable;
        set => touchInput.IsTappable = value;
    }

    public bool IsLongPressable
    {
        get => touchInput.IsLongPressable;
        set => touchInput.IsLongPressable = value;
    }

    /// <inheritdoc cref="MobbiTouchInput.IsDraggable"/>
    public bool IsDraggable
    {
        get => touchInput.IsDraggable;
        set => touchInput.IsDraggable = value;
    }

    /// <inheritdoc cref="MobbiTouchInput.IsSwipeable"/>
    public bool IsSwipeable
    {
        get => touchInput.IsSwipeable;
        set => touchInput.IsSwipeable = value;
    }

    public bool IsDragging => touchInput.IsDragging;

    Transform ITouchable.transform => Transform;

    protected MobbiTouchInput touchInput => input ??= Object.GetOrAdd<MobbiTouchInput>();

    protected override void OnCreated() => input = MobbiTouchInput.Connect(this, HandleTouch);

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    void HandleTouch(PointerEvent? pointer, float eventValue, MobbiTouchInputType eventType)
    {
        // An event without a pointer is not a gesture, but was raised because another item was dragged onto the object.
        if (pointer is null) return;
        switch (eventType)
        {
            case MobbiTouchInputType.Tap:
                RaiseTap(pointer);
                break;

            case MobbiTouchInputType.DragBegin:
                RaiseDragBegin(pointer);
                break;

            case MobbiTouchInputType.DragUpdate:
                OnDragUpdate?.Invoke(this, pointer);
                HandleDragUpdate(pointer);
                break;

            case MobbiTouchInputType.DragEnd:
                RaiseDragEnd(pointer);
                break;

            case MobbiTouchInputType.LongPressBegin:
                OnLongPressBegin?.Invoke(this);
                HandleLongPressBegin();
                break;

            case MobbiTouchInputType.LongPressEnd:
                OnLongPressEnd?.Invoke(this, eventValue);
                HandleLongPressEnd(eventValue);
                break;

            case MobbiTouchInputType.SwipeUp or MobbiTouchInputType.SwipeDown or MobbiTouchInputType.SwipeLeft
                or MobbiTouchInputType.SwipeRight:
                OnSwipe?.Invoke(this, eventValue, eventType);
                HandleSwipe(eventValue, eventType);
                break;

            case MobbiTouchInputType.TouchBegin:
                OnTouchBegin?.Invoke(this, pointer);
                HandleTouchBegin(pointer);
                break;

            case MobbiTouchInputType.TouchEnd:
                OnTouchEnd?.Invoke(this, pointer);
                HandleTouchEnd(pointer);
                break;
        }
    }

    void RaiseTap(PointerEvent pointer)
    {
        OnTap?.Invoke(this);
        HandleTap();
    }

    void RaiseDragBegin(PointerEvent pointer)
    {
        PrepareForDrag();
        OnDragBegin?.Invoke(this, pointer);
        bool wasCancelledByListener = !IsDragging;
        if (!wasCancelledByListener) HandleDragBegin(pointer);
    }

    void RaiseDragEnd(PointerEvent pointer)
    {
        // If the drag is cancelled while the pointer is still down, the object does not snap to a target.
        bool wasCancelled = pointer.IsDown;
        if (!wasCancelled) SnapAfterDrag(pointer);
        OnDragEnd?.Invoke(this, pointer);
        HandleDragEnd(pointer);
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class
    {
        component = this.Get<T>();
        return component is not null;
    }

    /// <inheritdoc cref="MobbiTouchInput.CancelDrag"/>
    public virtual void CancelDrag() => touchInput.CancelDrag();

    protected virtual void HandleTouchBegin(PointerEvent pointer) { }

    protected virtual void HandleTap() { }

    protected virtual void HandleLongPressBegin() { }

    protected virtual void HandleLongPressEnd(float longPressDuration) { }

    /// <summary>Called before <see cref="OnDragBegin"/> is raised, to prepare the object for the drag. Has no effect by default.</summary>
    private protected virtual void PrepareForDrag() { }

    protected virtual void HandleDragBegin(PointerEvent pointer) { }

    protected virtual void HandleDragUpdate(PointerEvent pointer) { }

    /// <summary>
    /// Called when the pointer is released after a drag, before <see cref="OnDragEnd"/> is raised, to snap the object to a target. Has no
    /// effect by default.
    /// </summary>
    private protected virtual void SnapAfterDrag(PointerEvent pointer) { }

    protected virtual void HandleDragEnd(PointerEvent pointer) { }

    protected virtual void HandleSwipe(float distance, MobbiTouchInputType type) { }

    protected virtual void HandleTouchEnd(PointerEvent pointer) { }
}
