namespace Mobbi.SpaceExplorers;

/// <summary>Component for the tail of the shuttle above the planet, which has its own reaction to taps.</summary>
public sealed class ShuttleTail : Component, IPointerClick
{
    public event Action? Tapped;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Tapped?.Invoke();
}
