namespace Toybox.Engine.Tests;

/// <summary>
/// Test component that records the pointer events of its object in a list that all recorders share. An asterisk marks events during a drag,
/// and "of another" marks events of a pointer that did not press this object.
/// </summary>
class PointerEventRecorder : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    public static readonly List<string> events = [];

    /// <summary>Pointer that pressed the object most recently.</summary>
    public PointerEvent? pointer;

    /// <summary>Called when the object is pressed.</summary>
    public Action<PointerEvent>? pressed;

    /// <summary>Called in each frame in which the object is dragged.</summary>
    public Action<PointerEvent>? dragged;

    public void OnPointerDown(PointerEvent pointer)
    {
        this.pointer = pointer;
        Record("down", pointer);
        pressed?.Invoke(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) => Record("up", pointer);

    public void OnPointerClick(PointerEvent pointer) => Record("click", pointer);

    public void OnDragBegin(PointerEvent pointer) => Record("begin", pointer);

    public void OnDrag(PointerEvent pointer)
    {
        Record("drag", pointer);
        dragged?.Invoke(pointer);
    }

    public void OnDragEnd(PointerEvent pointer) => Record("end", pointer);

    void Record(string eventName, PointerEvent pointer)
    {
        string ownership = pointer == this.pointer ? "" : " of another";
        string dragMark = pointer.IsDragging ? "*" : "";
        events.Add($"{Name} {eventName}{ownership}{dragMark}");
    }
}
