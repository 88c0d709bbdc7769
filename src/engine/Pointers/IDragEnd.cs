namespace Toybox;

/// <summary>Drag listener that is called when a drag of this object ends, after the pointer up, click and drop events.</summary>
public interface IDragEnd : IDragListener
{
    void OnDragEnd(PointerEvent pointer);
}
