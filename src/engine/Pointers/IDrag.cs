namespace Toybox;

/// <summary>Drag listener that is called in every frame in which the pointer moves while dragging this object.</summary>
public interface IDrag : IDragListener
{
    void OnDrag(PointerEvent pointer);
}
