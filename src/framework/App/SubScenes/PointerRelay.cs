namespace Mobbi;

/// <summary>Passes on what fingers do to its object.</summary>
public sealed class PointerRelay : Component, IPointerDown, IPointerUp
{
    public Action<PointerEvent>? Down, Up;

    void IPointerDown.OnPointerDown(PointerEvent finger) => Down?.Invoke(finger);

    void IPointerUp.OnPointerUp(PointerEvent finger) => Up?.Invoke(finger);
}
