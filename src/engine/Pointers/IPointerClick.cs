namespace Toybox;

/// <summary>Pointer listener that is called when a pointer is pressed and released on this object, even after a drag.</summary>
public interface IPointerClick : IPointerListener
{
    void OnPointerClick(PointerEvent pointer);
}
