namespace Mobbi;

/// <summary>Calls a callback when its object is tapped, or a descendant that does not handle taps itself.</summary>
public sealed class TapRelay : Component, IPointerClick
{
    public Action? Tapped;

    public void OnPointerClick(PointerEvent pointer) => Tapped?.Invoke();
}
