namespace Mobbi;

/// <summary>Detects taps, long presses, drags and swipes on an object. Tracks one pointer at a time.</summary>
public class MobbiTouchInput : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    /// <summary>Maximum duration of a tap or swipe, in seconds. Longer touches are long presses.</summary>
    public const float TapAndSwipeDetectionTime = .3f;

    /// <summary>Minimum horizontal or vertical distance of a swipe, in pixels.</summary>
    public const float SwipeThreshold = 200;

    /// <summary>Whether taps are detected initially. At runtime, use <see cref="IsTappable"/>.</summary>
    public bool isTappable = true;

    /// <summary>Whether long presses are detected initially. At runtime, use <see cref="IsLongPressable"/>.</summary>
    public bool isLongPressable = true;

    /// <summary>Whether drags are detected initially. At runtime, use <see cref="IsDraggable"/>.</summary>
    public bool isDraggable = true;

    /// <summary>Whether swipes are detected initially. At runtime, use <see cref="IsSwipeable"/>.</summary>
    public bool isSwipeable;

    /// <summary>
    /// Whether a drag only begins once the pointer has moved by more than a fingertip's width. Set this if a drag does not move the object,
    /// but takes a copy from it or draws a line, for example.
    /// </summary>
    public bool requiresDeliberateDrag;

    float pointerDownTime;
    Vector2 pointerDownPosition;
    bool hasFiredLongPressBegin;

    // Whether the current drag counts as a tap whose finger slips.
    bool isSlippingTap;

    TouchSettings? storedSettings;
    PrivateEvents.MobbiTouchEvent? onLenientTap;

    /// <summary>Touch gestures that are enabled on an object.</summary>
    public readonly record struct TouchSettings(bool IsTappable, bool IsLongPressable, bool IsDraggable, bool IsSwipeable);

    /// <summary>Raised for each touch event on the object. See <see cref="MobbiTouchInputType"/> for the meaning of the value.</summary>
    public event PrivateEvents.MobbiTouchEvent? OnTouch;

    /// <summary>
    /// Like <see cref="OnTouch"/>, but more tolerant of small children's imprecise taps: long presses, and drags shorter than a fingertip's
    /// width, are also reported as taps, unless <see cref="PointerEvent.CanClick"/> is false.
    /// </summary>
    public event PrivateEvents.MobbiTouchEvent? OnTouchOrLenientTap
    {
        add
        {
            OnTouch += value;
            onLenientTap += value;
        }
        remove
        {
            OnTouch -= value;
            onLenientTap -= value;
        }
    }

    /// <summary>Pointer that is currently touching the object, or null.</summary>
    public PointerEvent? TouchData { get; set; }

    public bool IsDragging { get; private set; }

    public bool IsTappable
    {
        get => isTappable;
        set
        {
            isTappable = value;
            SettingsWhenInteractive = SettingsWhenInteractive with { IsTappable = value };
        }
    }

    public bool IsLongPressable
    {
        get => isLongPressable;
        set
        {
            isLongPressable = value;
            SettingsWhenInteractive = SettingsWhenInteractive with { IsLongPressable = value };
        }
    }

    /// <summary>Whether drags on the object are detected. Setting this to true disables swipes.</summary>
    public bool IsDraggable
    {
        get => isDraggable;
        set
        {
            isDraggable = value;
            SettingsWhenInteractive = SettingsWhenInteractive with { IsDraggable = value };
            if (value) IsSwipeable = false;
        }
    }

    /// <summary>Whether swipes on the object are detected. Setting this to true disables drags.</summary>
    public bool IsSwipeable
    {
        get => isSwipeable;
        set
        {
            isSwipeable = value;
            SettingsWhenInteractive = SettingsWhenInteractive with { IsSwipeable = value };
            if (value) IsDraggable = false;
        }
    }

    bool IDragListener.CanBeDragged => isDraggable || isSwipeable;

    bool IDragListener.RequiresDeliberateDrag => requiresDeliberateDrag || !isDraggable;

    bool IsGestureEnabled => isTappable || isLongPressable || isDraggable || isSwipeable;

    // An object that was disabled during the touch does not receive the tap.
    bool CanReceiveTap => isTappable && IsActiveAndEnabled;

    TouchSettings ActiveSettings
    {
        get => new(isTappable, isLongPressable, isDraggable, isSwipeable);
        set
        {
            isTappable = value.IsTappable;
            isLongPressable = value.IsLongPressable;
            isDraggable = value.IsDraggable;
            isSwipeable = value.IsSwipeable;
        }
    }

    // The gestures that are enabled while the object is interactive. Stored while the object is not interactive.
    TouchSettings SettingsWhenInteractive
    {
        get => storedSettings ?? ActiveSettings;
        set => storedSettings = value;
    }

    /// <summary>Subscribes a listener to touch events on a component's object. Adds a touch input to the object if it has none.</summary>
    public static MobbiTouchInput Connect(Component component, PrivateEvents.MobbiTouchEvent listener)
    {
        var input = component.Object.GetOrAdd<MobbiTouchInput>();
        // A copied object may already be subscribed.
        input.OnTouchOrLenientTap -= listener;
        input.OnTouchOrLenientTap += listener;
        return input;
    }

    protected override void OnCreated()
    {
        ResetCopiedTouch();
        // If a copied object is not interactive, it keeps the stored gestures of the original.
        if (IsGestureEnabled) storedSettings = ActiveSettings;
    }

    // Resets the copied touch state. The copy of a touched object is not being touched itself.
    void ResetCopiedTouch()
    {
        TouchData = null;
        IsDragging = false;
    }

    protected override void OnEnabled() => TransitionSystem.Instance.AliveOrNull()?.OnTransitionStart += CancelDrag;

    protected override void OnDisabled() => TransitionSystem.Instance.AliveOrNull()?.OnTransitionStart -= CancelDrag;

    public void ToggleOffSwiping()
    {
        if (isDraggable) IsSwipeable = false;
    }

    public void ToggleOffDragging()
    {
        if (isSwipeable) IsDraggable = false;
    }

    /// <summary>
    /// Enables or disables touch on the object. Disabling it ends a touch in progress, and enabling it restores the previously enabled
    /// gestures.
    /// </summary>
    public void SetInteractive(bool value)
    {
        if (!value) CancelDrag();
        storedSettings ??= ActiveSettings;
        ActiveSettings = value ? SettingsWhenInteractive : default;
    }

    /// <summary>Ends the current touch on the object, as if the pointer had been released.</summary>
    public void CancelDrag()
    {
        if (TouchData is { } pointer) OnEndDrag(pointer);
    }

    /// <summary>Raises <see cref="MobbiTouchInputType.ItemDraggedOn"/>. Call this when another object is dragged onto this one.</summary>
    /// <param name="userData">Custom value for the listeners.</param>
    public void TriggerItemDraggedOn(float userData) => Raise(MobbiTouchInputType.ItemDraggedOn, TouchData, userData);

    /// <summary>Raises <see cref="MobbiTouchInputType.ItemDraggedOff"/>. Call this when another object is dragged off this one.</summary>
    /// <param name="userData">Custom value for the listeners.</param>
    public void TriggerItemDraggedOff(float userData) => Raise(MobbiTouchInputType.ItemDraggedOff, TouchData, userData);

    public void OnPointerDown(PointerEvent pointer)
    {
        EndLostTouch();
        if (TouchData is null && IsGestureEnabled) BeginTouch(pointer);
    }

    void BeginTouch(PointerEvent pointer)
    {
        TouchData = pointer;
        pointerDownPosition = pointer.Position;
        pointerDownTime = 0;
        hasFiredLongPressBegin = false;
        isSlippingTap = false;
        Raise(MobbiTouchInputType.TouchBegin, pointer);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (!IsCurrentTouch(pointer)) return;
        isSlippingTap = pointer.CanClick;
        if (!isDraggable && !isSwipeable) return;
        if (hasFiredLongPressBegin && isLongPressable) Raise(MobbiTouchInputType.LongPressEnd, pointer, pointerDownTime);
        // A listener to the long press may have disabled dragging or ended the touch.
        bool isStillDraggable = isDraggable && IsCurrentTouch(pointer);
        if (!isStillDraggable) return;
        IsDragging = true;
        Raise(MobbiTouchInputType.DragBegin, pointer);
        isSlippingTap &= pointer.CanClick;
    }

    public void OnDrag(PointerEvent pointer)
    {
        // An object that only becomes draggable while a finger moves over it is not dragged: the drag would never end.
        bool isDragged = IsCurrentTouch(pointer) && isDraggable && IsDragging;
        if (isDragged) Raise(MobbiTouchInputType.DragUpdate, pointer, pointer.Delta.LengthSquared());
    }

    protected override void OnUpdate()
    {
        EndLostTouch();
        if (TouchData is not { } pointer) return;
        bool isLongPress = !pointer.IsDragging && isLongPressable && pointerDownTime > TapAndSwipeDetectionTime;
        if (isLongPress && !hasFiredLongPressBegin) BeginLongPress(pointer);
        pointerDownTime += Time.Delta;
    }

    void BeginLongPress(PointerEvent pointer)
    {
        hasFiredLongPressBegin = true;
        Raise(MobbiTouchInputType.LongPressBegin, pointer);
    }

    // The pointer-up event was missed if the component was disabled, or if another object had taken over the touch.
    void EndLostTouch()
    {
        if (TouchData is not { IsDown: false }) return;
        isSlippingTap = false;
        CancelDrag();
    }

    bool IsCurrentTouch(PointerEvent pointer) => pointer == TouchData;

    /// <summary>Ends a tap or long press. Drags end in <see cref="OnEndDrag"/> instead.</summary>
    public void OnPointerUp(PointerEvent pointer)
    {
        if (!IsCurrentTouch(pointer)) return;
        if (pointer.IsDragging)
        {
            isSlippingTap &= pointer.MayBeTap;
            return;
        }
        TouchData = null;
        if (pointerDownTime < TapAndSwipeDetectionTime) RaiseTap(pointer);
        else RaiseLongPressEnd(pointer);
        RaiseTouchEnd(pointer);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!IsCurrentTouch(pointer)) return;
        bool endsDrag = isDraggable && IsDragging;
        TouchData = null;
        IsDragging = false;
        if (endsDrag) RaiseDragEnd(pointer);
        else if (isSwipeable && pointerDownTime <= TapAndSwipeDetectionTime) RaiseSwipe(pointer);
        if (isSlippingTap && !pointer.IsDown) RaiseLenientTap(pointer, pointerDownTime);
        RaiseTouchEnd(pointer);
    }

    void RaiseTap(PointerEvent pointer)
    {
        if (CanReceiveTap) Raise(MobbiTouchInputType.Tap, pointer, pointerDownTime);
    }

    void RaiseLongPressEnd(PointerEvent pointer)
    {
        // Stored in a local variable, because a listener can start another touch, which resets the time.
        float duration = pointerDownTime;
        if (isLongPressable) Raise(MobbiTouchInputType.LongPressEnd, pointer, duration - TapAndSwipeDetectionTime);
        if (pointer.CanClick) RaiseLenientTap(pointer, duration);
    }

    void RaiseDragEnd(PointerEvent pointer)
    {
        float squaredDistance = Vector2.DistanceSquared(pointerDownPosition, pointer.Position);
        Raise(MobbiTouchInputType.DragEnd, pointer, squaredDistance);
    }

    void RaiseSwipe(PointerEvent pointer)
    {
        var swipe = Swipe.FromMovement(pointer.Position - pointerDownPosition);
        if (swipe.Length >= SwipeThreshold) Raise(swipe.Direction, pointer, swipe.Length);
    }

    // Reports a long press or a short drag as a tap.
    void RaiseLenientTap(PointerEvent pointer, float duration)
    {
        if (CanReceiveTap) onLenientTap?.Invoke(pointer, duration, MobbiTouchInputType.Tap);
    }

    void RaiseTouchEnd(PointerEvent pointer)
    {
        if (IsGestureEnabled) Raise(MobbiTouchInputType.TouchEnd, pointer);
    }

    void Raise(MobbiTouchInputType type, PointerEvent? pointer, float value = 0) => OnTouch?.Invoke(pointer, value, type);

    void IDragBegin.OnDragBegin(PointerEvent pointer) => OnBeginDrag(pointer);

    void IDragEnd.OnDragEnd(PointerEvent pointer) => OnEndDrag(pointer);
}
