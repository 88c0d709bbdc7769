using Mobbi;

namespace Toybox.Examples;

/// <summary>Tells a scene that its object was tapped.</summary>
public sealed class Tickled : AbstractTappable
{
    public event Action? Tapped;

    protected override void HandleTap() => Tapped?.Invoke();
}
