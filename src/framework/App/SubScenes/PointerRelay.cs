namespace Mobbi;

/// <summary>Forwards pointer presses and releases on its object to callbacks.</summary>
public sealed class PointerRelay : Component, IPointerDown, IPointerUp
{
    public Action<PointerEvent>? Down;
    public Action<PointerEvent>? Up;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => Down?.Invoke(pointer);

    void IPointerUp.OnPointerUp(PointerEvent pointer) => Up?.Invoke(pointer);
}
