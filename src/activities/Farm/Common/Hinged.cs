namespace Mobbi.Farm;

/// <summary>Door leaf that swings open or shut when tapped. Moved by a <see cref="Hinge"/>.</summary>
public class Hinged : Component, IPointerClick
{
    public event Action? OnTap;

    public bool IsPivoting { get; set; }

    public virtual void OnPointerClick(PointerEvent? eventData) => OnTap?.Invoke();
}
