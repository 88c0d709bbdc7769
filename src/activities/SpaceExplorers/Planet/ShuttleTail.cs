namespace Mobbi.SpaceExplorers;

/// <summary>Tail of the shuttle above the planet, which reacts to taps separately from the rest of the shuttle.</summary>
public sealed class ShuttleTail : Component, IPointerClick
{
    public event Action? Tapped;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Tapped?.Invoke();
}
