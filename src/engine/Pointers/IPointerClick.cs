namespace Toybox;

/// <summary>
/// Pointer listener that is called when a pointer is pressed and released on this object. The pointer may have slipped off the object by a
/// fingertip's width. Not called after a drag, unless it was as short as a tap: see <see cref="PointerEvent.MayBeTap"/>.
/// </summary>
public interface IPointerClick : IPointerListener
{
    void OnPointerClick(PointerEvent pointer);
}
