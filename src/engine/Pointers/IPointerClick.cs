namespace Toybox;

/// <summary>
/// Listener that is called when a pointer is pressed and released on this object, even if it has dragged the object in between.
/// </summary>
public interface IPointerClick : IPointerListener
{
    void OnPointerClick(PointerEvent pointer);
}
