namespace Mobbi;

/// <summary>Scroll view that follows one pointer at a time and raises events for its drag.</summary>
public class MultiEventMultiTouchScrollRect : UiScrollView
{
    // ID of the pointer that drags the view, or null.
    int? pointerId;

    bool isDragged => pointerId is not null;

    /// <summary>Raised when a drag on the scroll view begins, continues or ends, after the view has handled it.</summary>
    public event MyPointerEventDataEvent? onBeginDrag, onDrag, onEndDrag;

    public override void OnDragBegin(PointerEvent pointer)
    {
        if (isDragged && Pointers.Fingers.Count > 1) return;
        pointerId = pointer.Id;
        base.OnDragBegin(pointer);
        onBeginDrag?.Invoke(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (pointer.Id != pointerId) return;
        base.OnDrag(pointer);
        onDrag?.Invoke(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        if (!isDragged) return;
        // If the end of the drag was not reported, the last remaining pointer ends the drag.
        bool isLastPointer = Pointers.Fingers.Count == 1;
        if (pointer.Id != pointerId && !isLastPointer) return;
        pointerId = null;
        base.OnDragEnd(pointer);
        onEndDrag?.Invoke(pointer);
    }
}
