using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// Makes taps, long presses, drags and swipes of what a finger does to its object. It follows one finger at a time; others are ignored
/// until that one has gone.
/// </summary>
public class MobbiTouchInput : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    /// <summary>Seconds: a shorter touch is a tap, a longer one a long press, and a swipe has to be over by then.</summary>
    public const float TapAndSwipeDetectionTime = .3f;

    /// <summary>Pixels along one edge of the screen that make a swipe.</summary>
    public const float SwipeThreshold = 200;

    /// <summary>To be set with the scene; the properties of the same names are for while it plays.</summary>
    public bool isTappable = true, isLongPressable = true, isDraggable = true, isSwipeable;

    float pointerDownTime;
    Vector2 pointerDownPosition;
    bool hasFiredLongPressBegin, isAnswered, hasSlipped;
    AttachPoint? pointBeforeDrag;
    TouchSettings? storedSettings;
    PrivateEvents.MobbiTouchEvent? onClumsyTap;

    /// <summary>Which gestures are looked for.</summary>
    public readonly record struct TouchSettings(bool IsTappable, bool IsLongPressable, bool IsDraggable, bool IsSwipeable);

    /// <summary>All that it finds. See <see cref="MobbiTouchInputType"/> for what the number means.</summary>
    public event PrivateEvents.MobbiTouchEvent? OnTouch;

    /// <summary>
    /// The same for those who do not answer long presses. Small hands press slowly and slip, so one that is lifted where it went down is a
    /// tap here, unless somebody has answered it and made <see cref="PointerEvent.CanClick"/> false. So is one that has strayed by less
    /// than a fingertip, after the end of the drag that it has become; not so if that has brought the thing onto another point.
    /// </summary>
    public event PrivateEvents.MobbiTouchEvent? OnPlainTouch
    {
        add
        {
            OnTouch += value;
            onClumsyTap += value;
        }
        remove
        {
            OnTouch -= value;
            onClumsyTap -= value;
        }
    }

    /// <summary>The touch that it follows.</summary>
    public PointerEvent? TouchData { get; set; }

    public bool IsDragging { get; private set; }

    public bool IsTappable
    {
        get => isTappable;
        set
        {
            isTappable = value;
            Stored = Stored with { IsTappable = value };
        }
    }

    public bool IsLongPressable
    {
        get => isLongPressable;
        set
        {
            isLongPressable = value;
            Stored = Stored with { IsLongPressable = value };
        }
    }

    /// <summary>What can be dragged cannot be swiped.</summary>
    public bool IsDraggable
    {
        get => isDraggable;
        set
        {
            isDraggable = value;
            Stored = Stored with { IsDraggable = value };
            if (value) IsSwipeable = false;
        }
    }

    /// <summary>What can be swiped cannot be dragged.</summary>
    public bool IsSwipeable
    {
        get => isSwipeable;
        set
        {
            isSwipeable = value;
            Stored = Stored with { IsSwipeable = value };
            if (value) IsDraggable = false;
        }
    }

    bool IDragListener.CanBeDragged => isDraggable || isSwipeable;

    bool IsGestureEnabled => isTappable || isLongPressable || isDraggable || isSwipeable;

    TouchSettings Current
    {
        get => new(isTappable, isLongPressable, isDraggable, isSwipeable);
        set => (isTappable, isLongPressable, isDraggable, isSwipeable) = value;
    }

    // The gestures that it has when it is interactive, also if they were set before it was created.
    TouchSettings Stored
    {
        get => storedSettings ?? Current;
        set => storedSettings = value;
    }

    /// <summary>Lets a component hear what fingers do to its object. It adds the input if there is none.</summary>
    public static MobbiTouchInput Connect(Component to, PrivateEvents.MobbiTouchEvent listener)
    {
        var input = to.Object.GetOrAdd<MobbiTouchInput>();
        // The copy of one that was in play is connected already.
        input.OnPlainTouch -= listener;
        input.OnPlainTouch += listener;
        return input;
    }

    public void ToggleOffSwiping()
    {
        if (isDraggable) IsSwipeable = false;
    }

    public void ToggleOffDragging()
    {
        if (isSwipeable) IsDraggable = false;
    }

    /// <summary>Switches all gestures off, and later those on again that it had. A touch that is under way ends.</summary>
    public void SetInteractive(bool value)
    {
        if (!value) CancelDrag();
        storedSettings ??= Current;
        Current = value ? Stored : default;
    }

    /// <summary>Ends the touch as if the finger had let go of a drag.</summary>
    public void CancelDrag()
    {
        if (TouchData is { } finger) OnEndDrag(finger);
    }

    /// <summary>For whoever drags something onto this object.</summary>
    public void TriggerItemDraggedOn(float userData) => OnTouch?.Invoke(TouchData, userData, MobbiTouchInputType.ItemDraggedOn);

    /// <inheritdoc cref="TriggerItemDraggedOn"/>
    public void TriggerItemDraggedOff(float userData) => OnTouch?.Invoke(TouchData, userData, MobbiTouchInputType.ItemDraggedOff);

    public void OnPointerDown(PointerEvent eventData)
    {
        LeaveLostFinger();
        if (TouchData is not null || !IsGestureEnabled) return;
        TouchData = eventData;
        pointerDownPosition = eventData.Position;
        pointerDownTime = 0;
        hasFiredLongPressBegin = isAnswered = hasSlipped = false;
        OnTouch?.Invoke(eventData, 0, MobbiTouchInputType.TouchBegin);
    }

    public void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != TouchData) return;
        isAnswered = !eventData.CanClick;
        pointBeforeDrag = this.Get<IAttachable>()?.AttachPoint;
        if (!isDraggable && !isSwipeable) return;
        if (hasFiredLongPressBegin && isLongPressable) OnTouch?.Invoke(eventData, pointerDownTime, MobbiTouchInputType.LongPressEnd);
        // Whoever heard of the long press may have switched dragging off, or ended the touch.
        if (!isDraggable || eventData != TouchData) return;
        IsDragging = true;
        OnTouch?.Invoke(eventData, 0, MobbiTouchInputType.DragBegin);
        isAnswered |= !eventData.CanClick;
    }

    public void OnDrag(PointerEvent eventData)
    {
        if (eventData != TouchData) return;
        if (isDraggable)
            OnTouch?.Invoke(eventData, eventData.Delta.LengthSquared(), MobbiTouchInputType.DragUpdate);
    }

    /// <summary>Ends a touch that has not become a drag.</summary>
    public void OnPointerUp(PointerEvent eventData)
    {
        if (eventData != TouchData) return;
        if (eventData.IsDragging)
        {
            hasSlipped = !isAnswered && ScreenBounds.IsSloppyTap(eventData, carries: isDraggable);
            return;
        }
        TouchData = null;
        float held = pointerDownTime;
        if (held < TapAndSwipeDetectionTime)
        {
            // What was switched off under the finger has not been tapped.
            if (isTappable && IsActiveAndEnabled) OnTouch?.Invoke(eventData, held, MobbiTouchInputType.Tap);
        }
        else
        {
            if (isLongPressable) OnTouch?.Invoke(eventData, held - TapAndSwipeDetectionTime, MobbiTouchInputType.LongPressEnd);
            if (isTappable && IsActiveAndEnabled && eventData.CanClick) onClumsyTap?.Invoke(eventData, held, MobbiTouchInputType.Tap);
        }
        TellEnd(eventData);
    }

    public void OnEndDrag(PointerEvent eventData)
    {
        if (eventData != TouchData) return;
        bool wasDraggable = isDraggable;
        TouchData = null;
        IsDragging = false;
        if (wasDraggable)
            OnTouch?.Invoke(eventData, Vector2.DistanceSquared(pointerDownPosition, eventData.Position), MobbiTouchInputType.DragEnd);
        else if (isSwipeable && pointerDownTime <= TapAndSwipeDetectionTime) CheckSwipe(eventData);
        if (hasSlipped && isTappable && IsActiveAndEnabled && this.Get<IAttachable>()?.AttachPoint == pointBeforeDrag)
            onClumsyTap?.Invoke(eventData, pointerDownTime, MobbiTouchInputType.Tap);
        TellEnd(eventData);
    }

    void IDragBegin.OnDragBegin(PointerEvent finger) => OnBeginDrag(finger);

    void IDragEnd.OnDragEnd(PointerEvent finger) => OnEndDrag(finger);

    protected override void OnCreated()
    {
        // A copy has no touch of its own yet, and one that was not interactive still knows what it can do.
        TouchData = null;
        IsDragging = false;
        if (IsGestureEnabled) storedSettings = Current;
    }

    protected override void OnEnabled() => TransitionSystem.Instance.OrNull()?.OnTransitionStart += CancelDrag;

    protected override void OnDisabled() => TransitionSystem.Instance.OrNull()?.OnTransitionStart -= CancelDrag;

    protected override void OnUpdate()
    {
        LeaveLostFinger();
        if (TouchData is not { } finger) return;
        if (!finger.IsDragging && !hasFiredLongPressBegin && isLongPressable && pointerDownTime > TapAndSwipeDetectionTime)
        {
            hasFiredLongPressBegin = true;
            OnTouch?.Invoke(finger, 0, MobbiTouchInputType.LongPressBegin);
        }
        pointerDownTime += Time.Delta;
    }

    // Nobody told it that the finger was lifted, if it was switched off then or another object had taken over.
    void LeaveLostFinger()
    {
        if (TouchData is { IsDown: false }) CancelDrag();
    }

    void CheckSwipe(PointerEvent finger)
    {
        Vector2 way = finger.Position - pointerDownPosition, far = Vector2.Abs(way);
        if (far.X < SwipeThreshold && far.Y < SwipeThreshold) return;
        if (far.Y > far.X) OnTouch?.Invoke(finger, far.Y, way.Y > 0 ? MobbiTouchInputType.SwipeUp : MobbiTouchInputType.SwipeDown);
        else OnTouch?.Invoke(finger, far.X, way.X > 0 ? MobbiTouchInputType.SwipeRight : MobbiTouchInputType.SwipeLeft);
    }

    void TellEnd(PointerEvent finger)
    {
        if (IsGestureEnabled) OnTouch?.Invoke(finger, 0, MobbiTouchInputType.TouchEnd);
    }
}
