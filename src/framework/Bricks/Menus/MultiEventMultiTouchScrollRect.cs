namespace Mobbi;

/// <summary>A scroll view that follows one finger, whatever others do meanwhile, and tells about it.</summary>
public class MultiEventMultiTouchScrollRect : UiScrollView
{
    const int Nobody = -100;

    int pid = Nobody;
    bool isDragged;

    /// <summary>Told after the view has followed.</summary>
    public event MyPointerEventDataEvent? onBeginDrag, onDrag, onEndDrag;

    public override void OnDragBegin(PointerEvent finger)
    {
        if (isDragged && Pointers.Fingers.Count > 1) return;
        isDragged = true;
        pid = finger.Id;
        base.OnDragBegin(finger);
        onBeginDrag?.Invoke(finger);
    }

    public override void OnDrag(PointerEvent finger)
    {
        if (finger.Id != pid) return;
        base.OnDrag(finger);
        onDrag?.Invoke(finger);
    }

    public override void OnDragEnd(PointerEvent finger)
    {
        // Should the end of a drag get lost, the last finger ends it.
        if (!isDragged || finger.Id != pid && Pointers.Fingers.Count != 1) return;
        isDragged = false;
        pid = Nobody;
        base.OnDragEnd(finger);
        onEndDrag?.Invoke(finger);
    }
}
