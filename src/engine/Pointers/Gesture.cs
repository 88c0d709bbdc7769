namespace Toybox;

/// <summary>
/// Gesture recogniser for a single pointer. Sends press, click, drag and drop events. Reads their receivers from the
/// <see cref="PointerEvent"/> each time, because event handlers may change them.
/// </summary>
static class Gesture
{
    public static void Press(PointerEvent pointer) => PressGesture.Begin(pointer);

    /// <summary>Moves the pointer to its latest input position, and sends hover and drag events.</summary>
    public static void Move(PointerEvent pointer)
    {
        bool hasMoved = pointer.NextPosition != pointer.Position;
        pointer.Delta += pointer.NextPosition - pointer.Position;
        pointer.Position = pointer.NextPosition;
        bool couldBeTap = pointer.MayBeTap;
        pointer.TrackMovement();
        // Objects may have moved under a stationary pointer.
        PointerHover.Update(pointer);
        // After a short movement, the touch can also become a drag while the pointer is at rest.
        bool isTapNoLonger = couldBeTap && !pointer.MayBeTap;
        if (hasMoved || isTapNoLonger) DragGesture.Continue(pointer);
    }

    public static void Release(PointerEvent pointer)
    {
        Move(pointer);
        pointer.IsDown = false;
        PointerListeners.Send<IPointerUp>(pointer.Pressed, pointer, static (listener, pointer) => listener.OnPointerUp(pointer));
        ClickGesture.Click(pointer);
        pointer.Pressed = null;
        ClickGesture.TapNearMiss(pointer);
        DragGesture.Drop(pointer);
        DragGesture.End(pointer);
        PointerHover.End(pointer);
    }

    public static void Cancel(PointerEvent pointer)
    {
        pointer.IsDown = false;
        PressGesture.Cancel(pointer);
        DragGesture.End(pointer);
        PointerHover.End(pointer);
    }

    /// <inheritdoc cref="Pointers.Transfer"/>
    public static void Transfer(PointerEvent pointer, SceneObject to)
    {
        pointer.Delta = default;
        pointer.EnteredObject = to;
        pointer.Pressed = to;
        pointer.Dragged = to;
        PointerListeners.Send<IPointerDown>(to, pointer, static (listener, pointer) => listener.OnPointerDown(pointer));
        if (pointer.IsDragging)
            PointerListeners.Send<IDragBegin>(pointer.Dragged, pointer, static (listener, pointer) => listener.OnDragBegin(pointer));
    }

    /// <summary>
    /// Ends the press or drag of an object that has been deactivated. It still receives the pointer up or drag end event.
    /// </summary>
    public static void ReleaseInactive(PointerEvent pointer)
    {
        if (pointer.Pressed is { } pressed && MustRelease(pointer, pressed))
        {
            PressGesture.Cancel(pointer, includeInactive: true);
            if (!pointer.IsDragging && pointer.Dragged == pressed) pointer.Dragged = null;
        }
        if (pointer.Dragged is { IsActiveInHierarchy: false }) DragGesture.End(pointer, includeInactive: true);
    }

    static bool MustRelease(PointerEvent pointer, SceneObject pressed) =>
        !pressed.IsActiveInHierarchy || !pointer.IsDragging && PressGesture.HasLostAllColliders(pointer, pressed);
}
