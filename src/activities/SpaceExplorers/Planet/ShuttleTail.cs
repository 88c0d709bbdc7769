namespace Mobbi.SpaceExplorers;

/// <summary>Component for the tail of the shuttle, which reacts to taps in its own way.</summary>
public sealed class ShuttleTail : Component, IPointerClick
{
    public event Action? Tapped;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Tapped?.Invoke();
}
