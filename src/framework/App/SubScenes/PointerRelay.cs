namespace Mobbi;

/// <summary>Forwards the pointer down and pointer up events of its object to callbacks.</summary>
public sealed class PointerRelay : Component, IPointerDown, IPointerUp
{
    public Action<PointerEvent>? Down;
    public Action<PointerEvent>? Up;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => Down?.Invoke(pointer);

    void IPointerUp.OnPointerUp(PointerEvent pointer) => Up?.Invoke(pointer);
}
