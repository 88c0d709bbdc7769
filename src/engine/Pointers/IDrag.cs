namespace Toybox;

/// <summary>Listener that is called in each frame in which the pointer moves while dragging this object.</summary>
public interface IDrag : IDragListener
{
    void OnDrag(PointerEvent pointer);
}
