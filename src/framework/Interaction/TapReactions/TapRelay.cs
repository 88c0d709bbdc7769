namespace Mobbi;

/// <summary>Calls a method when its object is tapped, or when a descendant is tapped that does not handle taps itself.</summary>
public sealed class TapRelay : Component, IPointerClick
{
    public Action? Tapped;

    public void OnPointerClick(PointerEvent pointer) => Tapped?.Invoke();
}
