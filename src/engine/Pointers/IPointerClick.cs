namespace Toybox;

/// <summary>
/// Pointer listener that is called when a pointer is pressed and released on this object, even after a drag. Without a drag, the pointer
/// may have slipped off the object by a fingertip's width.
/// </summary>
public interface IPointerClick : IPointerListener
{
    void OnPointerClick(PointerEvent pointer);
}
