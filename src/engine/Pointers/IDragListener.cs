namespace Toybox;

/// <summary>Base interface for drag listeners. A component that implements it makes its object draggable.</summary>
public interface IDragListener : IPointerListener
{
    /// <summary>
    /// Whether the object can currently be dragged. A draggable object can also be grabbed by a press that misses it by less than
    /// <see cref="Pointers.FingertipPixels"/>.
    /// </summary>
    bool CanBeDragged => true;
}
