namespace Mobbi.Farm;

/// <summary>Door leaf that a <see cref="Hinge"/> opens and closes when tapped.</summary>
public class Hinged : Component, IPointerClick
{
    public event Action? OnTap;

    public bool IsPivoting { get; set; }

    public virtual void OnPointerClick(PointerEvent? eventData) => OnTap?.Invoke();
}
