namespace Toybox.Engine.Tests;

/// <summary>Listens to everything and writes it down.</summary>
class Toucher : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    public static readonly List<string> told = [];

    public PointerEvent? finger;
    public Action<PointerEvent>? down, drag;

    public void OnPointerDown(PointerEvent pointer)
    {
        Tell("down", this.finger = pointer);
        down?.Invoke(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) => Tell("up", pointer);

    public void OnPointerClick(PointerEvent pointer) => Tell("click", pointer);

    public void OnDragBegin(PointerEvent pointer) => Tell("begin", pointer);

    public void OnDrag(PointerEvent pointer)
    {
        Tell("drag", pointer);
        drag?.Invoke(pointer);
    }

    public void OnDragEnd(PointerEvent pointer) => Tell("end", pointer);

    void Tell(string what, PointerEvent pointer)
    {
        string whose = pointer == this.finger ? "" : " of another", how = pointer.IsDragging ? "*" : "";
        told.Add($"{Name} {what}{whose}{how}");
    }
}
