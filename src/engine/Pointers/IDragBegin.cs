namespace Toybox;

/// <summary>The finger has moved further than <see cref="Pointers.DragThreshold"/>. Only objects with an <see cref="IDrag"/> are dragged.</summary>
public interface IDragBegin : IPointerListener
{
    void OnDragBegin(PointerEvent finger);
}
