namespace Mobbi;

/// <summary>Passes on what fingers do to its object.</summary>
public sealed class PointerRelay : Component, IPointerDown, IPointerUp
{
    public Action<PointerEvent>? Down;
    public Action<PointerEvent>? Up;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => Down?.Invoke(pointer);

    void IPointerUp.OnPointerUp(PointerEvent pointer) => Up?.Invoke(pointer);
}
