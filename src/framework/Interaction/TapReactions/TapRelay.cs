namespace Mobbi;

/// <summary>Invokes a callback when its object is tapped. Also reacts to taps on descendants that do not handle taps themselves.</summary>
public sealed class TapRelay : Component, IPointerClick
{
    public Action? Tapped;

    public void OnPointerClick(PointerEvent pointer) => Tapped?.Invoke();
}
