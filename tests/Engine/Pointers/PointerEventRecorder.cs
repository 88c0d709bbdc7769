namespace Toybox.Engine.Tests;

/// <summary>Listens to everything and writes it down.</summary>
class PointerEventRecorder : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    public static readonly List<string> events = [];

    public PointerEvent? finger;
    public Action<PointerEvent>? down;
    public Action<PointerEvent>? drag;

    public void OnPointerDown(PointerEvent pointer)
    {
        Record("down", this.finger = pointer);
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

    void Record(string what, PointerEvent pointer)
    {
        string whose = pointer == this.finger ? "" : " of another";
        string how = pointer.IsDragging ? "*" : "";
        events.Add($"{Name} {what}{whose}{how}");
    }
}
