namespace Mobbi.SpaceExplorers;

/// <summary>The end of the shuttle that has its own answer to a tap.</summary>
public sealed class ShuttleTail : Component, IPointerClick
{
    public event Action? Tapped;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Tapped?.Invoke();
}
