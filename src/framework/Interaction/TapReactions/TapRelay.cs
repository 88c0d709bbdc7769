namespace Mobbi;

/// <summary>Tap callback for an object. Also receives taps on the object's descendants, unless they handle taps themselves.</summary>
public sealed class TapRelay : Component, IPointerClick
{
    public Action? Tapped;

    public void OnPointerClick(PointerEvent pointer) => Tapped?.Invoke();
}
