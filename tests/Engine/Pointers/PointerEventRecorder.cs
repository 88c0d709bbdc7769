namespace Toybox.Engine.Tests;

/// <summary>Records all pointer events of an object in a common list. A star marks events during a drag.</summary>
class PointerEventRecorder : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    public static readonly List<string> events = [];

    public PointerEvent? pointer;
    public Action<PointerEvent>? down;
    public Action<PointerEvent>? drag;

    public void OnPointerDown(PointerEvent pointer)
    {
        this.pointer = pointer;
        Record("down", pointer);
        down?.Invoke(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) => Record("up", pointer);

    public void OnPointerClick(PointerEvent pointer) => Record("click", pointer);

    public void OnDragBegin(PointerEvent pointer) => Record("begin", pointer);

    public void OnDrag(PointerEvent pointer)
    {
        Record("drag", pointer);
        drag?.Invoke(pointer);
    }

    public void OnDragEnd(PointerEvent pointer) => Record("end", pointer);

    void Record(string eventName, PointerEvent pointer)
    {
        string otherPointer = pointer == this.pointer ? "" : " of another";
        string drag = pointer.IsDragging ? "*" : "";
        events.Add($"{Name} {eventName}{otherPointer}{drag}");
    }
}
