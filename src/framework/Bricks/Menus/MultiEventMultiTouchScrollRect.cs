namespace Mobbi;

/// <summary>A scroll view that follows one finger, whatever others do meanwhile, and tells about it.</summary>
public class MultiEventMultiTouchScrollRect : UiScrollView
{
    const int NoPointer = -100;

    int pid = NoPointer;
    bool isDragged;

    /// <summary>Told after the view has followed.</summary>
    public event MyPointerEventDataEvent? onBeginDrag, onDrag, onEndDrag;

    public override void OnDragBegin(PointerEvent pointer)
    {
        if (isDragged && Pointers.Fingers.Count > 1) return;
        isDragged = true;
        pid = pointer.Id;
        base.OnDragBegin(pointer);
        onBeginDrag?.Invoke(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (pointer.Id != pid) return;
        base.OnDrag(pointer);
        onDrag?.Invoke(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        // Should the end of a drag get lost, the last finger ends it.
        if (!isDragged || pointer.Id != pid && Pointers.Fingers.Count != 1) return;
        isDragged = false;
        pid = NoPointer;
        base.OnDragEnd(pointer);
        onEndDrag?.Invoke(pointer);
    }
}
