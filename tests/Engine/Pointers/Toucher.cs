namespace Toybox.Engine.Tests;

/// <summary>Listens to everything and writes it down.</summary>
class Toucher : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    public static readonly List<string> told = [];

    public PointerEvent? finger;
    public Action<PointerEvent>? down, drag;

    public void OnPointerDown(PointerEvent finger)
    {
        Tell("down", this.finger = finger);
        down?.Invoke(finger);
    }

    public void OnPointerUp(PointerEvent finger) => Tell("up", finger);

    public void OnPointerClick(PointerEvent finger) => Tell("click", finger);

    public void OnDragBegin(PointerEvent finger) => Tell("begin", finger);

    public void OnDrag(PointerEvent finger)
    {
        Tell("drag", finger);
        drag?.Invoke(finger);
    }

    public void OnDragEnd(PointerEvent finger) => Tell("end", finger);

    void Tell(string what, PointerEvent finger)
    {
        string whose = finger == this.finger ? "" : " of another", how = finger.IsDragging ? "*" : "";
        told.Add($"{Name} {what}{whose}{how}");
    }
}
