namespace Mobbi.Farm;

/// <summary>A door leaf that a <see cref="Hinge"/> opens and shuts when it is tapped.</summary>
public class Hinged : Component, IPointerClick
{
    public event Action? OnTap;

    public bool IsPivoting { get; set; }

    public virtual void OnPointerClick(PointerEvent? eventData) => OnTap?.Invoke();
}
