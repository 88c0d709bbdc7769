namespace Toybox;

/// <summary>Pointer listener that is called when a pointer leaves this object and its descendants, or is released.</summary>
public interface IPointerExit : IPointerListener
{
    void OnPointerExit(PointerEvent pointer);
}
