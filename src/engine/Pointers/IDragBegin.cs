namespace Toybox;

/// <summary>The finger has moved further than <see cref="Pointers.DragThreshold"/>.</summary>
public interface IDragBegin : IDragListener
{
    void OnDragBegin(PointerEvent finger);
}
