using System.Diagnostics.CodeAnalysis;

namespace Mobbi;

/// <summary>
/// The base of what children touch. Each gesture is raised as an event first and then handed to the handler of the same name. Which
/// gestures there are is up to the <see cref="MobbiTouchInput"/> beside it; a scene that adds none gets the usual one.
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

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class => (component = this.Get<T>()) is not null;

    /// <inheritdoc cref="MobbiTouchInput.CancelDrag"/>
    public virtual void CancelDrag() => touchInput.CancelDrag();

    protected override void OnCreated() => input = MobbiTouchInput.Connect(this, HandleTouch);

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    protected virtual void HandleDragUpdate(PointerEvent eventData) { }

    protected virtual void HandleDragBegin(PointerEvent eventData) { }

    protected virtual void HandleTap() { }

    protected virtual void HandleLongPressBegin() { }

    protected virtual void HandleLongPressEnd(float longPressDuration) { }

    protected virtual void HandleSwipe(float distance, MobbiTouchInputType type) { }

    protected virtual void HandleDragEnd(PointerEvent eventData) { }

    protected virtual void HandleTouchBegin(PointerEvent eventData) { }

    protected virtual void HandleTouchEnd(PointerEvent eventData) { }

    /// <summary>Before anybody hears that a drag begins.</summary>
    private protected virtual void LeaveForDrag() { }

    /// <summary>Before anybody hears that it has been let go: what lies over its goal belongs there.</summary>
    private protected virtual void SettleAfterDrag(PointerEvent finger) { }

    /// <summary>Before anybody hears of a tap that was a short drag at first.</summary>
    private protected virtual void RecoverFromSlip() { }

    void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType)
    {
        // Only what is dragged onto it comes without a finger, and is no gesture.
        if (eventData is not { } finger) return;
        switch (eventType)
        {
            case MobbiTouchInputType.Tap:
                if (finger.IsDragging) RecoverFromSlip();
                OnTap?.Invoke(this);
                HandleTap();
                break;

            case MobbiTouchInputType.DragBegin:
                LeaveForDrag();
                OnDragBegin?.Invoke(this, finger);
                // Whoever heard of it may have taken it from the finger again.
                if (IsDragging) HandleDragBegin(finger);
                break;

            case MobbiTouchInputType.DragUpdate:
                OnDragUpdate?.Invoke(this, finger);
                HandleDragUpdate(finger);
                break;

            case MobbiTouchInputType.DragEnd:
                // A drag that was cancelled under the finger settles nowhere.
                if (!finger.IsDown) SettleAfterDrag(finger);
                OnDragEnd?.Invoke(this, finger);
                HandleDragEnd(finger);
                break;

            case MobbiTouchInputType.LongPressBegin:
                OnLongPressBegin?.Invoke(this);
                HandleLongPressBegin();
                break;

            case MobbiTouchInputType.LongPressEnd:
                OnLongPressEnd?.Invoke(this, eventValue);
                HandleLongPressEnd(eventValue);
                break;

            case >= MobbiTouchInputType.SwipeUp and <= MobbiTouchInputType.SwipeRight:
                OnSwipe?.Invoke(this, eventValue, eventType);
                HandleSwipe(eventValue, eventType);
                break;

            case MobbiTouchInputType.TouchBegin:
                OnTouchBegin?.Invoke(this, finger);
                HandleTouchBegin(finger);
                break;

            case MobbiTouchInputType.TouchEnd:
                OnTouchEnd?.Invoke(this, finger);
                HandleTouchEnd(finger);
                break;
        }
    }
}
