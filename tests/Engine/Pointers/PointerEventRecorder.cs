namespace Toybox.Engine.Tests;

/// <summary>
/// Test component that records the pointer events of its object in the <see cref="PointerEventLog"/>. "(drag)" marks events during a
/// drag, and "of another" marks events of a pointer that did not press this object.
/// </summary>
class PointerEventRecorder : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    /// <summary>Pointer that pressed the object most recently.</summary>
    public PointerEvent? pressedPointer;

    /// <summary>Called when the object is pressed.</summary>
    public Action<PointerEvent>? onPressed;

    /// <summary>Called every frame while the object is being dragged.</summary>
    public Action<PointerEvent>? onDragged;

    public void OnPointerDown(PointerEvent pointer)
    {
        pressedPointer = pointer;
        Record("down", pointer);
        onPressed?.Invoke(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) => Record("up", pointer);

    public void OnPointerClick(PointerEvent pointer) => Record("click", pointer);

    public void OnDragBegin(PointerEvent pointer) => Record("begin", pointer);

    public void OnDrag(PointerEvent pointer)
    {
        Record("drag", pointer);
        onDragged?.Invoke(pointer);
    }

    public void OnDragEnd(PointerEvent pointer) => Record("end", pointer);

    void Record(string eventName, PointerEvent pointer)
    {
        string ownership = pointer == pressedPointer ? "" : " of another";
        string dragMark = pointer.IsDragging ? " (drag)" : "";
        PointerEventLog.Record($"{Name} {eventName}{ownership}{dragMark}");
    }
}
