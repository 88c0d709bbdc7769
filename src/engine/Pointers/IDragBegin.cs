namespace Toybox;

/// <summary>
/// Drag listener that is called when a drag of this object begins: once the pointer has moved by <see cref="Pointers.DragThreshold"/>, or
/// later if the object implements <see cref="IFollowsPointer"/> or <see cref="IDragListener.RequiresDeliberateDrag"/>.
/// </summary>
public interface IDragBegin : IDragListener
{
    void OnDragBegin(PointerEvent pointer);
}
