namespace Mobbi.Farm;

/// <summary>A leaf that a <see cref="Hinge"/> swings when it is tapped.</summary>
public class Hinged : Component, IPointerClick
{
    public event Action? OnTap;

    public bool IsPivoting { get; set; }

    public virtual void OnPointerClick(PointerEvent? eventData) => OnTap?.Invoke();
}
