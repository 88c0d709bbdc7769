namespace Mobbi;

/// <summary>Passes on a tap on its object, or on a part of that which listens to nothing itself.</summary>
public sealed class TapRelay : Component, IPointerClick
{
    public Action? Tapped;

    public void OnPointerClick(PointerEvent finger) => Tapped?.Invoke();
}
